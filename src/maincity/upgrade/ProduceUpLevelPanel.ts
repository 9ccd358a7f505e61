/*
 * Fits the common upgrade window to buildings with production data, and corrects the shown effect
 * by a talent. `describe` first writes the text without the talent and then requests its value
 * over the bus. The answer comes back to `onTalent`, which writes the effect anew.
 */
import { ProduceManager } from '#city/produce/ProduceManager';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { SysParamManager } from '#core/config/SysParamManager';
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { Message } from '#ui/message/Message';
import { kindOf } from '../city/buildingIds';
import type { MainCityBuildLvVo } from '../city/MainCityBuildLvVo';
import { FULL_RATE } from './levelTexts';
import { MainCityUtil } from './MainCityUtil';
import { UpgradeLock } from './UpgradeLock';
import { UpgradeWindow } from './UpgradeWindow';

const TEXT_RISEN = 32073;
const TEXT_UNKNOWN = 1000456;

/** For each kind of building, the system parameter with the talent that increases its storage. */
const TALENT_PARAMS: Readonly<Record<number, number | undefined>> = {
  [Id.PRODUCE_FOOD]: 1302,
  [Id.PRODUCE_WOOD]: 1303,
  [Id.PRODUCE_STONE]: 1305,
  [Id.PRODUCE_COPPER]: 1304,
};

/** The upgrade window for buildings that produce resources. */
export class ProduceUpLevelPanel extends UpgradeWindow {
  /** Sets the building. Call this before `open`. */
  setBuildId(buildId: number): void {
    this.buildId = buildId;
  }

  protected override registerGlobalEventHandler(): void {
    super.registerGlobalEventHandler();
    this.listen(EventName.TALENT_ATTR_BY_TYPE, this.onTalent);
  }

  protected override findBuilding(): MainCityBuildLvVo | null {
    // Without production data the window has nothing to show, so the player gets a message and the
    // building counts as not found.
    if (ProduceManager.getInstance().getResVoById(this.buildId)) return super.findBuilding();
    Message.say(TEXT_UNKNOWN, this.buildId);
    return null;
  }

  protected override onBuildingChange(event: LumEvent<MainCityBuildLvVo | undefined>): void {
    // An event without a building can't be compared with the one shown, so the window is simply
    // refreshed.
    if (event.data) super.onBuildingChange(event);
    else this.refresh();
  }

  protected override canRise(building: MainCityBuildLvVo): boolean {
    const produce = ProduceManager.getInstance();
    const type = produce.getResVoById(building.buildID)?.type ?? 0;
    // The level needs its own production entry too. An unknown building gets type 0.
    return super.canRise(building) && !!produce.getLvVoByTypeAndLevel(type, building.level);
  }

  protected override describe(building: MainCityBuildLvVo): void {
    // The description is written before the request, since the answer, which changes it, may come at once.
    super.describe(building);
    // A building without a talent, such as `PRODUCE_TRAINING`, sends no request and keeps the
    // first text.
    if (this.talent) this.appDispatcher(EventName.SEND_TALENT_ATTR_BY_TYPE, this.talent);
  }

  protected override sendToQueue(): void {
    // `check` covers an unanswered upgrade of any building, not just this one, and tells the
    // player to wait.
    if (UpgradeLock.getInstance().check()) super.sendToQueue();
  }

  protected override onFinished(buildId: number, level: number): void {
    const name = this.city.getMainCityMapConfigVoById(buildId)?.name ?? '';
    Message.say(TEXT_RISEN, level, name);
  }

  /** The talent that helps this building; 0 for none. */
  private get talent(): number {
    const parameter = TALENT_PARAMS[kindOf(this.buildId)];
    // A missing table entry and a missing parameter both end as 0.
    return (parameter && SysParamManager.getInstance().getSysParameter(parameter)) || 0;
  }

  private onTalent({ data: answer }: LumEvent<{ type: number; data: number } | undefined>): void {
    const { gLvVo: building, talent } = this;
    // Answers for other talents arrive here too. The test for 0 keeps an answer of type 0 from
    // matching a building that has no talent.
    if (!building || !talent || answer?.type !== talent) return;
    const { level, maxLv, buildID } = building;
    // The talent's value is added to the full rate, so an answer of 0 leaves the effect at
    // `FULL_RATE`.
    this.showEffect(building, MainCityUtil.getUpgradDesc1000(level, maxLv, buildID, FULL_RATE + answer.data));
  }
}
