import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/** The state of a good that hasn't been bought. */
export const ON_SALE = 1;

export const MarketParam = { FREE_DEALS: 341, PAID_DEALS: 342, DEAL_PRICES: 343 } as const;

export class RandomShopItemMsgVo extends BaseMsg {
  id = new Int8();
  tid = 0;
  count = 0;
  costTid = 0;
  oldPrice = 0;
  newPrice = 0;
  /** 1: on sale, any other number: bought. */
  state = new Int8();
  itemType = new Int8();
}

export class C_RANDOM_SHOP_INFO extends SteadyCmd {
  static readonly CMD = 44201;
}

export class M_RANDOM_SHOP_INFO extends BaseMsg {
  static readonly MSG = 19021;
  itemList = [new RandomShopItemMsgVo()];
  /** How often the goods can still be replaced for free today. */
  freeCount = new Int16();
  /** How often the player has paid for that today. */
  buyCount = new Int16();
  /** When the server replaces the goods by itself; 0 if it never does. */
  nextRefreshTime = 0;
}

export class C_RANDOM_SHOP_REFRESH extends BaseCmd {
  static readonly CMD = 44202;
}

export class C_RANDOM_SHOP_BUY extends BaseCmd {
  static readonly CMD = 44203;
  id = new Int8();
}

export class M_RANDOM_SHOP_BUY extends BaseMsg {
  static readonly MSG = 44203;
  /** 0 if the good was bought. */
  state = new Int8();
  awardList = [new PropBaseMsgVo()];
}
