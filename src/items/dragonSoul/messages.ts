import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropMsgVo } from '../prop/messages';

export const SoulOp = { PUT_ON: 1, TAKE_OFF: 2 } as const;

class RebuildCountMsgVo extends BaseMsg {
  /** The sub-type of the souls. */
  key = new Int16();
  value = 0;
}

/** The server sends this at the login, and before the result of each command that changes it. */
export class M_DRAGON_SOUL_INFO extends BaseMsg {
  static readonly MSG = 49301;
  composeValue = 0;
  rebuildCountList = [new RebuildCountMsgVo()];
}

/** The server answers with messages of the bag and with the heroes' records. */
export class C_DRAGON_SOUL_WEAR extends BaseCmd {
  static readonly CMD = 49302;
  /** 1: puts the soul on, 2: takes it off. */
  opType = new Int8();
  heroId = 0;
  pos = new Int8();
  itemId = 0;
  /** The hero who wears the soul now; 0 if it lies in the bag. */
  oldHeroId = 0;
}

export class C_DRAGON_SOUL_COMPOSE extends BaseCmd {
  static readonly CMD = 49304;
  itemIds: number[] = [];
}

export class M_DRAGON_SOUL_COMPOSE extends BaseMsg {
  static readonly MSG = 49305;
  /** 1 for success. */
  success = new Int8();
  awardList = [new PropMsgVo()];
}

export class C_DRAGON_SOUL_COMPOSE_AWARD_GET extends SteadyCmd {
  static readonly CMD = 49306;
}

export class M_DRAGON_SOUL_COMPOSE_AWARD_GET extends BaseMsg {
  static readonly MSG = 49307;
  awardList = [new PropMsgVo()];
}

class SoulCmd extends BaseCmd {
  /** The hero who wears the soul; 0 if it lies in the bag. */
  heroId = 0;
  itemId = 0;
}

/** Brings the soul itself, since each update of a hero replaces the records of his souls. */
class SoulMsg extends BaseMsg {
  soul = new PropMsgVo();
}

export class C_DRAGON_SOUL_QUENCH extends SoulCmd {
  static readonly CMD = 49308;
}

export class M_DRAGON_SOUL_QUENCH extends BaseMsg {
  static readonly MSG = 49309;
  newItemInfo = [new PropMsgVo()];
}

export class C_DRAGON_SOUL_QUENCH_VIEW extends SteadyCmd {
  static readonly CMD = 49310;
  heroId = 0;
  itemId = 0;
}

export class M_DRAGON_SOUL_QUENCH_VIEW extends SoulMsg {
  static readonly MSG = 49311;
}

export class C_DRAGON_SOUL_REBUILD extends SoulCmd {
  static readonly CMD = 49312;
  isLucky = new Int8();
}

export class M_DRAGON_SOUL_REBUILD extends SoulMsg {
  static readonly MSG = 49313;
}

export class C_DRAGON_SOUL_REBUILD_SAVE extends SoulCmd {
  static readonly CMD = 49314;
}

export class M_DRAGON_SOUL_REBUILD_SAVE extends SoulMsg {
  static readonly MSG = 49315;
}
