import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { ComPropNumMsgVo, PropBaseCmdVo } from '#items/prop/messages';

/** The stage whose award nobody picks. */
export const LAST_STAGE = 5;

export class NewYearWishStageCfg extends BaseMsg {
  id = new Int16();
  /** The knots that it takes. */
  score = 0;
  desc = '';
  /** Empty where the player picks the award. */
  awardList = [new ComPropNumMsgVo()];
  selectAwardList = [new ComPropNumMsgVo()];
}

export class M_AA_NEWYEAR_WISH_CFG extends BaseMsg {
  static readonly MSG = 57410;
  /** The good that is sold once all is claimed. */
  innerItemId = 0;
  /** From the last stage to the first. */
  stageList = [new NewYearWishStageCfg()];
}

export class NewYearWishStageMsgVo extends BaseMsg {
  id = new Int16();
  /** 1 once its award has been claimed. */
  state = new Int8();
  /** What the player has picked. */
  awardList = [new ComPropNumMsgVo()];
}

export class M_AA_NEWYEAR_WISH_INFO extends BaseMsg {
  static readonly MSG = 57411;
  isBuy = new Int8();
  /** Whether the wish has been made, after which no award can be changed. */
  isFinish = new Int8();
  /** From the first stage to the last. */
  stageList = [new NewYearWishStageMsgVo()];
}

export class C_AA_NEWYEAR_WISH_AWARD_SELECT extends BaseCmd {
  static readonly CMD = 57412;
  id = new Int16();
  award = new PropBaseCmdVo();
}

export class M_AA_NEWYEAR_WISH_AWARD_SELECT extends BaseMsg {
  static readonly MSG = 57412;
  /** 0 for success, as in the answers below. */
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

export class C_AA_NEWYEAR_WISH_STAGE_DRAW extends BaseCmd {
  static readonly CMD = 57414;
  id = new Int16();
}

export class M_AA_NEWYEAR_WISH_STAGE_DRAW extends BaseMsg {
  static readonly MSG = 57414;
  succ = 0;
  id = new Int16();
}

/** What was in the good that is sold at the end. */
export class M_AA_NEWYEAR_WISH_AWARD_FIVE extends BaseMsg {
  static readonly MSG = 57415;
  awardList = [new ComPropNumMsgVo()];
}
