import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/** The states of a ticket's slot. */
export const TicketState = { EMPTY: 0, SEALED: 1, OPEN: 2 } as const;
/** The states of the award for taking part. */
export const JoinAward = { NONE: 0, READY: 1, TAKEN: 2 } as const;

export class DivineTicketMsgVo extends BaseMsg {
  /** The slot in which the ticket lies, from 1. */
  index = new Int8();
  /** One of `TicketState`. */
  state = new Int8();
  /** The number on the ticket. */
  num = 0;
}

export class M_DIVINE_INFO extends BaseMsg {
  static readonly MSG = 23200;
  /** How many divinations are left. */
  remainNum = new Int8();
  lotteryEndTime = 0;
  /** When the winning number is drawn. */
  openTime = 0;
  /** 0 until the number has been drawn. */
  winningNum = 0;
  divineTickets = [new DivineTicketMsgVo()];
  /** One of `JoinAward`. */
  state = new Int8();
}

/** The items of one divination; its ticket comes in a message of its own. */
export class M_DIVINE_LOTTERY extends BaseMsg {
  static readonly MSG = 56500;
  awardList = [new PropBaseMsgVo()];
  remainNum = new Int8();
}

export class M_DIVINE_OPEN extends BaseMsg {
  static readonly MSG = 56501;
  winningNum = 0;
  /** The award for taking part. 0: none, 1: can be claimed, 2: claimed. */
  state = new Int8();
}

export class M_DIVINE_TICKET_UPDATE extends BaseMsg {
  static readonly MSG = 56502;
  divineTicket = new DivineTicketMsgVo();
}

export class M_DIVINE_TAKE_JOIN_AWARD extends BaseMsg {
  static readonly MSG = 56503;
  awardList = [new PropBaseMsgVo()];
  /** The award for taking part. 0: none, 1: can be claimed, 2: claimed. */
  state = new Int8();
}

export class M_DIVINE_GIFT_BUY extends BaseMsg {
  static readonly MSG = 56504;
  /** How often the player has bought the gift. */
  buyNum = new Int8();
}

export class M_DIVINE_GIFT_INFO extends BaseMsg {
  static readonly MSG = 56505;
  awardList = [new PropBaseMsgVo()];
  /** How often the player has bought the gift. */
  buyTime = new Int8();
  limitNum = new Int8();
}

export class DivineWinnerMsgVo extends BaseMsg {
  playerName = '';
  serverId = 0;
  time = 0;
}

export class M_DIVINE_WINNERS extends BaseMsg {
  static readonly MSG = 56506;
  winnerList = [new DivineWinnerMsgVo()];
}

export class C_DIVINE_LOTTERY extends BaseCmd {
  static readonly CMD = 56500;
}

export class C_DIVINE_TAKE_JOIN_AWARD extends SteadyCmd {
  static readonly CMD = 56503;
}

export class C_DIVINE_WINNERS extends SteadyCmd {
  static readonly CMD = 56506;
}
