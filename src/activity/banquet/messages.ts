import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Kv32_32MsgVo } from '#core/wire/messages';
import { ComPropNumMsgVo } from '#items/prop/messages';

/** The item that a card costs. */
export const INVITATION = 110513;

export class NewYearBanquetAwardCfg extends BaseMsg {
  id = 0;
  floor = 0;
  tid = 0;
  num = 0;
}

export class M_AA_NEWYEAR_LOTTERY_CFG extends BaseMsg {
  static readonly MSG = 57150;
  /** The number of cards on a floor. */
  maxGridNum = 0;
  /** How many invitations a card costs. */
  itemNum = 0;
  /** The awards to choose from, on all floors. */
  awardList = [new NewYearBanquetAwardCfg()];
}

export class M_AA_NEWYEAR_LOTTERY_INFO extends BaseMsg {
  static readonly MSG = 24451;
  floor = new Int8();
  /** The positions of the turned cards, from 1. */
  posList = [new Int16()];
  freeNum = new Int8();
  /** For each floor the chosen award that has been found there. Finding it opens the next floor. */
  selectList = [new Kv32_32MsgVo()];
  /** The award chosen for this floor; 0 for none. */
  id = 0;
}

export class C_AA_NEWYEAR_LOTTERY_DO extends BaseCmd {
  static readonly CMD = 57151;
  pos = new Int16();
}

/** What a card has won. The state message that follows shows the card turned. */
export class M_AA_NEWYEAR_LOTTERY_DO extends BaseMsg {
  static readonly MSG = 57151;
  /** 0 for success, else the id of the text that says why not. */
  succ = 0;
  awardList = [new ComPropNumMsgVo()];
}

export class C_AA_NEWYEAR_LOTTERY_SELECT extends BaseCmd {
  static readonly CMD = 57152;
  id = 0;
}

export class M_AA_NEWYEAR_LOTTERY_SELECT extends BaseMsg {
  static readonly MSG = 57152;
}

export class C_AA_NEWYEAR_LOTTERY_NEXT extends BaseCmd {
  static readonly CMD = 57153;
}

export class M_AA_NEWYEAR_LOTTERY_NEXT extends BaseMsg {
  static readonly MSG = 57153;
}
