import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { ComPropNumMsgVo } from '#items/prop/messages';

/** The kinds of lines on the board. The diagonals are named after the lower corner in which they end. */
export const LineType = { ROW: 1, COLUMN: 2, TO_LEFT: 3, TO_RIGHT: 4 } as const;
/** Whether a line stage has one fixed award, or lets the player choose. */
export const StageType = { FIXED: 0, CHOICE: 1 } as const;

export class NationalDayGridCfg extends BaseMsg {
  id = 0;
  /** Both count from 1. */
  col = 0;
  row = 0;
  /** The number on the lantern. */
  num = 0;
}

export class NationalDayLineAwardCfg extends BaseMsg {
  id = 0;
  /** One of `LineType`. */
  type = 0;
  /** The number of the row or column. */
  val = 0;
  awardList = [new ComPropNumMsgVo()];
}

export class NationalDayStageCfg extends BaseMsg {
  id = 0;
  /** How many draws the stage takes. */
  num = 0;
  awardList = [new ComPropNumMsgVo()];
}

export class NationalDayLineStageCfg extends BaseMsg {
  id = 0;
  /** How many finished lines the stage takes. */
  num = 0;
  /** One of `StageType`. */
  type = 0;
  awardList = [new ComPropNumMsgVo()];
}

export class NationalDayLineStageMsgVo extends BaseMsg {
  id = 0;
  /** Which of the awards the player has taken, from 1. */
  awardId = new Int8();
}

export class M_AA_NATIONAL_DAY_CFG extends BaseMsg {
  static readonly MSG = 24620;
  gridList = [new NationalDayGridCfg()];
  lineAwardList = [new NationalDayLineAwardCfg()];
  stageList = [new NationalDayStageCfg()];
  lineStageList = [new NationalDayLineStageCfg()];
  costTid = 0;
  /** The items that one draw costs. */
  costNum = 0;
}

export class M_AA_NATIONAL_DAY_INFO extends BaseMsg {
  static readonly MSG = 24621;
  /** The ids of the lit lanterns. */
  gridList = [0];
  /** The ids of the stages that have been claimed. */
  drawList = [0];
  /** The line stages that have been claimed. */
  lineDrawList = [new NationalDayLineStageMsgVo()];
  freeNum = 0;
  allLotteryNum = 0;
  lineNum = 0;
  finishLineList = [0];
  /** The ids of the lines whose reward has been claimed. */
  drawLineList = [0];
}

export class C_AA_NATIONAL_DAY_LOTTERY extends BaseCmd {
  static readonly CMD = 57050;
  /** One of `DrawKind`. */
  type = new Int8();
}

export class M_AA_NATIONAL_DAY_LOTTERY extends BaseMsg {
  static readonly MSG = 24623;
  type = new Int8();
  /** 0 for success, else the id of the text that says why not. */
  succ = 0;
  /** The ids of the lanterns that the draw has lit. */
  gridInfoList = [0];
  awardList = [new ComPropNumMsgVo()];
  freeNum = 0;
  allLotteryNum = 0;
  lineNum = 0;
  /** The ids of all finished lines. */
  finishLineList = [0];
}

export class C_AA_NATIONAL_DAY_STAGE_DRAW extends SteadyCmd {
  static readonly CMD = 57051;
  id = 0;
}

export class M_AA_NATIONAL_DAY_STAGE_DRAW extends BaseMsg {
  static readonly MSG = 57051;
  succ = 0;
  id = 0;
}

export class C_AA_NATIONAL_DAY_LINE_DRAW extends SteadyCmd {
  static readonly CMD = 57052;
  id = 0;
}

export class M_AA_NATION_DAY_LINE_DRAW extends BaseMsg {
  static readonly MSG = 57052;
  succ = 0;
  id = 0;
}

export class C_AA_NATIONAL_DAY_LINE_STAGE_DRAW extends SteadyCmd {
  static readonly CMD = 57053;
  id = 0;
  /** Which of the awards the player chooses, from 1. */
  awardId = new Int8();
}

export class M_AA_NATIONAL_DAY_LINE_STAGE_DRAW extends BaseMsg {
  static readonly MSG = 57053;
  succ = 0;
  id = 0;
  awardId = new Int8();
  lineDrawList = [new NationalDayLineStageMsgVo()];
}
