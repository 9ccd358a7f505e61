import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { Att64MsgVo, AttMsgVo } from '#hero/att/messages';

/** Sends the game server the data that the login service has given to the client. */
export class C_ACCOUNT_LOGIN extends BaseCmd {
  static readonly CMD = 36001;
  time = 0;
  id = new Int64();
  accName = '';
  site = '';
  ticket = '';
  adult = new Int8();
}

/** Logs in a visitor without an account. */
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
  /** 2 for iOS, 1 for all others. */
  devId = new Int8();
  payDevId = '';
}

export class C_MERGE_SERVER_LIST extends SteadyCmd {
  static readonly CMD = 36005;
}

/** Buys marching orders. */
export class C_EXCHANGE_MANUAL extends BaseCmd {
  static readonly CMD = 36006;
  /** The number of purchases. */
  count = new Int16();
}

/** Chooses one of the tutorial's beauties. */
export class C_CHOOSE_BEAUTY extends BaseCmd {
  static readonly CMD = 36007;
  heroId = new Int16();
}

export class C_PRODUTION_RATE extends SteadyCmd {
  static readonly CMD = 36008;
}

export class M_ACCOUNT_LOGIN extends BaseMsg {
  static readonly MSG = 36001;
  /** 0 if the account is accepted. */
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

/** The server sends this after the player's data. The game can start then. */
export class M_PLAYER_END_DATA extends BaseMsg {
  static readonly MSG = 36003;
}

/** Changed numbers of the player. Their codes are in `src/player/role/playerAtts.ts`. */
export class M_PLAYER_UPDATE_ATTR extends BaseMsg {
  static readonly MSG = 36004;
  atts = [new AttMsgVo()];
}

/**
 * Changed numbers with 64 bits: `GOLD_COIN`, `COPPER_COIN`, `FORAGE`, `WOOD`, `IRONORE` and `CURRENT_EXP` of `AttType`.
 */
export class M_PLAYER_UPDATE_ATTR64 extends BaseMsg {
  static readonly MSG = 36005;
  atts = [new Att64MsgVo()];
}

class AttStrMsgVo extends BaseMsg {
  /** `NAME`, `UNION_ID` or `UNION_NAME` of `AttType`. */
  type = new Int16();
  value = '';
}

/** Changed texts of the player. */
export class M_PLAYER_UPDATE_STR_ATTR extends BaseMsg {
  static readonly MSG = 36006;
  atts = [new AttStrMsgVo()];
}

export class PowerBuyMsgVo extends BaseMsg {
  curPower = 0;
  price = 0;
  /** One of `MoneyType`. */
  moneyType = new Int8();
  /** How many marching orders one purchase gives. */
  count = 0;
  leftBuyNum = new Int16();
  totalBuyNum = new Int16();
  /** New marching orders are only added over time while the player has fewer than this. */
  maxPower = 0;
  /** When the last marching order was added over time. */
  lastReplyTime = 0;
  gainType = new Int8();
}

/** The player's marching orders, and the price of more. */
export class M_MANUAL_INFO extends BaseMsg {
  static readonly MSG = 36007;
  buyVo = new PowerBuyMsgVo();
}

/** How much of each resource the city produces per period. */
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
