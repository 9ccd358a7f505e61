import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { Kv32_32MsgVo } from '#core/wire/messages';
import { EventGood, EventShopManager } from '../drawShared/EventShopManager';
import { claimStateFor } from '../drawShared/nextStage';
import { ClaimState } from '../shared/ClaimState';
import {
  BoardStatus,
  CellStatus,
  type M_AA_DOUBLE_7_CFG,
  type M_AA_DOUBLE_7_INFO,
  type M_AA_DOUBLE_7_LOTTERY,
  type M_AA_DOUBLE_7_SHOP_BUY,
  type M_AA_DOUBLE_7_STAGE_DRAW,
  type QiXiDanSelectCfg,
  type QiXiNormalCfg,
  type QiXiRefreshCostCfg,
  type QiXiSelectCfg,
  type QiXiStageCfg,
} from './messages';

/** How many cells a row of the board has. */
export const PER_ROW = 5;

/** An award that the player can choose for the board. */
export interface QiXiDanSelectVo
  extends Pick<Readonly<QiXiDanSelectCfg>, 'id' | 'cycleMin' | 'cycleMax' | 'tid' | 'num'> {
  hadSelected: number;
}
type QiXiDuoSelectVo = QiXiDanSelectVo;
type QiXiNormalAwardVo = Pick<Readonly<QiXiNormalCfg>, 'id' | 'tid' | 'num' | 'showWeight'>;
export interface QiXiStageVo extends Pick<Readonly<QiXiStageCfg>, 'id' | 'num' | 'desc' | 'awardList'> {
  state: ClaimState;
}
type QiXiSelectVo = Pick<Readonly<QiXiSelectCfg>, 'cycleMin' | 'cycleMax' | 'danNum' | 'duoNum'>;
type QiXiRefreshCostVo = Pick<Readonly<QiXiRefreshCostCfg>, 'from' | 'price'>;

/** A cell of the board. */
export interface QiXiGridInfoVo {
  /** From 1, row by row. */
  readonly index: number;
  /** From 1. */
  readonly row: number;
  /** One of `CellStatus`. */
  status: number;
  /** The id of the award in the cell; 0 if it is empty. */
  readonly cfgId: number;
}

interface RomanticBaseInfoVo {
  readonly gridNum: number;
  /** One of `BoardStatus`. */
  readonly status: number;
  /** Sorted by index. */
  readonly gridInfoList: readonly QiXiGridInfoVo[];
  readonly currentCycle: number;
  /** The ids of the stages that have been claimed. */
  drawList: readonly number[];
  freeNum: number;
  lotteryNum: number;
}

const rowOf = (index: number) => Math.ceil(index / PER_ROW);
const holdsFor = (cycle: number) => (row: { readonly cycleMin: number; readonly cycleMax: number }) =>
  row.cycleMin <= cycle && cycle <= row.cycleMax;

class QiXiShopVo extends EventGood {}

/** A lottery on a board of awards, some of which the player chooses himself. He draws until the board is empty. */
export class RomanticQiXiManager extends EventShopManager {
  costItemId = 0;
  allCycle = 0;
  /** Null until the server has sent it. */
  romanticBaseInfo: RomanticBaseInfoVo | null = null;
  /** The awards of the last draw. */
  prop: readonly { readonly tid: number; readonly count: number }[] = [];
  /** True if the player has turned the animation off. */
  isShowMove = false;
  private refresh = 0;
  private selectRules: readonly QiXiSelectVo[] = [];
  private danPool: readonly QiXiDanSelectVo[] = [];
  private duoPool: readonly QiXiDuoSelectVo[] = [];
  private normalAwards: readonly QiXiNormalAwardVo[] = [];
  private stages: readonly QiXiStageVo[] = [];
  private refreshCosts: readonly QiXiRefreshCostVo[] = [];

  constructor() {
    super(QiXiShopVo);
  }

  get currentCycle(): number {
    return this.romanticBaseInfo?.currentCycle ?? 1;
  }

