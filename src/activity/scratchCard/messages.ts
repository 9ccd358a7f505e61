import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Kv32_32MsgVo } from '#core/wire/messages';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { ComPropNumMsgVo } from '#items/prop/messages';
import { EventGoodMsgVo, EventPurchaseMsg } from '../drawShared/messages';

/** Stands for all remaining cards in place of a position. */
export const ALL_CARDS = 0;

class ScratchAwardMsgVo extends BaseMsg {
  tid = 0;
  num = 0;
  /** The award's chance, in hundredths of a percent. */
  showWeight = 0;
}

export class M_AA_SCRATCHCARD_CFG extends BaseMsg {
  static readonly MSG = 56410;
  /** The gold that scratching one card costs. */
  costGold = 0;
  /** The item that pays for a set of new cards. */
  resetTid = 0;
  awardList = [new ScratchAwardMsgVo()];
  shopList = [new EventGoodMsgVo()];
}

export class M_AA_SCRATCHCARD_INFO extends BaseMsg {
  static readonly MSG = 24551;
  maxGridNum = 0;
  freeNum = new Int8();
  /** The picture of each scratched card, by the card's position from 1. */
  openList = [new Kv32_32MsgVo()];
  accAwardList = [new ComPropNumMsgVo()];
  bigAward = [new ComPropNumMsgVo()];
  /** For each good how often it has been bought. */
  shopBuyList = [new Kv32_32MsgVo()];
  totalResetNum = 0;
  /** 1 if the big award has been claimed. */
  awardState = new Int8();
  /** 1 if the big award has been won. */
  isCanGet = new Int8();
}

export class C_AA_SCRATCHCARD_DO extends BaseCmd {
  static readonly CMD = 56411;
  pos = new Int16();
}

export class M_AA_SCRATCHCARD_DO extends BaseMsg {
  static readonly MSG = 24553;
  pos = new Int16();
  /** 0 for success, else the id of the text that says why not. */
  succ = 0;
  awardList = [new ComPropNumMsgVo()];
  accAwardList = [new ComPropNumMsgVo()];
  openList = [new Kv32_32MsgVo()];
}

export class C_AA_SCRATCHCARD_NEXT extends BaseCmd {
  static readonly CMD = 56412;
}

/** The player has got new cards. */
export class M_AA_SCRATCHCARD_NEXT extends BaseMsg {
  static readonly MSG = 56412;
  /** 0 for success, else the id of the text that says why not. */
  succ = 0;
}

export class C_AA_SCRATCHCARD_BIG_DRAW extends SteadyCmd {
  static readonly CMD = 56413;
}

export class M_AA_SCRATCHCARD_BIG_DRAW extends BaseMsg {
  static readonly MSG = 56413;
  /** 0 for success, else the id of the text that says why not. */
  succ = 0;
  awardList = [new ComPropNumMsgVo()];
}

export class C_AA_SCRATCHCARD_SHOP_BUY extends SteadyCmd {
  static readonly CMD = 56414;
  id = 0;
}

export class M_AA_SCRATCHCARD_SHOP_BUY extends EventPurchaseMsg {
  static readonly MSG = 56414;
}
