import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { isSoldOut, type Pack } from '../pack/packs';
import { goodOf } from '../recharge/goods';
import type { RechargeInfoVo } from '../recharge/RechargeInfoVo';
import type { DiscountListMsg, DiscountMsgVo } from './messages';
import type { Offer } from './offers';
import { DiscountConfigVo } from './records';

const FreeState = { WAITING: 0, TAKEN: 1 };

/** The base for offers of packs. Each pack is sold for money, a limited number of times in a period. */
export abstract class DiscountManager extends Manager {
  /** How the packs are presented, by their `index`. Offers that show a plain list have no rows here. */
  readonly table: ConfigTable<DiscountConfigVo>;
  /** Sorted as the page shows them. */
  list: readonly Pack[] = [];
  private freeState = FreeState.WAITING;
  private end = 0;

  constructor(readonly offer: Offer) {
    super();
    this.table = new ConfigTable(offer.ConfigVo ?? DiscountConfigVo, 'index');
  }

  /** The end of the period, in the server's seconds. */
  get endTime(): number {
    return this.end;
  }

  get timeLeft(): number {
    return Math.max(0, this.endTime - GameManager.getInstance().serverSec);
  }

  /** Whether the player can still claim this period's free pack. */
  get hasFreePack(): boolean {
    return !!this.offer.free && this.freeState === FreeState.WAITING;
  }

  /** The first pack that can be bought; if all are sold out, the first pack. */
  get firstForSale(): Pack | undefined {
    return this.list.find((pack) => !isSoldOut(pack)) ?? this.list[0];
  }

  checkHasDiscountCanBuy(): boolean {
    return this.list.some((pack) => !isSoldOut(pack));
  }

  getRechargeInfo({ itemId }: Pack): RechargeInfoVo | null {
    return goodOf(this.offer.goods, itemId);
  }

  getPack(itemId?: string): Pack | undefined {
    return this.list.find((pack) => pack.itemId === itemId);
  }

  updateList({ endTime, state, list }: DiscountListMsg): void {
    this.end = endTime;
    this.freeState = state.value;
    this.list = list.map((record) => new this.offer.Vo(record)).sort(this.compare);
    GameDispatcher.send(this.offer.listChanged);
    this.showDot();
  }

  updatePack(record: DiscountMsgVo): void {
    const { Vo, key, packChanged } = this.offer;
    const news = new Vo(record);
    const held = this.list.find((pack) => pack[key] === news[key]);
    if (!held) return;
    this.list = this.list.map((pack) => (pack === held ? news : pack)).sort(this.compare);
    GameDispatcher.send(packChanged);
  }

  freePackTaken(): void {
    this.freeState = FreeState.TAKEN;
    GameDispatcher.send(this.offer.listChanged);
    this.showDot();
  }

  protected compare(a: Pack, b: Pack): number {
    return a.index - b.index;
  }

  /** Whether the offer's entry in the hall needs a red dot. */
  protected get hasDot(): boolean {
    return this.hasFreePack;
  }

  protected showDot(): void {
    CampaignHallManager.getInstance().setHallIconRedVisible(this.offer.entry, Number(this.hasDot), false);
  }
}