  /** The next stage to reach, or the last one if all are reached. */
  get currentStageVo(): QiXiStageVo | undefined {
    const { lotteryNum = 0 } = this.romanticBaseInfo ?? {};
    return this.stages.find(({ num }) => num > lotteryNum) ?? this.stages[this.stages.length - 1];
  }

  /** How many awards are chosen from each pool in this cycle. */
  get selectRule(): QiXiSelectVo | undefined {
    return this.selectRules.find(holdsFor(this.currentCycle));
  }

  /** How many awards the player chooses. They lie in the first cells of the board. */
  get getSelectAwardNum(): number {
    const { danNum = 0, duoNum = 0 } = this.selectRule ?? {};
    return danNum + duoNum;
  }

  /** The gold that the next refresh costs. */
  get getCountToRefresh(): number {
    const next = this.refresh + 1;
    return [...this.refreshCosts].reverse().find(({ from }) => from <= next)?.price ?? 0;
  }

  /** True if the last cycle's board is empty, so that nothing can be won any more. */
  get isLastCycleAndGotAll(): boolean {
    const { status, gridInfoList = [] } = this.romanticBaseInfo ?? {};
    return status === BoardStatus.IN_PLAY && this.currentCycle >= this.allCycle && !gridInfoList.some(isOpen);
  }

  /** The cells that can still be won. */
  get openCells(): readonly QiXiGridInfoVo[] {
    return this.romanticBaseInfo?.gridInfoList.filter(isOpen) ?? [];
  }

  get hasStageToClaim(): boolean {
    return this.stages.some(({ state }) => state === ClaimState.READY);
  }

  setMove(isSkipped: boolean): void {
    this.isShowMove = isSkipped;
  }

  /** The awards that the first pool offers in this cycle. */
  getDanSelectList(): readonly QiXiDanSelectVo[] {
    return this.danPool.filter(holdsFor(this.currentCycle));
  }

  getDuoSelectList(): readonly QiXiDuoSelectVo[] {
    return this.duoPool.filter(holdsFor(this.currentCycle));
  }

  /** Finds an award in both pools. */
  getVoFromId(id: number): QiXiDanSelectVo | undefined {
    return [...this.duoPool, ...this.danPool].find((award) => award.id === id);
  }

  getNormalVoFromId(id: number): QiXiNormalAwardVo | undefined {
    return this.normalAwards.find((award) => award.id === id);
  }

  getNormalAwardList(): readonly QiXiNormalAwardVo[] {
    return this.normalAwards;
  }

  getStageAwardList(): readonly QiXiStageVo[] {
    return this.stages;
  }

  /** A free draw causes no red dot when nothing is left to win. */
  isShowBubble(): boolean {
    const isFree = (this.romanticBaseInfo?.freeNum ?? 0) > 0 && !this.isLastCycleAndGotAll;
    return isFree || this.hasStageToClaim;
  }

  onQiXiCfgHandler(message: M_AA_DOUBLE_7_CFG): void {
    const toChoice = ({ id, cycleMin, cycleMax, tid, num }: QiXiDanSelectCfg) => {
      return { id, cycleMin, cycleMax, tid, num, hadSelected: 0 };
    };
    this.costItemId = message.tid;
    this.allCycle = message.allCycle;
    this.selectRules = message.selectList;
    // The server sends the best awards last, and the page shows them first.
    this.danPool = message.danSelect.map(toChoice).reverse();
    this.duoPool = message.duoSelect.map(toChoice).reverse();
    this.normalAwards = message.normalList;
    this.stages = message.stageList
      .map(({ id, num, desc, awardList }) => ({ id, num, desc, awardList, state: ClaimState.LOCKED }))
      .sort((a, b) => a.num - b.num);
    this.refreshCosts = message.refreshCostList;
    this.setGoods(message.shopList);
  }

