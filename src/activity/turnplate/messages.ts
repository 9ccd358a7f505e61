import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { ComPropNumMsgVo } from '#items/prop/messages';

export class HappyTurnplateAwardCfg extends BaseMsg {
  /** The prize's place on the wheel, from 1, clockwise from the top. */
  id = 0;
  tid = 0;
  num = 0;
}

export class HappyTurnplateStageCfg extends BaseMsg {
  id = 0;
  /** How many turns open the box. */
  num = 0;
  awardList = [new ComPropNumMsgVo()];
}

class HappyTurnplateLogMsgVo extends BaseMsg {
  name = '';
  tid = 0;
  num = 0;
}

export class M_AA_HAPPY_TURNPLATE_CFG extends BaseMsg {
  static readonly MSG = 24730;
  awardList = [new HappyTurnplateAwardCfg()];
  /** Sorted by turns, the most first. */
  stageList = [new HappyTurnplateStageCfg()];
  /** How much gold has to be paid for one point. */
  goldToScore = 0;
  /** How many points one turn costs, and ten. */
  lottery1 = 0;
  lottery10 = 0;
  /** How many turns a day are allowed; 0 for no limit. */
  maxLotteryNum = 0;
}

export class M_AA_HAPPY_TURNPLATE_INFO extends BaseMsg {
  static readonly MSG = 24731;
  /** The ids of the boxes that have been opened. */
  stageList = [0];
  /** How many free turns are left. */
  freeLotteryNum = 0;
  totalLotteryNum = 0;
  todayLotteryNum = 0;
  score = 0;
}

export class C_AA_HAPPY_TURNPLATE_LOTTERY extends BaseCmd {
  static readonly CMD = 56300;
  /** 1 for one turn, 2 for ten. */
  type = new Int8();
}

export class M_AA_HAPPY_TURNPLATE_LOTTERY extends BaseMsg {
  static readonly MSG = 24733;
  type = new Int8();
  /** 0 for success, else the id of the text that says why not. */
  succ = 0;
  awardList = [new ComPropNumMsgVo()];
  freeLotteryNum = 0;
  totalLotteryNum = 0;
  todayLotteryNum = 0;
  score = 0;
}

export class C_AA_HAPPY_TURNPLATE_HISTORY extends SteadyCmd {
  static readonly CMD = 56301;
  /** 1 for the player's own wins, 2 for those of the whole server. */
  type = new Int8();
}

export class M_AA_HAPPY_TURNPLATE_HISTORY extends BaseMsg {
  static readonly MSG = 56301;
  /** 1 for the player's own wins, 2 for those of the whole server. */
  type = new Int8();
  list = [new HappyTurnplateLogMsgVo()];
}

export class C_AA_HAPPY_TURNPLATE_STAGE_DRAW extends SteadyCmd {
  static readonly CMD = 56302;
  id = 0;
}

export class M_AA_HAPPY_TURNPLATE_STAGE_DRAW extends BaseMsg {
  static readonly MSG = 56302;
  /** 0 for success, else the id of the text that says why not. */
  succ = 0;
  id = 0;
}
