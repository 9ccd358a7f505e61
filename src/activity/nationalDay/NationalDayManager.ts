import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import type { ComPropNumMsgVo } from '#items/prop/messages';
import { isRefused } from '#ui/message/isRefused';
import { rewardQuestions } from '#ui/reward/rewardQuestions';
import { claimStateFor } from '../drawShared/nextStage';
import { ClaimState } from '../shared/ClaimState';
import type { RaceStage } from '../shared/race/StageBar';
import type {
  M_AA_NATION_DAY_LINE_DRAW,
  M_AA_NATIONAL_DAY_CFG,
  M_AA_NATIONAL_DAY_INFO,
  M_AA_NATIONAL_DAY_LINE_STAGE_DRAW,
  M_AA_NATIONAL_DAY_LOTTERY,
  M_AA_NATIONAL_DAY_STAGE_DRAW,
  NationalDayGridCfg,
  NationalDayLineAwardCfg,
  NationalDayLineStageCfg,
  NationalDayStageCfg,
} from './messages';

/** One of the lanterns on the board. */
export interface NationalDayGridVo extends Pick<NationalDayGridCfg, 'id' | 'col' | 'row' | 'num'> {
  readonly isLit: boolean;
}

/** The reward for a line of the board, and its state. */
export interface NationalDayLineAwardVo extends Pick<NationalDayLineAwardCfg, 'id' | 'type' | 'val'> {
  readonly award: ComPropNumMsgVo;
  readonly state: ClaimState;
}

type NationalDayStageVo = RaceStage;

/** The reward for a number of finished lines. */
export interface NationalDayLineStageVo extends RaceStage {
  /** One of `StageType`. */
  readonly type: number;
  /** Which of its awards the player has taken, from 1; 0 if he hasn't taken any. */
  readonly awardId: number;
}

/** The player's progress in the event. */
interface NationDayInfoVo {
  readonly freeNum: number;
  readonly allLotteryNum: number;
}

/** A lottery whose draws light lanterns on a board. Each line that is fully lit gives a reward. */
export class NationalDayManager extends Manager {
  costTid = 0;
  /** The items that one draw costs. */
  costNum = 0;
  /** Null until the server has sent it. */
  infoVo: NationDayInfoVo | null = null;
  finishLineList: readonly number[] = [];
  private grid: readonly NationalDayGridCfg[] = [];
  private lines: readonly NationalDayLineAwardCfg[] = [];
  private stages: readonly NationalDayStageCfg[] = [];
  private lineStages: readonly NationalDayLineStageCfg[] = [];
  private lit: ReadonlySet<number> = new Set();
  private claimedLines: readonly number[] = [];
  private claimedStages: readonly number[] = [];
  /** For each claimed line stage the award that the player has taken, from 1. */
  private taken: ReadonlyMap<number, number> = new Map();
  /** The awards of the last draw, until they have been shown. */
  private won: readonly ComPropNumMsgVo[] | null = null;

  /** True from a draw's answer until its awards have been shown. */
  get isRunning(): boolean {
    return this.won !== null;
  }

  getGridList(): readonly NationalDayGridVo[] {
    return this.grid.map(({ id, col, row, num }) => ({ id, col, row, num, isLit: this.lit.has(id) }));
  }

  getAwardList(): readonly NationalDayLineAwardVo[] {
    return this.lines.map(({ id, type, val, awardList: [award] }) => {
      const state = claimStateFor(this.claimedLines.includes(id), this.finishLineList.includes(id));
      return { id, type, val, award, state };
    });
  }

  getStageList(): readonly NationalDayStageVo[] {
    const drawn = this.infoVo?.allLotteryNum ?? 0;
    return this.stages.map(({ id, num, awardList }) => {
      return { id, need: num, awards: awardList, state: claimStateFor(this.claimedStages.includes(id), drawn >= num) };
    });
  }

