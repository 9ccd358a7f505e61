// Apart from `messages.ts`, which the record of every item is built on.

import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropMsgVo } from '../prop/messages';

export const WearOp = { PUT_ON: 1, TAKE_OFF: 2 } as const;

/** Answered by the bag's messages and the heroes' records, that of the new wearer last. */
export class C_GOD_EQUIP_WEAR extends BaseCmd {
  static readonly CMD = 49200;
  op = new Int8();
  /** Who puts it on, or takes it off. */
  heroId = 0;
  type = new Int8();
  id = 0;
  /** 0: it lies in the bag. */
  oldHeroId = 0;
}

class PieceCmd extends BaseCmd {
  /** 0: it lies in the bag. */
  heroId = 0;
  id = 0;
}

export class C_GOD_EQUIP_REBUILD extends PieceCmd {
  static readonly CMD = 49202;
  lockIndexList: number[] = [];
}

/** Comes after the piece's record, which has the offer. */
export class M_GOD_EQUIP_REBUILD extends BaseMsg {
  static readonly MSG = 49203;
  id = 0;
}

export class C_GOD_EQUIP_REBUILD_SAVE extends PieceCmd {
  static readonly CMD = 49204;
}

export class M_GOD_EQUIP_REBUILD_SAVE extends BaseMsg {
  static readonly MSG = 49205;
  id = 0;
}

export class C_GOD_EQUIP_UPGRADE_STAR extends PieceCmd {
  static readonly CMD = 49206;
}

export class M_GOD_EQUIP_UPGRADE_STAR extends BaseMsg {
  static readonly MSG = 49207;
  piece = new PropMsgVo();
}

export class C_GOD_EQUIP_UPGRADE_STAR_PREVIEW extends SteadyCmd {
  static readonly CMD = 49208;
  heroId = 0;
  id = 0;
}

export class M_GOD_EQUIP_UPGRADE_STAR_PREVIEW extends BaseMsg {
  static readonly MSG = 49209;
  piece = new PropMsgVo();
}
