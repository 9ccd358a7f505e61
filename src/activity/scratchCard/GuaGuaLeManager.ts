import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import type { Kv32_32MsgVo } from '#core/wire/messages';
import type { ComPropNumMsgVo } from '#items/prop/messages';
import { EventGood, EventShopManager } from '../drawShared/EventShopManager';
import type { OddsEntry } from '../drawShared/PropGridListShowPanel';
import type {
  M_AA_SCRATCHCARD_CFG,
  M_AA_SCRATCHCARD_DO,
  M_AA_SCRATCHCARD_INFO,
  M_AA_SCRATCHCARD_SHOP_BUY,
} from './messages';

interface GuaGuaLeInfoVo {
  /** Cards that haven't been scratched. */
  readonly leftTime: number;
  /** New cards that cost nothing. */
  readonly freeNum: number;
  readonly totalResetNum: number;
  readonly awardState: number;
  readonly isCanGet: number;
}

export interface GuaGuaLeCardVo {
  /** From 1. */
  readonly pos: number;
  readonly isOpen: 0 | 1;
  /** 0 until it is scratched. */
  readonly image: number;
}

class GuaGuaLeShopGoodsVo extends EventGood {}

/** Seconds by which our clock may be behind the server's, whose news of a day come with its first. */
const CLOCK_LAG = 5;

/** The scratch cards. */
export class GuaGuaLeManager extends EventShopManager {
  /** The gold for one card. */
  costGold = 0;
  /** The item that pays for new cards. */
  resetTid = 0;
  /** What a card can hold. */
  odds: readonly OddsEntry[] = [];
  /** New cards are free that the player hasn't seen yet. */
  isShowBubble = false;
  /** The day of the last news: each brings free cards, also to who has left those of the day before. */
  private toldOn = 0;
  private state: Omit<GuaGuaLeInfoVo, 'leftTime'> | null = null;
  private gridSize = 0;
  private opened: ReadonlyMap<number, number> = new Map();
  private gathered: readonly ComPropNumMsgVo[] = [];
  private bigAward: readonly ComPropNumMsgVo[] = [];

  constructor() {
    super(GuaGuaLeShopGoodsVo);
  }

  /** Null until the server has told it. */
  getMyInfoVo(): GuaGuaLeInfoVo | null {
    return this.state && { ...this.state, leftTime: this.gridSize - this.opened.size };
  }

  getItemList(): readonly GuaGuaLeCardVo[] {
    return Array.from({ length: this.gridSize }, (_, at) => {
      const pos = at + 1;
      return { pos, isOpen: this.opened.has(pos) ? 1 : 0, image: this.opened.get(pos) ?? 0 };
    });
  }

  /** All that cards have brought. */
  getAccAwardList(): readonly ComPropNumMsgVo[] {
    return this.gathered;
  }

  getCurrentBigAward(): ComPropNumMsgVo | undefined {
    return this.bigAward[0];
  }

  /** Whether the big award waits to be taken. */
  isCanGet(): boolean {
    return this.state?.isCanGet === 1 && !this.state.awardState;
  }

  /** The player has looked at the cards. */
  see(): void {
    if (!this.isShowBubble) return;
    this.isShowBubble = false;
    GameDispatcher.send(EventName.UPDATE_GUA_GUA_LE_BUBBLE);
  }

  onShopConfHandler(message: M_AA_SCRATCHCARD_CFG): void {
    this.costGold = message.costGold;
    this.resetTid = message.resetTid;
    this.odds = message.awardList;
    this.setGoods(message.shopList);
    GameDispatcher.send(EventName.UPDATE_GUA_GUA_LE_VIEW);
  }

  onInfoHandler(message: M_AA_SCRATCHCARD_INFO): void {
    const freeNum = message.freeNum.value;
    const today = TimeUtil.getZeroTimeByTime(GameManager.getInstance().serverSec + CLOCK_LAG);
    this.isShowBubble ||= freeNum > (today === this.toldOn ? (this.state?.freeNum ?? 0) : 0);
    this.toldOn = today;
    this.state = {
      freeNum,
      totalResetNum: message.totalResetNum,
      awardState: message.awardState.value,
      isCanGet: message.isCanGet.value,
    };
    this.gridSize = message.maxGridNum;
    this.bigAward = message.bigAward;
    this.setBought(message.shopBuyList);
    this.setCards(message.openList, message.accAwardList);
  }

  /** A refusal changes nothing. */
  onAwardDoHandler({ succ, openList, accAwardList }: M_AA_SCRATCHCARD_DO): void {
    if (!succ) this.setCards(openList, accAwardList);
  }

  onScratchShopBuyHandler(message: M_AA_SCRATCHCARD_SHOP_BUY): void {
    this.onShopBuyHandler(message);
    if (!message.succ) GameDispatcher.send(EventName.GUA_GUA_LE_RETURN_SUCCESS, message.id);
  }

  private setCards(opened: readonly Kv32_32MsgVo[], gathered: readonly ComPropNumMsgVo[]): void {
    this.opened = new Map(opened.map(({ type, value }) => [type, value]));
    this.gathered = gathered;
    GameDispatcher.send(EventName.UPDATE_GUA_GUA_LE_VIEW);
    GameDispatcher.send(EventName.UPDATE_GUA_GUA_LE_BUBBLE);
  }
}
