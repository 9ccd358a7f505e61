import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export class GodWeaponActiveMsgVo extends BaseMsg {
  id = new Int16();
  lv = new Int16();
  skillLv = new Int16();
  refineLv = new Int16();
  castingLv = new Int16();
  hadUseSignet = new Int16();
  /** The form that the weapon has; 0 for its own shape. */
  changeId = new Int16();
}

export class GodWeaponChangeMsgVo extends BaseMsg {
  /** The id of the form. */
  id = new Int16();
  lv = new Int16();
}

export class GodWeaponChangeTaskMsgVo extends BaseMsg {
  /** The task's `type` in the table `godWeaponChange`. */
  type = new Int8();
  /** 0: open, 1: can be claimed, 2: claimed. */
  status = new Int8();
  /** How far the player is. */
  num = 0;
}

export class GodWeaponChangeTaskInfoMsgVo extends BaseMsg {
  changeId = new Int16();
  taskList = [new GodWeaponChangeTaskMsgVo()];
}

export class GodWeaponReturnMsgVo extends BaseMsg {
  tid = 0;
  count = 0;
}

/** The id of a weapon or a form. */
export class GodWeaponCmd extends BaseCmd {
  id = new Int16();
}

/** The new level of a weapon on one track, or of a form. */
export class GodWeaponLevelMsg extends BaseMsg {
  id = new Int16();
  lv = new Int16();
}

export class M_GODWEAPON_INFO extends BaseMsg {
  static readonly MSG = 15170;
  list = [new GodWeaponActiveMsgVo()];
  changeList = [new GodWeaponChangeMsgVo()];
  changeTaskList = [new GodWeaponChangeTaskInfoMsgVo()];
}

export class C_GODWEAPON_ACTIVE extends GodWeaponCmd {
  static readonly CMD = 49000;
}

export class M_GODWEAPON_ACTIVE extends BaseMsg {
  static readonly MSG = 49001;
  activeInfo = new GodWeaponActiveMsgVo();
}

export class C_GODWEAPON_LVUP extends GodWeaponCmd {
  static readonly CMD = 49002;
}

export class M_GODWEAPON_LVUP extends GodWeaponLevelMsg {
  static readonly MSG = 49003;
}

export class C_GODWEAPON_SKILLUP extends GodWeaponCmd {
  static readonly CMD = 49004;
}

export class M_GODWEAPON_SKILLUP extends GodWeaponLevelMsg {
  static readonly MSG = 49005;
}

export class C_GODWEAPON_REFINEUP extends GodWeaponCmd {
  static readonly CMD = 49006;
}

export class M_GODWEAPON_REFINEUP extends GodWeaponLevelMsg {
  static readonly MSG = 49007;
}

export class C_GODWEAPON_CASTING_UPGRADE extends GodWeaponCmd {
  static readonly CMD = 49008;
}

export class M_GODWEAPON_CASTING_UPGRADE extends GodWeaponLevelMsg {
  static readonly MSG = 49009;
}

/** Adds one signet to the weapon. */
export class C_MAGIC_WEAPON_CARVE extends GodWeaponCmd {
  static readonly CMD = 49010;
}

export class M_MAGIC_WEAPON_CARVE extends BaseMsg {
  static readonly MSG = 49011;
  id = new Int16();
  hadUseSignet = new Int16();
}

export class C_MAGIC_WEAPON_REBIRTH_PREVIEW extends SteadyCmd {
  static readonly CMD = 49012;
  id = new Int16();
  /** 1 if the player would also give an item, for which more is returned; else 0. */
  type = new Int8();
}

export class M_MAGIC_WEAPON_REBIRTH_PREVIEW extends BaseMsg {
  static readonly MSG = 49013;
  list = [new GodWeaponReturnMsgVo()];
}

export class C_GODWEAPON_REBIRTH extends GodWeaponCmd {
  static readonly CMD = 49014;
  /** 1 if the player also gives an item, for which more is returned; else 0. */
  type = new Int8();
}

export class M_GODWEAPON_REBIRTH extends BaseMsg {
  static readonly MSG = 49015;
  id = new Int16();
}

export class C_GODWEAPON_CHANGE_ACTIVE extends GodWeaponCmd {
  static readonly CMD = 49100;
}

export class M_GODWEAPON_CHANGE_ACTIVE extends GodWeaponLevelMsg {
  static readonly MSG = 49101;
}

export class C_GODWEAPON_CHANGE_LVUP extends GodWeaponCmd {
  static readonly CMD = 49102;
}

export class M_GODWEAPON_CHANGE_LVUP extends GodWeaponLevelMsg {
  static readonly MSG = 49103;
}

export class C_GODWEAPON_CHANGE_SELECT extends SteadyCmd {
  static readonly CMD = 49104;
  id = new Int16();
  /** The new form; 0 for the weapon's own shape. */
  changeId = new Int16();
}

export class M_GODWEAPON_CHANGE_SELECT extends BaseMsg {
  static readonly MSG = 49105;
  id = new Int16();
  changeId = new Int16();
}

export class C_GODWEAPON_CHANGE_TASK_GET extends SteadyCmd {
  static readonly CMD = 49106;
  changeId = new Int16();
  /** The task's `type` in the table `godWeaponChange`. */
  type = new Int8();
}

export class M_GODWEAPON_CHANGE_TASK_GET extends BaseMsg {
  static readonly MSG = 49107;
  changeId = new Int16();
  /** The same as in the command. */
  type = new Int8();
}

export class M_GODWEAPON_CHANGE_TASK_UPDATE extends BaseMsg {
  static readonly MSG = 49109;
  changeTaskList = [new GodWeaponChangeTaskInfoMsgVo()];
}
