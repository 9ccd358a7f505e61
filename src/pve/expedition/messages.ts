import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** A hero's id, or the id of a card's stack in the bag. The other field is 0. */
export class ExpeditionHeroListVo extends BaseMsg {
  heroId = 0;
  propId = 0;
}

export class ExpeditionMsgVo extends BaseMsg {
  id = new Int8();
  /** The row of the table `expedition`. */
  configId = new Int16();
  /** 0: open, 1: under way, 2: back with its reward, 3: the reward is claimed. */
  status = new Int8();
  startTime = 0;
  endTime = 0;
  isLock = new Int8();
  exPeHeroArray = [new ExpeditionHeroListVo()];
}

export class C_EXPEDITION_INIT extends SteadyCmd {
  static readonly CMD = 28010;
}

export class M_EXPEDITION_INIT extends BaseMsg {
  static readonly MSG = 28010;
  boxId = new Int16();
  expeditionVoArray = [new ExpeditionMsgVo()];
  /** The free refreshes that the player has left today. */
  refreshFreeCount = new Int16();
  /** How often the player has paid a refresh with gold today. This raises the price. */
  refreshGoldCount = new Int16();
}

export class M_EXPEDITION_UPDATE extends BaseMsg {
  static readonly MSG = 50300;
  expeditionVoArray = [new ExpeditionMsgVo()];
}

export class C_EXPEDITION_DISPATCH extends BaseCmd {
  static readonly CMD = 50301;
  id = new Int8();
  heroIdArray: number[] = [];
  /** The ids of the cards' stacks in the bag, not their `tid`s. */
  heroCardTidArr: number[] = [];
}

export class C_EXPEDITION_SPEED_UP extends BaseCmd {
  static readonly CMD = 50302;
  id = new Int8();
}

export class C_EXPEDITION_RECEIVE extends SteadyCmd {
  static readonly CMD = 50303;
  id = new Int8();
}

/** The id is only a place in the list. After a refresh, it belongs to another expedition. */
export class C_EXPEDITION_LOCK extends BaseCmd {
  static readonly CMD = 50304;
  id = new Int8();
  isLock = new Int8();
}

export class C_EXPEDITION_REFRESH extends BaseCmd {
  static readonly CMD = 50305;
}

export class C_EXPEDITION_OPEN_BOX extends SteadyCmd {
  static readonly CMD = 50306;
}

/** The next box. */
export class M_EXPEDITION_BOX extends BaseMsg {
  static readonly MSG = 50306;
  boxId = new Int16();
}
