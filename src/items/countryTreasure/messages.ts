/*
 * Defines what client and server tell each other about treasures. A command names the treasure by
 * its id, or two of them for a transfer, and the replies share one form, a list of records. From
 * 49451 on, the number of each command is followed by that of its reply.
 */
import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';

/**
 * The state of one treasure as the server knows it.
 */
export class CountryTreasureMsgVo extends BaseMsg {
  id = new Int16();
  level = new Int16();
  step = new Int16();
}

export class CountryTreasureCmd extends BaseCmd {
  id = new Int16();
}

/** Brings the present records of one or more treasures. */
export class CountryTreasureMsg extends BaseMsg {
  list = [new CountryTreasureMsgVo()];
}

export class M_COUNTRY_TREASURE_INFO extends CountryTreasureMsg {
  static readonly MSG = 49450;
}

export class C_COUNTRY_TREASURE_ACTIVE extends CountryTreasureCmd {
  static readonly CMD = 49451;
}

export class M_COUNTRY_TREASURE_ACTIVE extends CountryTreasureMsg {
  static readonly MSG = 49452;
}

export class C_COUNTRY_TREASURE_UPGRADE extends CountryTreasureCmd {
  static readonly CMD = 49453;
}

export class M_COUNTRY_TREASURE_UPGRADE extends CountryTreasureMsg {
  static readonly MSG = 49454;
}

export class C_COUNTRY_TREASURE_STEP_UP extends CountryTreasureCmd {
  static readonly CMD = 49455;
}

export class M_COUNTRY_TREASURE_STEP_UP extends CountryTreasureMsg {
  static readonly MSG = 49456;
}

/**
 * Takes two ids, so it can't share the base of the other commands.
 */
export class C_COUNTRY_TREASURE_TRANSFER extends BaseCmd {
  static readonly CMD = 49457;
  fromId = new Int16();
  toId = new Int16();
}

export class M_COUNTRY_TREASURE_TRANSFER extends CountryTreasureMsg {
  static readonly MSG = 49458;
}
