import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseCmdVo, PropBaseMsgVo } from '#items/prop/messages';

/** How many cards a request turns. */
export const FlipKind = { ONE: 1, TEN: 2 } as const;

export class HappyLotteryStageMsgVo extends BaseMsg {
  score = 0;
  /** The stage's award; if there are several, the player chooses one. */
  awardList = [new PropBaseMsgVo()];
}

export class HappyLotterySessionMsgVo extends BaseMsg {
  sessionId = new Int8();
  /** The positions of the session's cards, in the order in which they are laid out. */
  cardList = [new Int16()];
  stageList = [new HappyLotteryStageMsgVo()];
}

export class M_HAPPY_LOTTERY_CFG extends BaseMsg {
  static readonly MSG = 56520;
  sessionList = [new HappyLotterySessionMsgVo()];
}

export class M_HAPPY_LOTTERY_INFO extends BaseMsg {
  static readonly MSG = 56521;
  beginTime = 0;
  endTime = 0;
}

export class M_HAPPY_LOTTERY_MY_INFO extends BaseMsg {
  static readonly MSG = 24372;
  sessionId = new Int8();
  score = 0;
  posList = [new Int16()];
  /** The stages that have been claimed, named by their scores. */
  stageHadList = [0];
  /** How many cards can still be turned free of charge. */
  freeTime = new Int8();
}

/** The awards of the turned cards. The player's new state has arrived before this message. */
export class M_HAPPY_LOTTERY_LOTTERY extends BaseMsg {
  static readonly MSG = 56522;
  awardList = [new PropBaseMsgVo()];
}

export class M_HAPPY_LOTTERY_DRAW extends BaseMsg {
  static readonly MSG = 56523;
  score = 0;
  award = new PropBaseMsgVo();
}

export class M_HAPPY_LOTTERY_NEXT extends BaseMsg {
  static readonly MSG = 56524;
  sessionId = new Int8();
}

export class C_HAPPY_LOTTERY_LOTTERY extends BaseCmd {
  static readonly CMD = 56522;
  /** One of `FlipKind`. */
  type = new Int8();
  /** The position of the card to turn; 0 lets the server choose. */
  pos = new Int16();
}

export class C_HAPPY_LOTTERY_DRAW extends SteadyCmd {
  static readonly CMD = 56523;
  score = 0;
  award = new PropBaseCmdVo();
}

export class C_HAPPY_LOTTERY_NEXT extends BaseCmd {
  static readonly CMD = 56524;
}