  onQiXiInfoHandler(message: M_AA_DOUBLE_7_INFO): void {
    const { gridList, currentCycle, freeCount, lotteryNum, drawStageList } = message;
    const told = gridList.map(({ index, status, cfgId }): QiXiGridInfoVo => {
      return { index: index.value, status: status.value, cfgId, row: rowOf(index.value) };
    });
    const gridNum = message.gridNum.value;
    const empty = Array.from({ length: Math.max(0, gridNum - told.length) }, (_, at): QiXiGridInfoVo => {
      const index = told.length + at + 1;
      return { index, status: CellStatus.EMPTY, cfgId: 0, row: rowOf(index) };
    });
    this.refresh = message.refresh;
    this.romanticBaseInfo = {
      gridNum,
      status: message.status.value,
      gridInfoList: [...told, ...empty].sort((a, b) => a.index - b.index),
      currentCycle,
      drawList: drawStageList,
      freeNum: freeCount,
      lotteryNum,
    };
    this.setBought(message.shopBuyList);
    this.makeStageStates();
    this.makeSelectNum(message.selectList);
    GameDispatcher.send(EventName.UPDATE_ROMANTIC_QIXI_VIEW);
    GameDispatcher.send(EventName.UPDATE_ROMANTIC_QIXI_BUBBLE);
  }

  onQiXiLotteryHandler({ succ, updateList, freeCount, allLotteryNum }: M_AA_DOUBLE_7_LOTTERY): void {
    const info = this.romanticBaseInfo;
    if (succ || !info) return;
    info.freeNum = freeCount;
    info.lotteryNum = allLotteryNum;
    this.prop = updateList.flatMap(({ cfgId }) => {
      const award = this.getVoFromId(cfgId) ?? this.getNormalVoFromId(cfgId);
      return award ? { tid: award.tid, count: award.num } : [];
    });
    // The page moves its light over the cells that could be won, so this event has to come before the won ones are
    // marked.
    if (!this.isShowMove) GameDispatcher.send(EventName.ROMANTIC_QIXI_LOTTERY_RETURN);
    for (const { index, status } of updateList) {
      const cell = info.gridInfoList.find((cell) => cell.index === index.value && cell.cfgId);
      if (cell) cell.status = status.value;
    }
    this.makeStageStates();
    GameDispatcher.send(EventName.UPDATE_ROMANTIC_QIXI_BUBBLE);
    if (this.isShowMove) GameDispatcher.send(EventName.UPDATE_ROMANTIC_QIXI_VIEW);
  }

  onQiXiStageDrawHandler({ succ, id }: M_AA_DOUBLE_7_STAGE_DRAW): void {
    const info = this.romanticBaseInfo;
    // After later draws, `makeStageStates` has to find this claim in `drawList`.
    if (!succ && info) info.drawList = [...info.drawList, id];
    this.makeStageStates();
    GameDispatcher.send(EventName.UPDATE_ROMANTIC_QIXI_VIEW);
    GameDispatcher.send(EventName.UPDATE_ROMANTIC_QIXI_BUBBLE);
  }

  onQiXiShopBuyHandler(message: M_AA_DOUBLE_7_SHOP_BUY): void {
    this.onShopBuyHandler(message);
    if (!message.succ) GameDispatcher.send(EventName.ROMANTIC_SHOP_BUY_RETURN_SUCCESS, message.id);
  }

  private makeStageStates(): void {
    const { lotteryNum = 0, drawList = [] } = this.romanticBaseInfo ?? {};
    for (const stage of this.stages) stage.state = claimStateFor(drawList.includes(stage.id), stage.num <= lotteryNum);
  }

  /** `list` names only awards that have changed; the others keep their count. */
  private makeSelectNum(list: readonly Kv32_32MsgVo[]): void {
    for (const { type, value } of list) {
      const award = this.getVoFromId(type);
      if (award) award.hadSelected = value;
    }
  }
}

function isOpen({ status }: QiXiGridInfoVo): boolean {
  return status === CellStatus.OPEN;
}
