/*
 * Declares the messages for the portrait and the looks. The looks share base classes that hold the
 * fields, and the class of each kind adds just its number. `LOOK_WIRE` then groups them by kind
 * and by role, so that other code can loop over the kinds without naming single classes. `Info`
 * brings the whole state of a kind, `Gained` a single look, and `Switch` asks for a change that
 * `Switched` confirms.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { WireRecord } from '#core/wire/WireRecord';

export class C_UPDATE_AVATAR extends SteadyCmd {
  static readonly CMD = 43500;
  headId = 0;
}

/**
 * Does two jobs in LooksController: it completes the request, and its `headId` becomes the
 * player's.
 */
export class M_UPDATE_AVATAR extends BaseMsg {
  static readonly MSG = 43501;
  headId = 0;
}

/** A look that the player owns. `expireDate` is 0 if it doesn't expire. */
export class OwnedLookMsgVo extends WireRecord {
  /**
   * Readers of a received message take the number from `.value`. The portrait's `headId` is a
   * plain number.
   */
  id = new Int16();
  expireDate = 0;
}

/**
 * Replaces what was known: the wardrobe first marks its looks as not active, then applies this
 * list. A look that is missing here therefore counts as not owned, and an id without a row is
 * skipped.
 */
export class LookInfoMsg extends BaseMsg {
  list = [new OwnedLookMsgVo()];
  useId = new Int16();
}

class LookSwitchCmd extends SteadyCmd {
  id = new Int16();
}

/**
 * The wardrobe takes over this id as it comes, without checking that the look is owned.
 */
class LookSwitchMsg extends BaseMsg {
  id = new Int16();
}

/**
 * Comes for a new look, and also for a new end of one already owned. In both cases the look is
 * marked as new.
 */
class LookActiveMsg extends BaseMsg {
  look = new OwnedLookMsgVo();
}

/**
 * The numbers follow a pattern: info, switch command, its reply, gain. The next kind starts 5
 * higher, so head frames have 43510 to 43513 and talk frames 43515 to 43518.
 */
class M_HEAD_FRAME_INFO extends LookInfoMsg {
  static readonly MSG = 43510;
}

class C_HEAD_FRAME_SWITCH extends LookSwitchCmd {
  static readonly CMD = 43511;
}

class M_HEAD_FRAME_SWITCH extends LookSwitchMsg {
  static readonly MSG = 43512;
}

class M_HEAD_FRAME_ACTIVE extends LookActiveMsg {
  static readonly MSG = 43513;
}

class M_TALK_FRAME_INFO extends LookInfoMsg {
  static readonly MSG = 43515;
}

class C_TALK_FRAME_SWITCH extends LookSwitchCmd {
  static readonly CMD = 43516;
}

class M_TALK_FRAME_SWITCH extends LookSwitchMsg {
  static readonly MSG = 43517;
}

class M_TALK_FRAME_ACTIVE extends LookActiveMsg {
  static readonly MSG = 43518;
}

class M_MAIN_CITY_SKIN_INFO extends LookInfoMsg {
  static readonly MSG = 43520;
}

class C_MAIN_CITY_SKIN_SWITCH extends LookSwitchCmd {
  static readonly CMD = 43521;
}

class M_MAIN_CITY_SKIN_SWITCH extends LookSwitchMsg {
  static readonly MSG = 43522;
}

class M_MAIN_CITY_SKIN_ACTIVE extends LookActiveMsg {
  static readonly MSG = 43523;
}

class M_MAIN_CITY_PLATE_INFO extends LookInfoMsg {
  static readonly MSG = 43525;
}

class C_MAIN_CITY_PLATE_SWITCH extends LookSwitchCmd {
  static readonly CMD = 43526;
}

class M_MAIN_CITY_PLATE_SWITCH extends LookSwitchMsg {
  static readonly MSG = 43527;
}

class M_MAIN_CITY_PLATE_ACTIVE extends LookActiveMsg {
  static readonly MSG = 43528;
}

/**
 * The titles follow the same pattern under other names: the `DRESS` pair is the switch and its
 * reply, and `UPDATE` is the gain.
 */
class M_TITLE_INFO extends LookInfoMsg {
  static readonly MSG = 43530;
}

class C_TITLE_DRESS extends LookSwitchCmd {
  static readonly CMD = 43531;
}

class M_TITLE_DRESS extends LookSwitchMsg {
  static readonly MSG = 43532;
}

class M_TITLE_UPDATE extends LookActiveMsg {
  static readonly MSG = 43533;
}

/**
 * The messages of the five kinds of looks. They all have the same fields. The keys are also the names of the tables.
 */
export const LOOK_WIRE = {
  headFrame: {
    Info: M_HEAD_FRAME_INFO,
    Switch: C_HEAD_FRAME_SWITCH,
    Switched: M_HEAD_FRAME_SWITCH,
    Gained: M_HEAD_FRAME_ACTIVE,
  },
  talkFrame: {
    Info: M_TALK_FRAME_INFO,
    Switch: C_TALK_FRAME_SWITCH,
    Switched: M_TALK_FRAME_SWITCH,
    Gained: M_TALK_FRAME_ACTIVE,
  },
  mainCitySkin: {
    Info: M_MAIN_CITY_SKIN_INFO,
    Switch: C_MAIN_CITY_SKIN_SWITCH,
    Switched: M_MAIN_CITY_SKIN_SWITCH,
    Gained: M_MAIN_CITY_SKIN_ACTIVE,
  },
  title: { Info: M_TITLE_INFO, Switch: C_TITLE_DRESS, Switched: M_TITLE_DRESS, Gained: M_TITLE_UPDATE },
  mainCityPlate: {
    Info: M_MAIN_CITY_PLATE_INFO,
    Switch: C_MAIN_CITY_PLATE_SWITCH,
    Switched: M_MAIN_CITY_PLATE_SWITCH,
    Gained: M_MAIN_CITY_PLATE_ACTIVE,
  },
} as const;

/**
 * Taken from the keys, so that code such as `RoleMsgManager[kind]` stops compiling if a kind is
 * added without its wardrobe.
 */
export type LookKind = keyof typeof LOOK_WIRE;
/**
 * The cast is needed because `Object.keys` is typed as plain strings.
 */
export const LOOK_KINDS = Object.keys(LOOK_WIRE) as LookKind[];
