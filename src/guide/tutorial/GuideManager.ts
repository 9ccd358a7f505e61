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

/** Milliseconds after a step in which a second tap of the same finger must not reach the HUD. */
const SETTLE_TIME = 300;
const ORDER = GuideConst.GUIDE_STAGE_ARRAY;

/** Where the player stands in the tutorial, and how he moves on. */
export class GuideManager extends Manager {
  /** Also while a stage has yet to be triggered, and before the player is known. */
  isStageGuideEnd = true;
  isAllGuideEnd = false;
  /** The answer in the last option view, 1 or 2; 0 for none. */
  option = 0;
  /** The campaign's city that he attacked last. The map's `attackId` is already the next when he is back. */
  foughtCityId = 0;
  private stage: string = GuideConst.END_STAGE;
  private step: number = GuideConst.END_STEP;
  /** The stage that starts when its trigger holds. Only this one can, so none is played twice. */
  private due: string | null = null;
  private hasPlayedAside = false;
  private gNextGuideTime = -Infinity;

  get beautyHeroId(): number {
    return RoleManager.selfPlayerVo.beautyHeroId;
  }

  /** While it does, nothing may open by itself. */
  get isStageRunning(): boolean {
    return !this.isAllGuideEnd && !this.isStageGuideEnd;
  }

  /** A stage that has come before its turn: the server keeps the place of the one that is due. */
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

  /** Stages whose feature isn't part of this client, or whose city has been taken without them, are passed over. */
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

  /** Takes over the place that the server has. What the triggers ask about may come later, so those wait. */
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

  /** Starts the stage whose turn it is, if its task, level or function has come. */
  startDueStage(): void {
    const { due } = this;
    if (!due || this.isStageRunning || this.isAllGuideEnd) return;
    if (!this.canCome(due)) {
      this.stage = due;
      this.awaitNextStage();
    } else if (this.isTriggered(due) && !this.getGuideConfig(due, 1)?.battleId) this.recordGuideData(due, 1, true);
  }

  /** Starts a stage that belongs to a moment, such as a city's fall, and so can't wait for its turn. */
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
