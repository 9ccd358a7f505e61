import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { GodEquipAwardMsgVo } from '../godEquip/messages';
import { PropBaseMsgVo, PropMsgVo } from '../prop/messages';

/** Asks for all items in the bag. */
export class C_BAG_INFO extends SteadyCmd {
  static readonly CMD = 45001;
}

/** An item of the bag, and how many of it. */
export class BagPropCmdVo extends BaseCmd {
  constructor(
    public id = 0,
    public count = 0,
  ) {
    super();
  }
}

export class C_BAG_USE extends BaseCmd {
  static readonly CMD = 45002;
  props: BagPropCmdVo[] = [];
}

/** Composes `count` items from debris of this template. */
export class C_BAG_COMPOSE extends BaseCmd {
  static readonly CMD = 45003;
  tid = 0;
  count = 0;
}

export class C_BAG_SALE extends BaseCmd {
  static readonly CMD = 45004;
  props: BagPropCmdVo[] = [];
}

/** All items of the bag. */
export class M_BAG_INFO extends BaseMsg {
  static readonly MSG = 45001;
  props = [new PropMsgVo()];
}

/** Items that are new or have changed. */
export class M_BAG_UPDATE extends BaseMsg {
  static readonly MSG = 45002;
  props = [new PropMsgVo()];
}

/** Items that are gone. */
export class M_BAG_DELETE extends BaseMsg {
  static readonly MSG = 45003;
  ids = [0];
}

/** The items that the player got by using, composing or selling others. */
export class M_BAG_AWARD extends BaseMsg {
  static readonly MSG = 45004;
  awardList = [new PropBaseMsgVo()];
  godEquipList = [new GodEquipAwardMsgVo()];
}
