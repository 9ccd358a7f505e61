import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Clock } from '#engine/time/Clock';
import { RoleManager } from '#player/role/RoleManager';
import { progress } from '../functionOpen/progress';
import { SystemOpenManager } from '../functionOpen/SystemOpenManager';
import { GuideConfig } from './GuideConfig';
import { GuideConst, type GuidePlace, guideIndexOf, stageOfNumber } from './GuideConst';
import type { DesGuideStepVo, GuideRow } from './GuideRow';
import { isStageOffered } from './registerGuideStage';

/** Milliseconds after a step during which taps are ignored, so that a double tap doesn't reach the HUD. */
const SETTLE_TIME = 300;
const ORDER = GuideConst.GUIDE_STAGE_ARRAY;

/** The player's place in the tutorial, and how he moves on. */
export class GuideManager extends Manager {
  /**
   * True if no stage is running. That is also so while the next stage waits for its condition, and before the player's
   * data has arrived.
   */
  isStageGuideEnd = true;
  isAllGuideEnd = false;
  /** The player's last answer in a view with two options, 1 or 2; 0 if there was none. */
  option = 0;
  /**
   * The last city that the player attacked in the campaign. `attackId` of the map can't be used, as it is already the
   * next city when he returns.
   */
  foughtCityId = 0;
  private stage: string = GuideConst.END_STAGE;
  private step: number = GuideConst.END_STEP;
  /** The next stage, which waits for its condition. No other stage can start, so that none is shown twice. */
  private due: string | null = null;
  private hasPlayedAside = false;
  private gNextGuideTime = -Infinity;

  get beautyHeroId(): number {
    return RoleManager.selfPlayerVo.beautyHeroId;
  }

  /** While this is true, no window may open by itself. */
  get isStageRunning(): boolean {
    return !this.isAllGuideEnd && !this.isStageGuideEnd;
  }

  /** True if the running stage started before its turn. The server then keeps the place of the stage that is due. */
  private get isAside(): boolean {
    return this.isStageRunning && this.due !== null;
  }

  getGuideStage(): string {
    return this.stage;
  }

  getGuideStep(): number {
    return this.step;
  }

  getGuideIndex(stage = this.stage, step = this.step): number {
    return guideIndexOf(stage, step);
  }

  getGuideConfig(stage: string, step: number): GuideRow | null {
    return GuideConfig.DATA[stage]?.[step] ?? null;
  }

  getCurrentGuideConfig(): GuideRow | null {
    return this.getGuideConfig(this.stage, this.step);
  }

  /** Skips stages whose feature is missing in this client, and those for a city that has already been conquered. */
  getNextGuideStage(): string | null {
    const at = ORDER.indexOf(this.stage);
    return at < 0 ? null : (ORDER.slice(at + 1).find((stage) => this.canCome(stage)) ?? null);
  }

  getDesGuideStepVo(groupId: number, parts: readonly DisplayObject[]): DesGuideStepVo[] {
    const texts = GuideConfig.DESCRIPTIONS[groupId] ?? [];
    return parts.map((part, at) => ({ part, des: texts[at] ? LanguageUtil.getLanguage(texts[at]) : '' }));
  }

  checkIsInGuide(stage: string, step: number, evenIfEnded = false): boolean {
    if (stage !== this.stage || step !== this.step || (this.isStageGuideEnd && !evenIfEnded)) return false;
    const row = this.getCurrentGuideConfig();
    return row !== null && applies(row);
  }

  checkIsInGuideArray(places: readonly GuidePlace[]): boolean {
    return places.some(([stage, step]) => this.checkIsInGuide(stage, step));
  }

  /**
   * Takes over the place that the server has saved. A stage with a condition has to wait, as the data for checking it
   * may arrive later.
   */
  updateGuideState(): void {
    const { guideStage, guideStep, isGuideOver } = RoleManager.selfPlayerVo;
    this.stage = stageOfNumber(guideStage);
    this.step = this.stage ? guideStep : GuideConst.END_STEP;
    this.isAllGuideEnd = isGuideOver;
    this.option = 0;
    const row = this.getCurrentGuideConfig();
    const waits = row !== null && this.step === 1 && hasTrigger(this.stage, row);
    this.isStageGuideEnd = row === null || waits;
    if (waits) this.due = this.stage;
    else this.due = row ? null : this.getNextGuideStage();
  }

