import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { Att64MsgVo, AttMsgVo } from '#hero/att/messages';

/** Shows the game server what the login service has given out. */
export class C_ACCOUNT_LOGIN extends BaseCmd {
  static readonly CMD = 36001;
  time = 0;
  id = new Int64();
  accName = '';
  site = '';
  ticket = '';
  adult = new Int8();
}

/** Logs a visitor in, who has no account. */
export class C_ACCOUNT_SELECT_VISITOR_PLAYER extends BaseCmd {
  static readonly CMD = 36002;
}

export class C_ACCOUNT_PLAYER_LIST extends BaseCmd {
  static readonly CMD = 36003;
}

/** Enters the game with one of the account's roles. */
export class C_ACCOUNT_SELECT_PLAYER extends BaseCmd {
  static readonly CMD = 36004;
  id = new Int64();
  /** 2 is iOS, 1 any other. */
  devId = new Int8();
  payDevId = '';
}

export class C_MERGE_SERVER_LIST extends BaseCmd {
  static readonly CMD = 36005;
}

/** Buys marching orders. */
export class C_EXCHANGE_MANUAL extends BaseCmd {
  static readonly CMD = 36006;
  /** How many purchases. */
  count = new Int16();
}

/** Takes one of the tutorial's beauties. */
export class C_CHOOSE_BEAUTY extends BaseCmd {
  static readonly CMD = 36007;
  heroId = new Int16();
}

export class C_PRODUTION_RATE extends BaseCmd {
  static readonly CMD = 36008;
}

export class M_ACCOUNT_LOGIN extends BaseMsg {
  static readonly MSG = 36001;
  /** 0 accepts the account. */
  result = new Int8();
}

class AccountPlayerMsgVo extends BaseMsg {
  id = new Int64();
}

/** The account's roles on this server. */
export class M_ACCOUNT_PLAYER_LIST extends BaseMsg {
  static readonly MSG = 36002;
  list = [new AccountPlayerMsgVo()];
}

/** Follows the player's data; the game may start. */
export class M_PLAYER_END_DATA extends BaseMsg {
  static readonly MSG = 36003;
}

/** Values of the player that have changed, by the codes of `PLAYER_ATTS`. */
export class M_PLAYER_UPDATE_ATTR extends BaseMsg {
  static readonly MSG = 36004;
  atts = [new AttMsgVo()];
}

/** The same for the large amounts. */
export class M_PLAYER_UPDATE_ATTR64 extends BaseMsg {
  static readonly MSG = 36005;
  atts = [new Att64MsgVo()];
}

class AttStrMsgVo extends BaseMsg {
  type = new Int16();
  value = '';
}

/** The same for texts. */
export class M_PLAYER_UPDATE_STR_ATTR extends BaseMsg {
  static readonly MSG = 36006;
  atts = [new AttStrMsgVo()];
}

export class PowerBuyMsgVo extends BaseMsg {
  curPower = 0;
  price = 0;
  moneyType = new Int8();
  count = 0;
  leftBuyNum = new Int16();
  totalBuyNum = new Int16();
  maxPower = 0;
  lastReplyTime = 0;
  gainType = new Int8();
}

/** The marching orders, and what more of them cost. */
export class M_MANUAL_INFO extends BaseMsg {
  static readonly MSG = 36007;
  buyVo = new PowerBuyMsgVo();
}

/** What the city produces in a period. */
export class M_PRODUTION_RATE extends BaseMsg {
  static readonly MSG = 36008;
  heroExpRate = 0;
  woodRate = 0;
  stoneRate = 0;
  foodRate = 0;
  copperRate = 0;
}

export class M_CHOOSE_BEAUTY extends BaseMsg {
  static readonly MSG = 36009;
  heroId = new Int16();
}

/** The servers that were merged with this one. */
export class M_MERGE_SERVER_LIST extends BaseMsg {
  static readonly MSG = 36010;
  serverList = [0];
}
