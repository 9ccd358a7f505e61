// These are not in `messages.ts`, since the record of every item imports that file.

import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropMsgVo } from '../prop/messages';

export const WearOp = { PUT_ON: 1, TAKE_OFF: 2 } as const;

/** The server answers with messages of the bag and with the heroes' records. The new wearer's record comes last. */
export class C_GOD_EQUIP_WEAR extends BaseCmd {
  static readonly CMD = 49200;
  /** 1: puts the piece on, 2: takes it off. */
  op = new Int8();
  /** The hero who puts the piece on or takes it off. */
  heroId = 0;
  /** The kind of piece. 1: wristband, 2: necklace, 3: earrings, 4: bracelet. */
  type = new Int8();
  id = 0;
  /** The hero who wears the piece now; 0 if it lies in the bag. */
  oldHeroId = 0;
}

class PieceCmd extends BaseCmd {
  /** The hero who wears the piece; 0 if it lies in the bag. */
  heroId = 0;
  id = 0;
}

export class C_GOD_EQUIP_REBUILD extends PieceCmd {
  static readonly CMD = 49202;
  lockIndexList: number[] = [];
}

/** The server sends the piece's record, which has the new attributes on offer, before this message. */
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
