import { Manager } from '#core/state/Manager';
import type { Kv32_32MsgVo } from '#core/wire/messages';
import type { EventGoodMsgVo, EventPurchaseMsg } from './messages';

type Values<Record> = { readonly [Name in keyof Record]: Record[Name] };

/** A good of an event's shop, as the player finds it. */
export interface EventGood
  extends Pick<Values<EventGoodMsgVo>, 'id' | 'tid' | 'count' | 'price' | 'payType' | 'limit'> {
  /** How often he has bought it. */
  readonly hadBuy: number;
}

/** The base of events that have a shop of their own, with its goods and messages. */
export abstract class EventShopManager extends Manager {
  private goods: readonly EventGoodMsgVo[] = [];
  private bought: ReadonlyMap<number, number> = new Map();

  get shopList(): readonly EventGood[] {
    return this.goods.map(({ id, tid, count, price, payType, limit }) => {
      return { id, tid, count, price, payType, limit, hadBuy: this.bought.get(id) ?? 0 };
    });
  }

  /** A refused purchase changes nothing. */
  onShopBuyHandler({ succ, updateList }: EventPurchaseMsg): void {
    if (!succ) this.bought = new Map([...this.bought, ...updateList.map(pair)]);
  }

  protected setGoods(goods: readonly EventGoodMsgVo[]): void {
    this.goods = [...goods].sort((a, b) => a.id - b.id);
  }

  /** All purchases; what isn't named has not been bought. */
  protected setBought(list: readonly Kv32_32MsgVo[]): void {
    this.bought = new Map(list.map(pair));
  }
}

const pair = ({ type, value }: Kv32_32MsgVo) => [type, value] as const;
