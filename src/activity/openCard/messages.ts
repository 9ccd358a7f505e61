import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { PropBaseCmdVo, PropBaseMsgVo } from '#items/prop/messages';

/** How many cards a command turns. */
export const FlipKind = { ONE: 1, TEN: 2 } as const;

export class HappyLotteryStageMsgVo extends BaseMsg {
  score = 0;
  /** Several are there to choose from. */
  awardList = [new PropBaseMsgVo()];
}

export class HappyLotterySessionMsgVo extends BaseMsg {
  sessionId = new Int8();
  /** The positions of its cards, in the order in which they lie. */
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
  /** By their thresholds. */
  stageHadList = [0];
  freeTime = new Int8();
}

/** Cards have been turned; the player's state has come before. */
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
  /** The card to turn; 0 leaves the choice to the server. */
  pos = new Int16();
}

export class C_HAPPY_LOTTERY_DRAW extends BaseCmd {
  static readonly CMD = 56523;
  score = 0;
  award = new PropBaseCmdVo();
}

export class C_HAPPY_LOTTERY_NEXT extends BaseCmd {
  static readonly CMD = 56524;
}
