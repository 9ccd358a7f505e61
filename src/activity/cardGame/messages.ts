import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropRewardMsgVo } from '#items/prop/messages';

export class CardGameTaskCfg extends BaseMsg {
  taskId = new Int16();
  type = new Int8();
  condition = 0;
  needCount = 0;
  /** The text is markup. */
  desc = '';
  /** One of `HandlerType`, or 0. */
  jump = new Int16();
  /** The parameter of the jump; 0 for none. */
  subPage = new Int16();
  guide = new Int16();
  awardList = [new PropRewardMsgVo()];
}

export class CardGameStageCfg extends BaseMsg {
  id = new Int16();
  /** How many hands the stage takes. */
  needNum = 0;
  awardList = [new PropRewardMsgVo()];
}

/** A level that a hand can have, with example cards: their values and types, separated by commas. */
export class CardGameLvlNameCfg extends BaseMsg {
  lvl = new Int8();
  name = '';
  desc = '';
  desc1 = '';
  desc2 = '';
}

export class CardGameLvlAwardCfg extends BaseMsg {
  lvl = new Int8();
  award = new PropRewardMsgVo();
  /** In percent. */
  showWeight = 0;
}

export class M_AA_CARDGAME_CFG extends BaseMsg {
  static readonly MSG = 24650;
  taskList = [new CardGameTaskCfg()];
  /** Sorted by stage, the lowest first. */
  stageList = [new CardGameStageCfg()];
  lvlNameList = [new CardGameLvlNameCfg()];
  awardCfgList = [new CardGameLvlAwardCfg()];
  startCostTid = 0;
  startCostNum = 0;
  addCostTid = 0;
  addCostNum = 0;
  freeNum = new Int8();
}

export class CardGameTaskMsgVo extends BaseMsg {
  id = new Int16();
  num = 0;
  /** A `ClaimState`. */
  status = new Int8();
}

export class CardGameStageMsgVo extends BaseMsg {
  id = new Int16();
  /** A `ClaimState`. */
  status = new Int8();
}

/** A card: its suit (`type`), and its value from 2 to 14, which is the ace. */
export class ComAttr8MsgVo extends BaseMsg {
  /** The suit, from 1 to 4. */
  type = new Int8();
  value = new Int8();
}

export class M_AA_CARDGAME_INFO extends BaseMsg {
  static readonly MSG = 24651;
  taskList = [new CardGameTaskMsgVo()];
  stageList = [new CardGameStageMsgVo()];
  cardList = [new ComAttr8MsgVo()];
  /** How many free hands are left. */
  freeNum = new Int8();
  /** How many hands have been dealt since the event began. */
  accStartNum = 0;
  /** The `lvl` that the hand has reached. */
  cardLevel = new Int8();
}

export class C_AA_CARDGAME_START extends BaseCmd {
  static readonly CMD = 56600;
}

export class M_AA_CARDGAME_START extends BaseMsg {
  static readonly MSG = 56600;
}

export class C_AA_CARDGAME_ADD extends BaseCmd {
  static readonly CMD = 56601;
}

export class M_AA_CARDGAME_ADD extends BaseMsg {
  static readonly MSG = 56601;
}

export class C_AA_CARDGAME_FINISH extends BaseCmd {
  static readonly CMD = 56602;
}

/** Sent at the end of a hand, with its awards. */
export class M_AA_CARDGAME_FINISH extends BaseMsg {
  static readonly MSG = 56602;
  awardList = [new PropRewardMsgVo()];
}

export class C_AA_CARDGAME_STAGE_DRAW extends SteadyCmd {
  static readonly CMD = 56603;
  id = new Int16();
}

export class M_AA_CARDGAME_STAGE_DRAW extends BaseMsg {
  static readonly MSG = 56603;
  id = new Int16();
}

export class C_AA_CARDGAME_TASK_DRAW extends SteadyCmd {
  static readonly CMD = 56604;
  id = new Int16();
}

export class M_AA_CARDGAME_TASK_DRAW extends BaseMsg {
  static readonly MSG = 56604;
  id = new Int16();
}

export class M_AA_CARDGAME_CARD_UPDATE extends BaseMsg {
  static readonly MSG = 56605;
  cardList = [new ComAttr8MsgVo()];
  cardLevel = new Int8();
}

/** Lists only the stages that have changed. */
export class M_AA_CARDGAME_STAGE_UPDATE extends BaseMsg {
  static readonly MSG = 56606;
  stageList = [new CardGameStageMsgVo()];
}

export class M_AA_CARDGAME_TASK_UPDATE extends BaseMsg {
  static readonly MSG = 56607;
  taskList = [new CardGameTaskMsgVo()];
}

/** The answer to any refused command of the card game. */
export class M_AA_CARDGAME_PROTO_RET extends BaseMsg {
  static readonly MSG = 56608;
  /** The id of the text that says why. */
  errCode = 0;
}
