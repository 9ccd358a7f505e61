import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Kv32_32MsgVo } from '#core/wire/messages';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { ComPropNumMsgVo } from '#items/prop/messages';
import { EventGoodMsgVo, EventPurchaseMsg } from '../drawShared/messages';

/** How a draw is paid for. */
export const DrawPayment = { GOLD: 1, ITEM: 2 } as const;

export class MidAutumnAwardCfg extends BaseMsg {
  id = 0;
  tid = 0;
  count = 0;
  line = new Int8();
  /** The line to which this award moves the player; 0 if he stays. */
  jumpLine = new Int8();
  /** The award's place in its line. */
  sort = 0;
  mustNum = 0;
  /** The award's weight against the others in its line. */
  weight = 0;
}

export class MidAutumnStageCfg extends BaseMsg {
  id = 0;
  /** How many draws the stage takes. */
  num = 0;
  desc = '';
  awardList = [new ComPropNumMsgVo()];
}

class MidAutumnShopCfg extends EventGoodMsgVo {}

class MidAutumnLotteryMsgVo extends BaseMsg {
  id = 0;
  num = 0;
}

export class M_AA_MID_AUTUMN_CFG extends BaseMsg {
  static readonly MSG = 24610;
  awardList = [new MidAutumnAwardCfg()];
  stageList = [new MidAutumnStageCfg()];
  shopList = [new MidAutumnShopCfg()];
  /** The items that one draw costs. */
  tid = 0;
  count = 0;
  costGold = 0;
}

export class M_AA_MID_AUTUMN_INFO extends BaseMsg {
  static readonly MSG = 24611;
  /** The ids of the stages that have been claimed. */
  stageList = [0];
  shopBuyList = [new Kv32_32MsgVo()];
  /** How many free draws are left. */
  freeLotteryNum = 0;
  /** How many draws can still be paid with gold. */
  goldLotteryNum = 0;
  allLotteryNum = 0;
  line = 0;
  lotteryList = [new MidAutumnLotteryMsgVo()];
}

export class C_AA_MID_AUTUMN_LOTTERY extends BaseCmd {
  static readonly CMD = 57000;
  /** One of `DrawPayment`. */
  type = new Int8();
}

export class M_AA_MID_AUTUMN_LOTTERY extends BaseMsg {
  static readonly MSG = 24613;
  type = new Int8();
  /** 0 for success, else the id of the text that says why not. */
  succ = 0;
  freeLotteryNum = 0;
  goldLotteryNum = 0;
  allLotteryNum = 0;
  currentLine = 0;
  lotteryList = [new MidAutumnLotteryMsgVo()];
  awardList = [new ComPropNumMsgVo()];
  /** The id of the award that was drawn. */
  id = 0;
}

export class C_AA_MID_AUTUMN_STAGE_DRAW extends SteadyCmd {
  static readonly CMD = 57001;
  id = 0;
}

export class M_AA_MID_AUTUMN_STAGE_DRAW extends BaseMsg {
  static readonly MSG = 57001;
  succ = 0;
  id = 0;
}

export class C_AA_MID_AUTUMN_SHOP_BUY extends SteadyCmd {
  static readonly CMD = 57002;
  id = 0;
}

export class M_AA_MID_AUTUMN_SHOP_BUY extends EventPurchaseMsg {
  static readonly MSG = 57002;
}
