import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { ComPropNumMsgVo } from '#items/prop/messages';

/** What a line of the board is. Diagonals are told apart by the lower corner in which they end. */
export const LineType = { ROW: 1, COLUMN: 2, TO_LEFT: 3, TO_RIGHT: 4 } as const;
/** A line stage gives its one award, or the one that the player chooses. */
export const StageType = { FIXED: 0, CHOICE: 1 } as const;

export class NationalDayGridCfg extends BaseMsg {
  id = 0;
  /** From 1. */
  col = 0;
  row = 0;
  /** What is written on it. */
  num = 0;
}

export class NationalDayLineAwardCfg extends BaseMsg {
  id = 0;
  /** One of `LineType`. */
  type = 0;
  /** Which row or column it is. */
  val = 0;
  awardList = [new ComPropNumMsgVo()];
}

export class NationalDayStageCfg extends BaseMsg {
  id = 0;
  /** The draws that it takes. */
  num = 0;
  awardList = [new ComPropNumMsgVo()];
}

export class NationalDayLineStageCfg extends BaseMsg {
  id = 0;
  /** The finished lines that it takes. */
  num = 0;
  /** One of `StageType`. */
  type = 0;
  awardList = [new ComPropNumMsgVo()];
}

export class NationalDayLineStageMsgVo extends BaseMsg {
  id = 0;
  /** The place of what was taken, from 1. */
  awardId = new Int8();
}

export class M_AA_NATIONAL_DAY_CFG extends BaseMsg {
  static readonly MSG = 24620;
  gridList = [new NationalDayGridCfg()];
  lineAwardList = [new NationalDayLineAwardCfg()];
  stageList = [new NationalDayStageCfg()];
  lineStageList = [new NationalDayLineStageCfg()];
  costTid = 0;
  /** For one draw. */
  costNum = 0;
}

export class M_AA_NATIONAL_DAY_INFO extends BaseMsg {
  static readonly MSG = 24621;
  /** The cells that are lit. */
  gridList = [0];
  /** The stages that have been claimed. */
  drawList = [0];
  /** The line stages that have been claimed. */
  lineDrawList = [new NationalDayLineStageMsgVo()];
  freeNum = 0;
  allLotteryNum = 0;
  lineNum = 0;
  finishLineList = [0];
  /** The lines whose reward has been claimed. */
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
  /** 0, or the text that says why not. */
  succ = 0;
  /** The cells that it has lit. */
  gridInfoList = [0];
  awardList = [new ComPropNumMsgVo()];
  freeNum = 0;
  allLotteryNum = 0;
  lineNum = 0;
  /** All finished lines. */
  finishLineList = [0];
}

export class C_AA_NATIONAL_DAY_STAGE_DRAW extends BaseCmd {
  static readonly CMD = 57051;
  id = 0;
}

export class M_AA_NATIONAL_DAY_STAGE_DRAW extends BaseMsg {
  static readonly MSG = 57051;
  succ = 0;
  id = 0;
}

export class C_AA_NATIONAL_DAY_LINE_DRAW extends BaseCmd {
  static readonly CMD = 57052;
  id = 0;
}

export class M_AA_NATION_DAY_LINE_DRAW extends BaseMsg {
  static readonly MSG = 57052;
  succ = 0;
  id = 0;
}

export class C_AA_NATIONAL_DAY_LINE_STAGE_DRAW extends BaseCmd {
  static readonly CMD = 57053;
  id = 0;
  /** The place of what is wanted, from 1. */
  awardId = new Int8();
}

export class M_AA_NATIONAL_DAY_LINE_STAGE_DRAW extends BaseMsg {
  static readonly MSG = 57053;
  succ = 0;
  id = 0;
  awardId = new Int8();
  lineDrawList = [new NationalDayLineStageMsgVo()];
}
