/*
 * Joins the packs on offer with the number of times the player has bought them. The two come in
 * separate messages, and both handlers end in `makeState`, so either may arrive first. What is
 * left, and whether all is sold out, is computed from these counts at each reading.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { PersonalCardManager } from '../cards/PersonalCardManager';
import { goodOf } from '../recharge/goods';
import type { RechargeInfoVo } from '../recharge/RechargeInfoVo';
import { RechargeManager } from '../recharge/RechargeManager';
import { rechargeType } from '../recharge/rechargeType';
import {
  LIFETIME_CARD,
  type M_SPECIAL_FIRST_PAY_CFG,
  type M_SPECIAL_FIRST_PAY_INFO,
  type SpecialFirstPayCfg,
} from './messages';

export class SpecialFirstPayVo {
  readonly id: number;
  readonly itemId: string;
  readonly limitBuy: number;
  readonly type: number;
  /** In hundredths. */
  readonly oldPrice: number;
  readonly awardListShow: readonly ComPropNumVo[];
  hadBuy = 0;

  constructor({ id, itemId, limitBuy, type, oldPrice, awardListShow }: SpecialFirstPayCfg) {
    this.id = id;
    this.itemId = itemId;
    this.limitBuy = limitBuy;
    this.type = type.value;
    this.oldPrice = oldPrice;
    this.awardListShow = awardListShow;
  }

  get left(): number {
    // Stops at 0: with a limit of 1 and 2 purchases the result is 0 and not -1.
    return Math.max(0, this.limitBuy - this.hadBuy);
  }

  /** Null until the server has sent the goods. */
  get good(): RechargeInfoVo | null {
    // The lifetime card is sold among the personal cards, so its good is looked up there; the
    // others are found through this file's manager. Both searches use `itemId`.
    const isCard = this.type === LIFETIME_CARD;
    const type = isCard ? rechargeType.PERSONAL_CARD : rechargeType.SPECIAL_FIRST_PAY;
    if (!RechargeManager.getInstance().hasType(type)) return null;
    const seller = isCard ? PersonalCardManager.getInstance() : SpecialFirstPayManager.getInstance();
    return seller.getRechargeInfo(this.itemId);
  }
}

/** The packs that are offered at a special price. Each can be bought a limited number of times. */
export class SpecialFirstPayManager extends Manager {
  itemList: readonly SpecialFirstPayVo[] = [];
  /**
   * Kept as received, so that a configuration that arrives later can still be given its counts.
   */
  private bought: M_SPECIAL_FIRST_PAY_INFO['buyList'] = [];

  onItemCfgHandler({ itemList }: M_SPECIAL_FIRST_PAY_CFG): void {
    this.itemList = itemList.map((record) => new SpecialFirstPayVo(record));
    // The new packs start with `hadBuy` at 0, so the known purchases have to be entered again.
    this.makeState();
  }

  onBaseInfoHandler({ buyList }: M_SPECIAL_FIRST_PAY_INFO): void {
    // Must be read before `makeState` changes the counts; afterwards the comparison below would
    // find no difference and the icon would not be updated.
    const wasFinished = this.isFinish();
    this.bought = buyList;
    this.makeState();
    if (this.isFinish() !== wasFinished) SystemOpenManager.getInstance().updateSystemIcon();
    GameDispatcher.send(EventName.UPDATE_SPECIAL_FIRST_PAY_MAIN_VIEW);
  }

  makeState(): void {
    // In these entries `type` holds the pack's id and `value` the number of purchases. A pack
    // without an entry is set back to 0.
    for (const pack of this.itemList) pack.hadBuy = this.bought.find(({ type }) => type === pack.id)?.value ?? 0;
  }

  getItemById(id: number): SpecialFirstPayVo | null {
    return this.itemList.find((pack) => pack.id === id) ?? null;
  }

  getRechargeInfo(innerId: string): RechargeInfoVo | null {
    return goodOf(rechargeType.SPECIAL_FIRST_PAY, innerId);
  }

  /** True if every pack is sold out. */
  isFinish(): boolean {
    // `every` is true for an empty list, so without the check of the length a list that hasn't
    // arrived would count as sold out.
    return this.itemList.length > 0 && this.itemList.every(({ left }) => left === 0);
  }
}
