import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { ComPropNumMsgVo, PropBaseCmdVo } from '#items/prop/messages';

/** The last stage, whose awards are fixed. */
export const LAST_STAGE = 5;

export class NewYearWishStageCfg extends BaseMsg {
  id = new Int16();
  /** How many knots the stage takes. */
  score = 0;
  desc = '';
  /** Empty if the player chooses an award from `selectAwardList`. */
  awardList = [new ComPropNumMsgVo()];
  selectAwardList = [new ComPropNumMsgVo()];
}

export class M_AA_NEWYEAR_WISH_CFG extends BaseMsg {
  static readonly MSG = 57410;
  /** The good that is sold for money once all stages have been claimed. */
  innerItemId = 0;
  /** Sorted from the last stage to the first. */
  stageList = [new NewYearWishStageCfg()];
}

export class NewYearWishStageMsgVo extends BaseMsg {
  id = new Int16();
  /** 1 if the award has been claimed. */
  state = new Int8();
  /** The award that the player has chosen. */
  awardList = [new ComPropNumMsgVo()];
}

export class M_AA_NEWYEAR_WISH_INFO extends BaseMsg {
  static readonly MSG = 57411;
  isBuy = new Int8();
  /** 1 if the wish has been made. Then no award can be changed. */
  isFinish = new Int8();
  /** Sorted from the first stage to the last. */
  stageList = [new NewYearWishStageMsgVo()];
}

export class C_AA_NEWYEAR_WISH_AWARD_SELECT extends SteadyCmd {
  static readonly CMD = 57412;
  id = new Int16();
  award = new PropBaseCmdVo();
}

export class M_AA_NEWYEAR_WISH_AWARD_SELECT extends BaseMsg {
  static readonly MSG = 57412;
  /** 0 for success. The same goes for `succ` in the answers below. */
  succ = 0;
  id = new Int16();
  award = new ComPropNumMsgVo();
}

export class C_AA_NEWYEAR_WISH_AWARD_SELECT_FINISH extends BaseCmd {
  static readonly CMD = 57413;
}

export class M_AA_NEWYEAR_WISH_AWARD_SELECT_FINISH extends BaseMsg {
  static readonly MSG = 57413;
  succ = 0;
}

export class C_AA_NEWYEAR_WISH_STAGE_DRAW extends SteadyCmd {
  static readonly CMD = 57414;
  id = new Int16();
}

export class M_AA_NEWYEAR_WISH_STAGE_DRAW extends BaseMsg {
  static readonly MSG = 57414;
  succ = 0;
  id = new Int16();
}

/** The contents of the good that is sold at the end. */
export class M_AA_NEWYEAR_WISH_AWARD_FIVE extends BaseMsg {
  static readonly MSG = 57415;
  awardList = [new ComPropNumMsgVo()];
}
