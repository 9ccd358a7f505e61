import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { Clock } from '#engine/time/Clock';
import type { PropLike } from '#ui/item/PropRow';
import { rewardQuestions } from '#ui/reward/rewardQuestions';
import { ClaimState } from '../shared/ClaimState';
import { STEP_TIME } from './board';
import type { M_AA_MONOPLOY_CFG, M_AA_MONOPLOY_DRAW, M_AA_MONOPLOY_INFO, M_AA_MONOPLOY_LOTTERY } from './messages';

/** Milliseconds between the figure's arrival and the award's window. */
const REST = 400;

export interface MonoploySquare {
  readonly pos: number;
  readonly type: number;
  readonly awardList: readonly PropLike[];
}

export interface MonoployStage {
  readonly id: number;
  readonly needCount: number;
  readonly awardList: readonly PropLike[];
  readonly state: ClaimState;
}

export interface MonoployInfo {
  readonly nowPos: number;
  readonly freeNum: number;
  readonly doublePosList: readonly number[];
  readonly score: number;
  readonly cycle: number;
  /** How often the dice has been thrown since the event began. This opens the boxes. */
  readonly count: number;
  /** The ids of the boxes that have been opened. */
  readonly stageList: readonly number[];
}

/** A board game: a throw of the dice moves the player's figure, and he gets what lies on its new square. */
export class MonoployManager extends Manager {
  private squares: readonly MonoploySquare[] = [];
  private stages: readonly Omit<MonoployStage, 'state'>[] = [];
  private targets: readonly { readonly cycle: number; readonly score: number }[] = [];
  private diceTid = 0;
  private info: MonoployInfo | null = null;
  /**
   * The server's news that arrives while the figure walks. It is shown afterwards, as the figure would jump otherwise.
   */
  private nextInfo: MonoployInfo | null = null;
  private walksFor: readonly PropLike[] | null = null;
  /** True while the window with a throw's award is open. */
  isCelebrating = false;

  get isWalking(): boolean {
    return this.walksFor !== null;
  }

  getPosInfo(): readonly MonoploySquare[] {
    return this.squares;
  }

  getMonoployInfo(): MonoployInfo | null {
    return this.info;
  }

  getItemId(): number {
    return this.diceTid;
  }

  /** The number of cycles. */
  getCycle(): number {
    return this.targets.length;
  }

  getCurrentScore(cycle: number): { readonly score: number } | undefined {
    return this.targets.find((target) => target.cycle === cycle);
  }

  /** Sorted by stage, the last one first. */
  getStageConfVoList(): MonoployStage[] {
    return this.stages.map((stage) => ({ ...stage, state: this.stateOf(stage) })).sort((a, b) => b.id - a.id);
  }

  getStageConfVoDic(id: number): MonoployStage | undefined {
    return this.getStageConfVoList().find((stage) => stage.id === id);
  }

  isShowBubble(): boolean {
    const hasFreeThrow = (this.info?.freeNum ?? 0) > 0;
    return hasFreeThrow || this.stages.some((stage) => this.stateOf(stage) === ClaimState.READY);
  }

  onMonoployConfigHandler({ posList, stageList, scoreList, tid }: M_AA_MONOPLOY_CFG): void {
    this.squares = posList.map(({ pos, type, awardList }) => ({ pos: pos.value, type: type.value, awardList }));
    this.stages = stageList.map(({ id, needCount, awardList }) => ({ id: id.value, needCount, awardList }));
    this.targets = scoreList.map(({ cycle, score }) => ({ cycle: cycle.value, score }));
    this.diceTid = tid;
  }

  onMonoployInfoHandler(message: M_AA_MONOPLOY_INFO): void {
    const values = (list: readonly { value: number }[]) => list.map(({ value }) => value);
    this.nextInfo = {
      nowPos: message.nowPos.value,
      freeNum: message.freeNum.value,
      doublePosList: values(message.doublePosList),
      score: message.score,
      cycle: message.cycle,
      count: message.count,
      stageList: values(message.stageList),
    };
    if (!this.isWalking) this.takeInfo();
  }

  onMonoployDoHandler({ num, awardList }: M_AA_MONOPLOY_LOTTERY): void {
    this.walksFor = awardList;
    Clock.getInstance().setTimeout(this.endWalk, this, STEP_TIME * num.value + REST);
    GameDispatcher.send(EventName.UPDATE_MONOPLOY_MAN_POS, { newPos: num.value });
  }

  onMonoployDrawHandler({ id }: M_AA_MONOPLOY_DRAW): void {
    rewardQuestions.show(this.getStageConfVoDic(id.value)?.awardList ?? []);
  }

  private endWalk(): void {
    const awards = this.walksFor;
    // There are no awards if the player has logged out while the figure was walking.
    if (!awards) return;
    this.walksFor = null;
    this.isCelebrating = true;
    this.takeInfo();
    rewardQuestions.show(awards, this.endCelebration, this);
  }

  private endCelebration(): void {
    this.isCelebrating = false;
    GameDispatcher.send(EventName.UPDATE_MONOPLOY_AWARD_VIEW);
  }

  private takeInfo(): void {
    this.info = this.nextInfo ?? this.info;
    this.nextInfo = null;
    GameDispatcher.send(EventName.UPDATE_MONOPLOY_PANEL_VIEW);
    GameDispatcher.send(EventName.UPDATE_MONOPLOY_BUBBLE);
  }

  private stateOf({ id, needCount }: Pick<MonoployStage, 'id' | 'needCount'>): ClaimState {
    const { stageList = [], count = 0 } = this.info ?? {};
    if (stageList.includes(id)) return ClaimState.TAKEN;
    return this.info && count >= needCount ? ClaimState.READY : ClaimState.LOCKED;
  }
}