  /** Starts the next stage if its condition is fulfilled: a task, a level or an open function. */
  startDueStage(): void {
    const { due } = this;
    if (!due || this.isStageRunning || this.isAllGuideEnd) return;
    if (!this.canCome(due)) {
      this.stage = due;
      this.awaitNextStage();
    } else if (this.isTriggered(due) && !this.getGuideConfig(due, 1)?.battleId) this.recordGuideData(due, 1, true);
  }

  /**
   * Starts a stage before its turn. This is for stages that belong to a certain moment, such as the conquest of a city.
   */
  startAside(stage: string): void {
    const { due } = this;
    if (!due || this.isStageRunning || this.hasPlayedAside || ORDER.indexOf(due) > ORDER.indexOf(stage)) return;
    if (!this.isTriggered(stage)) return;
    this.hasPlayedAside = true;
    if (due === stage) this.due = null;
    this.moveTo(stage, 1);
  }

  recordGuideData(stage: string, step: number, upload = false): void {
    if (this.isAllGuideEnd) return;
    if (!this.getGuideConfig(stage, step)) {
      this.recordGuideStageEnd();
      return;
    }
    if (stage !== this.stage || this.isStageGuideEnd) this.due = null;
    if (upload) this.upload(stage, step);
    this.moveTo(stage, step);
  }

  recordNextGuideStep(): void {
    const row = this.getCurrentGuideConfig();
    if (!row || !this.isStageRunning) return;
    if (row.uploadStep) this.upload(...row.uploadStep);
    this.setNextGuideTime();
    const next = row.isAutoNext ? this.getNextGuideStage() : null;
    if (this.getGuideConfig(this.stage, this.step + 1)) this.moveTo(this.stage, this.step + 1);
    else if (next && this.isTriggered(next)) this.moveTo(next, 1);
    else this.recordGuideStageEnd();
  }

  recordGuideStageEnd(): void {
    if (!this.isStageRunning) return;
    const { isAside } = this;
    this.isStageGuideEnd = true;
    if (!isAside && ORDER.includes(this.stage)) this.awaitNextStage();
    GameDispatcher.send(EventName.GUIDE_STAGE_END);
  }

  setNextGuideTime(): void {
    this.gNextGuideTime = Clock.getInstance().now;
  }

  checkGameClickEnable(): boolean {
    return !this.isStageRunning || Clock.getInstance().now - this.gNextGuideTime >= SETTLE_TIME;
  }

  private moveTo(stage: string, step: number): void {
    this.isStageGuideEnd = false;
    this.stage = stage;
    this.step = step;
    GameDispatcher.send(EventName.DO_NEXT_GUIDE);
  }

  private awaitNextStage(): void {
    this.due = this.getNextGuideStage();
    if (this.due) this.upload(this.due, 1);
    else {
      this.upload(GuideConst.END_STAGE, GuideConst.END_STEP);
      this.isAllGuideEnd = true;
    }
  }

  private upload(stage: string, step: number): void {
    if (!this.isAside) GameDispatcher.send(EventName.UPLOAD_GUIDE_DATA, { stage, step });
  }

  private canCome(stage: string): boolean {
    const { battleId, taskId } = this.getGuideConfig(stage, 1) ?? {};
    const isTaskGone = taskId !== undefined && (progress.mainTask()?.id ?? 0) > taskId;
    const isMomentGone = !!battleId && progress.isCityPassed(battleId) && battleId !== this.foughtCityId;
    return isStageOffered(stage) && !isTaskGone && !isMomentGone && !(battleId && this.hasPlayedAside);
  }

  private isTriggered(stage: string): boolean {
    const row = this.getGuideConfig(stage, 1);
    const systemId = functionOf(stage);
    return row !== null && applies(row) && (systemId === undefined || isOpen(systemId));
  }
}

const isOpen = (systemId: number) => SystemOpenManager.getInstance().isSystempOpen(systemId);
const functionOf = (stage: string) => GuideConst.GUIDE_FUNOPEN_ID_ARRAY.find(([, name]) => name === stage)?.[0];

function hasTrigger(stage: string, row: GuideRow): boolean {
  return (row.taskId ?? row.mainCityLevel ?? row.battleId ?? row.systemId ?? functionOf(stage)) !== undefined;
}

function applies({ taskId, isTaskFinished, mainCityLevel, battleId, systemId }: GuideRow): boolean {
  if (taskId) {
    const task = progress.mainTask();
    if (task?.id !== taskId || (isTaskFinished && !task.isFinish)) return false;
  }
  if (mainCityLevel && progress.mainBuildingLevel() < mainCityLevel) return false;
  if (battleId && GuideManager.getInstance().foughtCityId !== battleId) return false;
  return !systemId || isOpen(systemId);
}
