import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_GO } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import { mayUse } from '#guide/functionOpen/mayUse';
import { buildingQuestions } from './buildingQuestions';
import { RequireRow } from './RequireRow';

const TEXT_LEVEL = 44008;

/** Shows another building that needs a certain level first. */
export class MainBuildRequireItem extends RequireRow {
  private buildId: number;
  private level: number;
  private backTo: number;
  private toMilitaryRank: boolean;

  constructor() {
    super(TEXT_GO);
    this.reset();
  }

  /** If `backTo` is given, the player is led back to that building after he has upgraded this one. */
  setData(buildId: number, level: number, backTo = 0, toMilitaryRank = false): void {
    this.buildId = buildId;
    this.level = level;
    this.backTo = backTo;
    this.toMilitaryRank = toMilitaryRank;
    this.gBgIcon.loadByURL(UrlManager.getBuildIcon(buildId));
    this.gTxtName.text = this.getBuildName() + LanguageUtil.getLanguage(TEXT_LEVEL);
    this.update();
  }

  getLevelEnough(): boolean {
    return buildingQuestions.levelOf(this.buildId) >= this.level;
  }

  getIsOk(): boolean {
    return this.buildId > 0 && this.getLevelEnough();
  }

  getBuildName(): string {
    return buildingQuestions.nameOf(this.buildId);
  }

  override update(): void {
    if (!this.buildId) return;
    this.showState(`${buildingQuestions.levelOf(this.buildId)}/${this.level}`, this.getLevelEnough());
  }

  reset(): void {
    this.buildId = 0;
    this.clear();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.BUILDING_CHANGE, this.update);
    this.listen(EventName.MAIN_CITY_UPDATE_RES_BUILD, this.update);
  }

  protected override onGetHandler(): void {
    const { buildId, backTo, toMilitaryRank } = this;
    if (!mayUse(buildingQuestions.functionOf(buildId))) return;
    this.appDispatcher(EventName.CLOSE_BUILDVIEW);
    this.appDispatcher(EventName.CLOSE_PRODUCE_UPLEVEL_PANEL);
    this.appDispatcher(EventName.OPEN_BUILD_UP_GRADE, { id: buildId, ismax: true });
    // This comes last, since closing the panels also clears the building to which the player is led back.
    buildingQuestions.comeBackTo(backTo, toMilitaryRank);
  }
}
