import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import type { Kv32_32MsgVo } from '#core/wire/messages';
import type { ComPropNumMsgVo } from '#items/prop/messages';
import { EventGood, EventShopManager } from '../drawShared/EventShopManager';
import type { OddsEntry } from '../drawShared/PropGridListShowPanel';
import { ClaimState } from '../shared/ClaimState';
import type {
  M_AA_SCRATCHCARD_CFG,
  M_AA_SCRATCHCARD_DO,
  M_AA_SCRATCHCARD_INFO,
  M_AA_SCRATCHCARD_SHOP_BUY,
} from './messages';

interface GuaGuaLeInfoVo {
  /** How many cards can still be scratched. */
  readonly leftTime: number;
  /** How many times the player can get new cards for free. */
  readonly freeNum: number;
  readonly totalResetNum: number;
  readonly awardState: number;
  readonly isCanGet: number;
}

export interface GuaGuaLeCardVo {
  /** From 1. */
  readonly pos: number;
  readonly isOpen: 0 | 1;
  /** 0 until the card is scratched. */
  readonly image: number;
}

class GuaGuaLeShopGoodsVo extends EventGood {}

/**
 * Seconds by which the client's clock may be behind the server's. The server's news of a day arrive in its first
 * seconds.
 */
const CLOCK_LAG = 5;

/** The scratch cards: their state, their awards and their shop. */
export class GuaGuaLeManager extends EventShopManager {
  /** The gold that scratching one card costs. */
  costGold = 0;
  /** The item that pays for a set of new cards. */
  resetTid = 0;
  /** The awards that a card can hold, with their chances. */
  odds: readonly OddsEntry[] = [];
  /** True while free new cards are available and the player hasn't opened the page since. */
  isShowBubble = false;
  /** The day of the last message. On a new day there are free cards again, so the red dot returns. */
  private toldOn = 0;
  private state: Omit<GuaGuaLeInfoVo, 'leftTime'> | null = null;
  private gridSize = 0;
  private opened: ReadonlyMap<number, number> = new Map();
  private gathered: readonly ComPropNumMsgVo[] = [];
  private bigAward: readonly ComPropNumMsgVo[] = [];

  constructor() {
    super(GuaGuaLeShopGoodsVo);
  }

  /** Null until the server has sent it. */
  getMyInfoVo(): GuaGuaLeInfoVo | null {
    return this.state && { ...this.state, leftTime: this.gridSize - this.opened.size };
  }

  getItemList(): readonly GuaGuaLeCardVo[] {
    return Array.from({ length: this.gridSize }, (_, at) => {
      const pos = at + 1;
      return { pos, isOpen: this.opened.has(pos) ? 1 : 0, image: this.opened.get(pos) ?? 0 };
    });
  }

  /** All awards that the player has won with scratch cards. */
  getAccAwardList(): readonly ComPropNumMsgVo[] {
    return this.gathered;
  }

  getCurrentBigAward(): ComPropNumMsgVo | undefined {
    return this.bigAward[0];
  }

  get bigAwardState(): ClaimState {
    if (this.state?.isCanGet !== 1) return ClaimState.LOCKED;
    return this.state.awardState ? ClaimState.TAKEN : ClaimState.READY;
  }

  /** Whether the big award can be claimed. */
  isCanGet(): boolean {
    return this.bigAwardState === ClaimState.READY;
  }

  /** Call this when the player opens the page; it clears the red dot. */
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

  /** A refused request changes nothing. */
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
