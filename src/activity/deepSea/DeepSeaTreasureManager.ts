import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { EventGood, EventShopManager } from '../drawShared/EventShopManager';
import {
  type DeepSeaAwardCfg,
  type DeepSeaCycleCfg,
  type DeepSeaLotteryMsgVo,
  DrawPool,
  type M_AA_DEEP_SEA_CFG,
  type M_AA_DEEP_SEA_INFO,
  type M_AA_DEEP_SEA_LOTTERY,
  type M_AA_DEEP_SEA_SHOP_BUY,
} from './messages';

export interface DeepSeaAwardVo {
  readonly id: number;
  readonly tid: number;
  readonly num: number;
  readonly maxAppearNum: number;
  readonly showWeight: number;
  /** One of `DrawPool`. */
  readonly type: number;
  hasLotteryNum: number;
}

/** The player's progress in the event. */
interface DeepSeaBaseInfoVo {
  readonly freeLotteryNum: number;
  /** One of `DrawPool`. */
  readonly lotteryType: number;
  readonly cycle: number;
  /** How many draws the player has made in this cycle. After a cycle, these are his draws from the advanced pool. */
  readonly cycleLotteryNum: number;
  readonly cycleMaxNum: number;
  readonly allLottery: number;
}

type DeepSeaCycleVo = Pick<Readonly<DeepSeaCycleCfg>, 'min' | 'max' | 'superNum'>;

class DeepSeaShopVo extends EventGood {}

export class DeepSeaTreasureManager extends EventShopManager {
  costTid = 0;
  /** The items that one draw costs. */
  costNum = 0;
  /** Null until the server has sent it. */
  infoVo: DeepSeaBaseInfoVo | null = null;
  /** True while a draw is under way. */
  isRunning = false;
  private normalAwards: readonly DeepSeaAwardVo[] = [];
  private superAwards: readonly DeepSeaAwardVo[] = [];
  private cycles: readonly DeepSeaCycleVo[] = [];

  constructor() {
    super(DeepSeaShopVo);
  }

  /** The awards of both pools. */
  get awardList(): readonly DeepSeaAwardVo[] {
    return [...this.normalAwards, ...this.superAwards];
  }

  getNormalAwardList(): readonly DeepSeaAwardVo[] {
    return this.normalAwards;
  }

  getSuperAwardList(): readonly DeepSeaAwardVo[] {
    return this.superAwards;
  }

  /** The table's last row also holds for all cycles after it. */
  get currentCycleVo(): DeepSeaCycleVo | undefined {
    const cycle = this.infoVo?.cycle ?? 1;
    return this.cycles.find(({ min, max }) => min <= cycle && cycle <= max) ?? this.cycles[this.cycles.length - 1];
  }

  /** Whether a draw is free. */
  isShowBubble(): boolean {
    return (this.infoVo?.freeLotteryNum ?? 0) > 0;
  }

  onDeepSeaCfgHandler(message: M_AA_DEEP_SEA_CFG): void {
    this.normalAwards = message.normalAwardList.map((award) => toAward(award, DrawPool.NORMAL));
    this.superAwards = message.superAwardList.map((award) => toAward(award, DrawPool.ADVANCED));
    this.cycles = message.cycleList;
    this.costTid = message.costTid;
    this.costNum = message.costNum;
    this.setGoods(message.shopList);
    GameDispatcher.send(EventName.UPDATE_DEEP_SEA_VIEW);
  }

  onDeepSeaInfoHandler(message: M_AA_DEEP_SEA_INFO): void {
    this.setBought(message.shopBuyList);
    this.follow(message);
    this.changed();
  }

  /** A refusal ends the draw, too. */
  onDeepSeaLotteryHandler(message: M_AA_DEEP_SEA_LOTTERY): void {
    if (!message.succ) this.follow(message);
    this.isRunning = false;
    this.changed();
  }

  onDeepSeaShopBuyHandler(message: M_AA_DEEP_SEA_SHOP_BUY): void {
    this.onShopBuyHandler(message);
    if (!message.succ) GameDispatcher.send(EventName.DEEP_SEA_BUY_RETURN_SUCCESS, message.id);
  }

  private follow(state: M_AA_DEEP_SEA_INFO | M_AA_DEEP_SEA_LOTTERY): void {
    const { freeLotteryNum, lotteryType, cycle, cycleLotteryNum, cycleMaxNum, allLottery } = state;
    this.infoVo = { freeLotteryNum, lotteryType: lotteryType.value, cycle, cycleLotteryNum, cycleMaxNum, allLottery };
    this.makeHasLotteryNum(state.lotteryList);
  }

  /** `list` names only awards that have changed; the others keep their count. */
  private makeHasLotteryNum(list: readonly DeepSeaLotteryMsgVo[]): void {
    const drawn = new Map(list.map(({ id, lotteryNum }) => [id, lotteryNum]));
    for (const award of this.awardList) award.hasLotteryNum = drawn.get(award.id) ?? award.hasLotteryNum;
  }

  private changed(): void {
    GameDispatcher.send(EventName.UPDATE_DEEP_SEA_VIEW);
    GameDispatcher.send(EventName.UPDATE_DEEP_SEA_BUBBLE);
  }
}

const toAward = ({ id, tid, num, maxAppearNum, showWeight }: DeepSeaAwardCfg, type: number): DeepSeaAwardVo => {
  return { id, tid, num, maxAppearNum, showWeight, type, hasLotteryNum: 0 };
};
