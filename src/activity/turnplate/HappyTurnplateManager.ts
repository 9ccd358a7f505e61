import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { fillFrom } from '#core/wire/values';
import { isRefused } from '#ui/message/isRefused';
import { rewardQuestions } from '#ui/reward/rewardQuestions';
import { ClaimState } from '../shared/ClaimState';
import type { RaceStage } from '../shared/race/StageBar';
import type { DrawLogEntry } from '../wheel/DrawLogView';
import type {
  HappyTurnplateAwardCfg,
  HappyTurnplateStageCfg,
  M_AA_HAPPY_TURNPLATE_CFG,
  M_AA_HAPPY_TURNPLATE_HISTORY,
  M_AA_HAPPY_TURNPLATE_INFO,
  M_AA_HAPPY_TURNPLATE_LOTTERY,
  M_AA_HAPPY_TURNPLATE_STAGE_DRAW,
} from './messages';

type Counts = Pick<M_AA_HAPPY_TURNPLATE_INFO, 'score' | 'totalLotteryNum' | 'todayLotteryNum' | 'freeLotteryNum'>;

/** A wheel of fortune. The player gets points for payments, and pays for turns with them. */
export class HappyTurnplateManager extends Manager {
  /** Null until the server has sent it. */
  vo: Counts | null = null;
  lottery1 = 0;
  lottery10 = 0;
  /** How many turns a day are allowed; 0 for no limit. */
  maxLotteryNum = 0;
  /** How much gold has to be paid for one point. */
  goldToScore = 0;
  /** The prizes of the last turns. */
  lotteryAwardList: M_AA_HAPPY_TURNPLATE_LOTTERY['awardList'] = [];
  private awards: readonly HappyTurnplateAwardCfg[] = [];
  private boxes: readonly HappyTurnplateStageCfg[] = [];
  private opened: readonly number[] = [];
  private logs = new Map<number, readonly DrawLogEntry[]>();

  /** Sorted by the turns that a box takes, the most first. */
  get stageList(): readonly RaceStage[] {
    return this.boxes.map(({ id, num, awardList }) => ({
      id,
      need: num,
      awards: awardList,
      state: this.stateOf(id, num),
    }));
  }

  getHappyTurnplateStageVoById(id: number): RaceStage | undefined {
    return this.stageList.find((stage) => stage.id === id);
  }

  /** `id` is the prize's place on the wheel, from 1. */
  getHappyTurnplateAwardById(id: number): HappyTurnplateAwardCfg | undefined {
    return this.awards.find((award) => award.id === id);
  }

  getLogListByType(type: number): readonly DrawLogEntry[] {
    return this.logs.get(type) ?? [];
  }

  /** Whether a turn is free or a box can be opened. */
  isCanGet(): boolean {
    const hasFreeTurn = (this.vo?.freeLotteryNum ?? 0) > 0;
    return hasFreeTurn || this.stageList.some(({ state }) => state === ClaimState.READY);
  }

  onHappyTurnplateCfgHandler(message: M_AA_HAPPY_TURNPLATE_CFG): void {
    this.awards = message.awardList;
    this.boxes = [...message.stageList].sort((a, b) => b.num - a.num);
    fillFrom(this, message);
    this.changed();
  }

  onHappyTurnplateInfoHandler(message: M_AA_HAPPY_TURNPLATE_INFO): void {
    this.opened = message.stageList;
    this.count(message);
    this.changed();
  }

  onHappyTurnplateLotteryHandler(message: M_AA_HAPPY_TURNPLATE_LOTTERY): void {
    if (isRefused(message)) return;
    this.count(message);
    this.lotteryAwardList = message.awardList;
    // An open page shows the prizes when its wheel stops. Without it they are shown at once.
    if (GameDispatcher.getInstance().hasEventListener(EventName.RETURN_HAPPY_TURNPLATE_LOTTERY))
      GameDispatcher.send(EventName.RETURN_HAPPY_TURNPLATE_LOTTERY);
    else rewardQuestions.show(message.awardList);
    GameDispatcher.send(EventName.UPDATE_HAPPY_TURNPLATE_BUBBLE);
  }

  onHappyTurnplateDrawHandler(message: M_AA_HAPPY_TURNPLATE_STAGE_DRAW): void {
    if (isRefused(message)) return;
    this.opened = [...this.opened, message.id];
    rewardQuestions.show(this.getHappyTurnplateStageVoById(message.id)?.awards ?? []);
    this.changed();
  }

  onHappyTurnplateHistoryHandler({ type, list }: M_AA_HAPPY_TURNPLATE_HISTORY): void {
    this.logs.set(type.value, list);
    GameDispatcher.send(EventName.UPDATE_HAPPY_TURNPLATE_LOG_PANEL);
  }

  private stateOf(id: number, need: number): ClaimState {
    if (this.opened.includes(id)) return ClaimState.TAKEN;
    return (this.vo?.totalLotteryNum ?? 0) >= need ? ClaimState.READY : ClaimState.LOCKED;
  }

  private count({ score, totalLotteryNum, todayLotteryNum, freeLotteryNum }: Counts): void {
    this.vo = { score, totalLotteryNum, todayLotteryNum, freeLotteryNum };
  }

  private changed(): void {
    GameDispatcher.send(EventName.UPDATE_HAPPY_TURNPLATE_VIEW);
    GameDispatcher.send(EventName.UPDATE_HAPPY_TURNPLATE_BUBBLE);
  }
}
