import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Kv32_32MsgVo } from '#core/wire/messages';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { ComPropNumMsgVo } from '#items/prop/messages';
import { EventGoodMsgVo, EventPurchaseMsg } from '../drawShared/messages';

/** The states of a board: the player has to choose awards, the board can be filled, the player can draw. */
export const BoardStatus = { CHOOSING: 1, READY: 2, IN_PLAY: 3 } as const;
export const CellStatus = { EMPTY: 0, OPEN: 1, WON: 2 } as const;

/** How many awards the player chooses from each pool, for a range of cycles. */
export class QiXiSelectCfg extends BaseMsg {
  cycleMin = 0;
  cycleMax = 0;
  danNum = 0;
  duoNum = 0;
}

/** An award that can be chosen in a range of cycles. Its id is unique across all pools, including the normal awards. */
export class QiXiDanSelectCfg extends BaseMsg {
  id = 0;
  cycleMin = 0;
  cycleMax = 0;
  tid = 0;
  num = 0;
}

export class QiXiDuoSelectCfg extends QiXiDanSelectCfg {}

export class QiXiNormalCfg extends BaseMsg {
  id = 0;
  tid = 0;
  num = 0;
  /** The award's chance, in hundredths of a percent. */
  showWeight = 0;
}

export class QiXiStageCfg extends BaseMsg {
  id = 0;
  /** How many draws the stage takes. */
  num = 0;
  desc = '';
  awardList = [new ComPropNumMsgVo()];
}

/** The price of a refresh in gold. It applies from the refresh with the number `from`. */
export class QiXiRefreshCostCfg extends BaseMsg {
  from = 0;
  price = 0;
}

export class QiXiShopCfg extends EventGoodMsgVo {}

export class M_AA_DOUBLE_7_CFG extends BaseMsg {
  static readonly MSG = 24590;
  selectList = [new QiXiSelectCfg()];
  danSelect = [new QiXiDanSelectCfg()];
  duoSelect = [new QiXiDuoSelectCfg()];
  normalList = [new QiXiNormalCfg()];
  stageList = [new QiXiStageCfg()];
  refreshCostList = [new QiXiRefreshCostCfg()];
  shopList = [new QiXiShopCfg()];
  /** The item that one draw costs. */
  tid = 0;
  allCycle = 0;
}

export class QiXiGridInfoMsgVo extends BaseMsg {
  /** From 1, row by row. */
  index = new Int8();
  /** One of `CellStatus`. */
  status = new Int8();
  /** The id of the award in the cell. */
  cfgId = 0;
}

export class M_AA_DOUBLE_7_INFO extends BaseMsg {
  static readonly MSG = 24591;
  gridNum = new Int8();
  /** One of `BoardStatus`. */
  status = new Int8();
  gridList = [new QiXiGridInfoMsgVo()];
  /** The ids of the stages that have been claimed. */
  drawStageList = [0];
  /** For each award how often it has been chosen. */
  selectList = [new Kv32_32MsgVo()];
  /** For each good how often it has been bought. */
  shopBuyList = [new Kv32_32MsgVo()];
  freeCount = 0;
  lotteryNum = 0;
  currentCycle = 0;
  /** How many refreshes have been paid for. */
  refresh = 0;
}

export class C_AA_DOUBLE_7_LOTTERY extends BaseCmd {
  static readonly CMD = 57100;
  /** One of `DrawKind`. */
  type = new Int8();
}

export class M_AA_DOUBLE_7_LOTTERY extends BaseMsg {
  static readonly MSG = 24597;
  type = new Int8();
  /** 0 for success, else the id of the text that says why not. The same goes for `succ` in all answers. */
  succ = 0;
  /** The cells that have been won. */
  updateList = [new QiXiGridInfoMsgVo()];
  freeCount = 0;
  allLotteryNum = 0;
}

export class C_AA_DOUBLE_7_STAGE_DRAW extends SteadyCmd {
  static readonly CMD = 57101;
  id = 0;
}

export class M_AA_DOUBLE_7_STAGE_DRAW extends BaseMsg {
  static readonly MSG = 57101;
  succ = 0;
  id = 0;
}

export class C_AA_DOUBLE_7_SHOP_BUY extends SteadyCmd {
  static readonly CMD = 57102;
  id = 0;
}

export class M_AA_DOUBLE_7_SHOP_BUY extends EventPurchaseMsg {
  static readonly MSG = 57102;
}

/** Fills the board: at the start of a cycle, or anew for gold. The board's state follows in a message of its own. */
export class C_AA_DOUBLE_7_REFRESH extends BaseCmd {
  static readonly CMD = 57103;
}

export class M_AA_DOUBLE_7_REFRESH extends BaseMsg {
  static readonly MSG = 57103;
  succ = 0;
}

/** Carries the ids of the awards that the player has chosen. */
export class C_AA_DOUBLE_7_SELECT extends BaseCmd {
  static readonly CMD = 57104;
  danSelect: number[] = [];
  duoSelect: number[] = [];
}

export class M_AA_DOUBLE_7_SELECT extends BaseMsg {
  static readonly MSG = 57104;
  succ = 0;
}
