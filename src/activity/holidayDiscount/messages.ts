import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { ComPropNumMsgVo } from '#items/prop/messages';

export const LimitType = { NONE: 0, OWN: 1, SHARED: 2 } as const;

export class DiscountsItemCfg extends BaseMsg {
  id = 0;
  tid = 0;
  /** The number of items in one unit. */
  count = 0;
  /** The price of one unit, in gold. */
  price = 0;
  /** One of `LimitType`: whose purchases the limit counts. */
  limitType = new Int8();
  limitNum = 0;
  /** 1 for an offer that is marked as a special bargain. */
  superValue = new Int8();
}

/** From this total on, the player pays only `percent` percent. */
class DiscountsInfoMsgVo extends BaseMsg {
  total = 0;
  percent = new Int8();
}

class DiscountsCountMsgVo extends BaseMsg {
  /** The offer's id. */
  type = 0;
  value = new Int16();
}

export class M_AA_BUY_DISCOUNTS_CFG extends BaseMsg {
  static readonly MSG = 57420;
  itemList = [new DiscountsItemCfg()];
  discountsList = [new DiscountsInfoMsgVo()];
}

export class M_AA_BUY_DISCOUNTS_INFO extends BaseMsg {
  static readonly MSG = 57421;
  /** What all players have bought. */
  allList = [new DiscountsCountMsgVo()];
  /** What the player has bought. */
  hadBuy = [new DiscountsCountMsgVo()];
}

export class Cmd_kv32_16 extends BaseCmd {
  /** The offer's id. */
  type = 0;
  value = new Int16();
}

export class C_AA_BUY_DISCOUNTS_BUY extends BaseCmd {
  static readonly CMD = 57422;
  itemList: Cmd_kv32_16[] = [];
}

export class M_AA_BUY_DISCOUNTS_BUY extends BaseMsg {
  static readonly MSG = 57422;
  /** 0 for success. */
  succ = 0;
  itemList = [new DiscountsCountMsgVo()];
  awardList = [new ComPropNumMsgVo()];
}
