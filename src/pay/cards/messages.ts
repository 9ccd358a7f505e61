import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export const CardsParam = { LIFETIME_GOLD: 871, DIY_LEVEL: 1316 } as const;

export class M_PERMANENT_CARD_CFG extends BaseMsg {
  static readonly MSG = 54000;
  /** The `innerId` of the good that buys the card. */
  itemId = '';
  awardList = [new PropBaseMsgVo()];
}

export class M_PERMANENT_CARD_INFO extends BaseMsg {
  static readonly MSG = 54001;
  /** 1 if the player has the card. */
  state = new Int8();
  /** 1 once today's awards have been claimed. */
  isGot = new Int8();
}

export class C_PERMANENT_CARD_DRAW extends SteadyCmd {
  static readonly CMD = 54001;
}

export class M_WEEKLY_CARD_INFO extends BaseMsg {
  static readonly MSG = 54010;
  /** When the card ends; 0 if the player has never bought one. */
  effectTime = 0;
  awardList = [new PropBaseMsgVo()];
}

export class DiyWeekCardAwardMsgVo extends BaseMsg {
  id = 0;
  award = new PropBaseMsgVo();
}

export class DiyWeekCardCfg extends BaseMsg {
  /** The tier of the card, from 1. */
  index = new Int8();
  /** The `innerId` of the good that buys the card. */
  innerItemId = '';
  awardList1 = [new DiyWeekCardAwardMsgVo()];
  awardList2 = [new DiyWeekCardAwardMsgVo()];
  awardList3 = [new DiyWeekCardAwardMsgVo()];
  /** How many awards the player chooses from `awardList1`. */
  choice1 = new Int8();
  choice2 = new Int8();
  choice3 = new Int8();
}

export class M_DIY_WEEK_CARD_CONFIG extends BaseMsg {
  static readonly MSG = 54020;
  cfgList = [new DiyWeekCardCfg()];
}

export class M_DIY_WEEK_CARD_INFO extends BaseMsg {
  static readonly MSG = 23251;
  endTime = 0;
  /** The tier of the player's card; 0 if he has none. */
  index = new Int8();
  /** 1 once today's awards have been claimed. */
  isDraw = new Int8();
  /** What the player has chosen from `awardList1`. */
  gridList1 = [new DiyWeekCardAwardMsgVo()];
  gridList2 = [new DiyWeekCardAwardMsgVo()];
  gridList3 = [new DiyWeekCardAwardMsgVo()];
}

export class C_DIY_WEEK_CARD_SELECT extends SteadyCmd {
  static readonly CMD = 54021;
  /** The ids that the player has chosen from `awardList1`. */
  list1: number[] = [];
  list2: number[] = [];
  list3: number[] = [];
}

export class M_DIY_WEEK_CARD_SELECT extends BaseMsg {
  static readonly MSG = 54021;
  /** 0 for success, else the id of the text that says why not. */
  succ = 0;
}

export class C_DIY_WEEK_CARD_DRAW extends SteadyCmd {
  static readonly CMD = 54022;
}

export class M_DIY_WEEK_CARD_DRAW extends BaseMsg {
  static readonly MSG = 54022;
  /** 0 for success, else the id of the text that says why not. */
  succ = 0;
}
