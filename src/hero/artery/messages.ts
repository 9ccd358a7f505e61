import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';

export class DragonArterySlotMsgVo extends BaseMsg {
  id = new Int16();
  heroId = 0;
  /** The server's second from which the slot can take a hero again. */
  cd = 0;
}

export class M_DRAGON_ARTERY_DATA_UPDATE extends BaseMsg {
  static readonly MSG = 15160;
  /** The heroes who set the artery's level, the highest first. */
  envoyList = [0];
  level = new Int16();
  /** The unlocked slots. */
  slotList = [new DragonArterySlotMsgVo()];
  envoy_lvl = new Int16();
  break_lvl = new Int16();
  isBreakOpen = new Int8();
  increaseLvl = new Int16();
  isIncreaseOpen = new Int8();
  breakMaxLvl = new Int16();
  envoyMaxStar = 0;
}

export class M_DRAGON_ARTERY_INFO_UPDATE extends BaseMsg {
  static readonly MSG = 15152;
  lvl = new Int16();
  envoy_lvl = new Int16();
  break_lvl = new Int16();
  isBreakOpen = new Int8();
  increaseLvl = new Int16();
  isIncreaseOpen = new Int8();
  breakMaxLvl = new Int16();
  envoyMaxStar = 0;
}

/** The slots that have changed. The updates of their heroes come before this message. */
export class M_DRAGON_ARTERY_SLOT_LIST_UPDATE extends BaseMsg {
  static readonly MSG = 48200;
  slotList = [new DragonArterySlotMsgVo()];
}

export class M_DRAGON_ARTERY_ELITE_INFO extends BaseMsg {
  static readonly MSG = 48201;
  eliteNum = 0;
  heroExp = 0;
  nextTime = 0;
}

/** The result of a command. The refinery's new record comes after this message, so the client still has the old one. */
export class M_DRAGON_ARTERY_PROTO_RETURN extends BaseMsg {
  static readonly MSG = 48202;
  /** 0 for success. */
  errcode = 0;
  /** The id of the command. */
  protoId = new Int16();
}

export const isRefusal = ({ errcode }: M_DRAGON_ARTERY_PROTO_RETURN): boolean => errcode !== 0;

export class C_DRAGON_ARTERY_BREAK extends BaseCmd {
  static readonly CMD = 48203;
}

export class C_DRAGON_ARTERY_INCREASE extends BaseCmd {
  static readonly CMD = 48204;
}

export class C_DRAGON_ARTERY_SLOT_OPEN extends BaseCmd {
  static readonly CMD = 48205;
  id = new Int16();
}

export const SlotOp = { PUT_IN: 1, TAKE_OUT: 2 } as const;

export class C_DRAGON_ARTERY_SLOT_HERO_OP extends BaseCmd {
  static readonly CMD = 48206;
  id = new Int16();
  heroId = 0;
  /** 1: puts the hero into the slot, 2: takes him out. */
  op = new Int8();
}

export class C_DRAGON_ARTERY_ELITE_ADD_HERO_EXP extends BaseCmd {
  static readonly CMD = 48207;
  exp = 0;
}

export class C_DRAGON_ARTERY_ELITE_DRAW extends BaseCmd {
  static readonly CMD = 15153;
}

export class C_DRAGON_ARTERY_ELITE_BREAK extends BaseCmd {
  static readonly CMD = 15155;
}