  getLineStageList(): readonly NationalDayLineStageVo[] {
    const finished = this.finishLineList.length;
    return this.lineStages.map(({ id, num, type, awardList }) => {
      const awardId = this.taken.get(id) ?? 0;
      return { id, need: num, type, awards: awardList, awardId, state: claimStateFor(awardId > 0, finished >= num) };
    });
  }

  /** Whether a draw is free or something can be claimed. */
  isShowBubble(): boolean {
    const all = [...this.getAwardList(), ...this.getLineStageList(), ...this.getStageList()];
    return (this.infoVo?.freeNum ?? 0) > 0 || all.some(({ state }) => state === ClaimState.READY);
  }

  /** A new configuration also clears the board. */
  onNationalDayCfgHandler(message: M_AA_NATIONAL_DAY_CFG): void {
    this.grid = message.gridList;
    this.lines = message.lineAwardList;
    this.stages = [...message.stageList].sort((a, b) => a.id - b.id);
    this.lineStages = [...message.lineStageList].sort((a, b) => a.id - b.id);
    this.costTid = message.costTid;
    this.costNum = message.costNum;
    this.lit = new Set();
  }

  onNationalDayInfoHandler(message: M_AA_NATIONAL_DAY_INFO): void {
    this.follow(message);
    this.light(message.gridList);
    this.claimedStages = message.drawList;
    this.claimedLines = message.drawLineList;
    this.taken = new Map(message.lineDrawList.map(({ id, awardId }) => [id, awardId.value]));
    this.changed();
  }

  /** If the page is open, it plays its animation first, and then calls `returnSuccView`. */
  onNationalDayLotteryHandler(message: M_AA_NATIONAL_DAY_LOTTERY): void {
    if (isRefused(message)) return;
    this.follow(message);
    this.light(message.gridInfoList);
    this.won = message.awardList;
    const isPageOpen = GameDispatcher.getInstance().hasEventListener(EventName.NATIONAL_DAY_LOTTERY_RETURN_VIEW);
    if (isPageOpen) GameDispatcher.send(EventName.NATIONAL_DAY_LOTTERY_RETURN_VIEW, message.gridInfoList);
    else this.returnSuccView();
  }

  /** Ends a draw and shows its awards. */
  returnSuccView(): void {
    if (!this.won) return;
    rewardQuestions.show(this.won);
    this.won = null;
    this.changed();
  }

  /** This and the two methods below only show the awards. The server's next message marks them as claimed. */
  onNationalDayDrawHandler(message: M_AA_NATIONAL_DAY_STAGE_DRAW): void {
    if (isRefused(message)) return;
    rewardQuestions.show(this.stages.find(({ id }) => id === message.id)?.awardList ?? []);
  }

  onNationalDayLineAwardDrawHandler(message: M_AA_NATION_DAY_LINE_DRAW): void {
    if (isRefused(message)) return;
    rewardQuestions.show(this.lines.find(({ id }) => id === message.id)?.awardList ?? []);
  }

  onNationalDayLineDrawHandler(message: M_AA_NATIONAL_DAY_LINE_STAGE_DRAW): void {
    if (isRefused(message)) return;
    const award = this.lineStages.find(({ id }) => id === message.id)?.awardList[message.awardId.value - 1];
    rewardQuestions.show(award ? [award] : []);
  }

  private follow({ freeNum, allLotteryNum, finishLineList }: M_AA_NATIONAL_DAY_INFO | M_AA_NATIONAL_DAY_LOTTERY): void {
    this.infoVo = { freeNum, allLotteryNum };
    this.finishLineList = finishLineList;
  }

  private light(cells: readonly number[]): void {
    this.lit = new Set([...this.lit, ...cells]);
  }

  private changed(): void {
    GameDispatcher.send(EventName.UPDATE_NATIONAL_DAY_VIEW);
    GameDispatcher.send(EventName.UPDATE_NATIONAL_DAY_BUBBLE);
  }
}
