import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Kv32_32MsgVo } from '#core/wire/messages';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { ComPropNumMsgVo } from '#items/prop/messages';
import { EventGoodMsgVo, EventPurchaseMsg } from '../drawShared/messages';

/** The pools from which awards are drawn. */
export const DrawPool = { NORMAL: 1, ADVANCED: 2 } as const;

export class DeepSeaAwardCfg extends BaseMsg {
  /** Unique across both pools. */
  id = 0;
  tid = 0;
  num = 0;
  /** How often the award can be drawn. 0 hides the count. */
  maxAppearNum = 0;
  /** The award's chance, in hundredths of a percent. */
  showWeight = 0;
}

export class DeepSeaCycleCfg extends BaseMsg {
  /** The first and the last cycle to which the row applies. */
  min = 0;
  max = 0;
  /** How many draws from the advanced pool follow each of these cycles. */
  superNum = 0;
}

class DeepSeaShopCfg extends EventGoodMsgVo {}

export class DeepSeaLotteryMsgVo extends BaseMsg {
  id = 0;
  /** How often the award has been drawn. */
  lotteryNum = 0;
}

export class M_AA_DEEP_SEA_CFG extends BaseMsg {
  static readonly MSG = 24640;
  normalAwardList = [new DeepSeaAwardCfg()];
  superAwardList = [new DeepSeaAwardCfg()];
  cycleList = [new DeepSeaCycleCfg()];
  shopList = [new DeepSeaShopCfg()];
  costTid = 0;
  /** The items that one draw costs. */
  costNum = 0;
}

export class M_AA_DEEP_SEA_INFO extends BaseMsg {
  static readonly MSG = 24641;
  shopBuyList = [new Kv32_32MsgVo()];
  /** How many free draws are left. */
  freeLotteryNum = 0;
  /** One of `DrawPool`. */
  lotteryType = new Int8();
  cycle = 0;
  /** How many draws the player has made in this cycle, or from the advanced pool after it. */
  cycleLotteryNum = 0;
  /** How many draws the cycle takes, or the advanced pool after it. */
  cycleMaxNum = 0;
  /** An award that isn't listed keeps its count. */
  lotteryList = [new DeepSeaLotteryMsgVo()];
  allLottery = 0;
}

export class C_AA_DEEP_SEA_LOTTERY extends BaseCmd {
  static readonly CMD = 56400;
  /** One of `DrawKind`. */
  type = new Int8();
}

export class M_AA_DEEP_SEA_LOTTERY extends BaseMsg {
  static readonly MSG = 24643;
  type = new Int8();
  /** 0 for success, else the id of the text that says why not. */
  succ = 0;
  freeLotteryNum = 0;
  /** The pool of the next draw. 1: normal, 2: advanced. */
  lotteryType = new Int8();
  cycle = 0;
  cycleLotteryNum = 0;
  cycleMaxNum = 0;
  lotteryList = [new DeepSeaLotteryMsgVo()];
  awardList = [new ComPropNumMsgVo()];
  allLottery = 0;
}

export class C_AA_DEEP_SEA_SHOP_BUY extends SteadyCmd {
  static readonly CMD = 56401;
  id = 0;
}

export class M_AA_DEEP_SEA_SHOP_BUY extends EventPurchaseMsg {
  static readonly MSG = 56401;
}
