import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Kv32_32MsgVo } from '#core/wire/messages';
import { ComPropNumMsgVo } from '#items/prop/messages';
import { EventGoodMsgVo, EventPurchaseMsg } from '../drawShared/messages';

/** In place of a position: every card that is left. */
export const ALL_CARDS = 0;

class ScratchAwardMsgVo extends BaseMsg {
  tid = 0;
  num = 0;
  /** Its odds in hundredths of a percent. */
  showWeight = 0;
}

export class M_AA_SCRATCHCARD_CFG extends BaseMsg {
  static readonly MSG = 56410;
  /** The gold for one card. */
  costGold = 0;
  /** The item that pays for new cards. */
  resetTid = 0;
  awardList = [new ScratchAwardMsgVo()];
  shopList = [new EventGoodMsgVo()];
}

export class M_AA_SCRATCHCARD_INFO extends BaseMsg {
  static readonly MSG = 24551;
  maxGridNum = 0;
  freeNum = new Int8();
  /** By position, from 1, the picture of each scratched card. */
  openList = [new Kv32_32MsgVo()];
  accAwardList = [new ComPropNumMsgVo()];
  bigAward = [new ComPropNumMsgVo()];
  /** By good, how often it has been bought. */
  shopBuyList = [new Kv32_32MsgVo()];
  totalResetNum = 0;
  /** 1 once the big award has been taken. */
  awardState = new Int8();
  /** 1 once it has been won. */
  isCanGet = new Int8();
}

export class C_AA_SCRATCHCARD_DO extends BaseCmd {
  static readonly CMD = 56411;
  pos = new Int16();
}

export class M_AA_SCRATCHCARD_DO extends BaseMsg {
  static readonly MSG = 24553;
  pos = new Int16();
  /** 0, or the text that says why not. */
  succ = 0;
  awardList = [new ComPropNumMsgVo()];
  accAwardList = [new ComPropNumMsgVo()];
  openList = [new Kv32_32MsgVo()];
}

export class C_AA_SCRATCHCARD_NEXT extends BaseCmd {
  static readonly CMD = 56412;
}

/** There are new cards. */
export class M_AA_SCRATCHCARD_NEXT extends BaseMsg {
  static readonly MSG = 56412;
  /** 0, or the text that says why not. */
  succ = 0;
}

export class C_AA_SCRATCHCARD_BIG_DRAW extends BaseCmd {
  static readonly CMD = 56413;
}

export class M_AA_SCRATCHCARD_BIG_DRAW extends BaseMsg {
  static readonly MSG = 56413;
  /** 0, or the text that says why not. */
  succ = 0;
  awardList = [new ComPropNumMsgVo()];
}

export class C_AA_SCRATCHCARD_SHOP_BUY extends BaseCmd {
  static readonly CMD = 56414;
  id = 0;
}

export class M_AA_SCRATCHCARD_SHOP_BUY extends EventPurchaseMsg {
  static readonly MSG = 56414;
}
