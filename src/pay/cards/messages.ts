import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export const CardsParam = { LIFETIME_GOLD: 871, DIY_LEVEL: 1316 } as const;

export class M_PERMANENT_CARD_CFG extends BaseMsg {
  static readonly MSG = 54000;
  itemId = '';
  awardList = [new PropBaseMsgVo()];
}

export class M_PERMANENT_CARD_INFO extends BaseMsg {
  static readonly MSG = 54001;
  state = new Int8();
  isGot = new Int8();
}

export class C_PERMANENT_CARD_DRAW extends SteadyCmd {
  static readonly CMD = 54001;
}

export class M_WEEKLY_CARD_INFO extends BaseMsg {
  static readonly MSG = 54010;
  effectTime = 0;
  awardList = [new PropBaseMsgVo()];
}

export class DiyWeekCardAwardMsgVo extends BaseMsg {
  id = 0;
  award = new PropBaseMsgVo();
}

export class DiyWeekCardCfg extends BaseMsg {
  index = new Int8();
  innerItemId = '';
  awardList1 = [new DiyWeekCardAwardMsgVo()];
  awardList2 = [new DiyWeekCardAwardMsgVo()];
  awardList3 = [new DiyWeekCardAwardMsgVo()];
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
  index = new Int8();
  isDraw = new Int8();
  gridList1 = [new DiyWeekCardAwardMsgVo()];
  gridList2 = [new DiyWeekCardAwardMsgVo()];
  gridList3 = [new DiyWeekCardAwardMsgVo()];
}

export class C_DIY_WEEK_CARD_SELECT extends SteadyCmd {
  static readonly CMD = 54021;
  list1: number[] = [];
  list2: number[] = [];
  list3: number[] = [];
}

export class M_DIY_WEEK_CARD_SELECT extends BaseMsg {
  static readonly MSG = 54021;
  succ = 0;
}

export class C_DIY_WEEK_CARD_DRAW extends SteadyCmd {
  static readonly CMD = 54022;
}

export class M_DIY_WEEK_CARD_DRAW extends BaseMsg {
  static readonly MSG = 54022;
  succ = 0;
}
