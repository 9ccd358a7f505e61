import { Manager } from '#core/state/Manager';
import type { Kv32_32MsgVo } from '#core/wire/messages';
import type { EventGoodMsgVo, EventPurchaseMsg } from './messages';

/** A good in an event's shop, with what the player has bought of it. */
export abstract class EventGood {
  readonly id: number;
  readonly tid: number;
  readonly count: number;
  readonly price: number;
  /** One of `MoneyType`. */
  readonly payType: number;
  /** How often the good can be bought; 0 for no limit. */
  readonly limit: number;

  constructor(
    { id, tid, count, price, payType, limit }: EventGoodMsgVo,
    /** How often the player has bought it. */
    readonly hadBuy: number,
  ) {
    this.id = id;
    this.tid = tid;
    this.count = count;
    this.price = price;
    this.payType = payType;
    this.limit = limit;
  }
}

/** The base for managers of events with a shop: keeps the goods and the purchases. */
export abstract class EventShopManager extends Manager {
  private goods: readonly EventGoodMsgVo[] = [];
  private bought: ReadonlyMap<number, number> = new Map();

  /** `Good` is the event's own class for a good. */
  constructor(private readonly Good: new (record: EventGoodMsgVo, hadBuy: number) => EventGood) {
    super();
  }

  get shopList(): readonly EventGood[] {
    return this.goods.map((record) => new this.Good(record, this.bought.get(record.id) ?? 0));
  }

  /** A refused purchase changes nothing. */
  onShopBuyHandler({ succ, updateList }: EventPurchaseMsg): void {
    if (!succ) this.bought = new Map([...this.bought, ...updateList.map(pair)]);
  }

  protected setGoods(goods: readonly EventGoodMsgVo[]): void {
    this.goods = [...goods].sort((a, b) => a.id - b.id);
  }

  /** Replaces all purchases. A good that isn't listed has not been bought. */
  protected setBought(list: readonly Kv32_32MsgVo[]): void {
    this.bought = new Map(list.map(pair));
  }
}

const pair = ({ type, value }: Kv32_32MsgVo) => [type, value] as const;
