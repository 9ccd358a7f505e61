import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** How often the player has bought a good in each period. */
export class PropShopInfoMsgVo extends BaseMsg {
  id = 0;
  dayCount = 0;
  weekCount = 0;
  cycle = 0;
  allCount = 0;
  canBuy = new Int16();
  mothcount = 0;
}

export class C_SHOP_PANEL extends SteadyCmd {
  static readonly CMD = 44101;
  /** One of `PropShopType`. */
  pageType = new Int8();
}

export class M_SHOP_PANEL extends BaseMsg {
  static readonly MSG = 44101;
  /** One of `PropShopType`. */
  pageType = new Int8();
  list = [new PropShopInfoMsgVo()];
}

export class C_SHOP_BUY extends BaseCmd {
  static readonly CMD = 44102;
  id = 0;
  count = 0;
  /** The client always sends 1. */
  type = new Int8();
}

/** Sent when a good has been bought. */
export class M_SHOP_UPDATE extends BaseMsg {
  static readonly MSG = 12012;
  /** One of `PropShopType`. */
  pageType = new Int8();
  id = 0;
  dayCount = new Int16();
  weekCount = new Int16();
  cycle = new Int16();
  allCount = new Int16();
  mothcount = new Int16();
}

/** Starts a new cycle of a page's limits, so that its goods can be bought again. */
export class C_SHOP_REFRESH extends BaseCmd {
  static readonly CMD = 44103;
  /** One of `PropShopType`. */
  pageType = new Int8();
}

export class M_SHOP_ERROR extends BaseMsg {
  static readonly MSG = 44104;
  /** The id of the text that says why. */
  code = 0;
}

export class RefreshInfoMsgVo extends BaseMsg {
  id = 0;
  tId = 0;
  count = new Int16();
  /** One of `MoneyType`. */
  payType = new Int16();
  price = 0;
  isBuy = new Int8();
  isHotSale = new Int8();
}

/** A page whose goods the server chooses. */
export class M_ACTIVITY_MALL_PANEL extends BaseMsg {
  static readonly MSG = 19009;
  /** One of `PropShopType`. */
  pageType = new Int8();
  /** The price for other goods. */
  refreshCost = 0;
  /** One of `MoneyType`. */
  CostType = new Int8();
  refreshInfoMsgVo = [new RefreshInfoMsgVo()];
}

export class C_ACTIVITY_MALL_REFRESH extends BaseCmd {
  static readonly CMD = 44105;
  /** One of `PropShopType`. */
  pageType = new Int8();
}

export class C_ACTIVITY_MALL_BUY extends BaseCmd {
  static readonly CMD = 44106;
  /** One of `PropShopType`. */
  pageType = new Int8();
  id = 0;
}
