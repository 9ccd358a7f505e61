import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { FightCmd } from '#core/wire/FightCmd';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { Prop64BaseMsgVo } from '#items/prop/messages';

export class C_CONQUER_INFO extends SteadyCmd {
  static readonly CMD = 26202;
}

export class M_CONQUER_INFO extends BaseMsg {
  static readonly MSG = 26202;
  difficultyLvl = new Int16();
  passIdList = [0];
  /** How many stages the player can still pass for the first time today. */
  leftFirstPassCount = 0;
  /** How much the player gets of the table's awards; 10000 for all. */
  awardRate = 0;
}

export class ConquerDeployHeroMsgVo extends BaseMsg {
  fight = 0;
  heroId = 0;
  maxHp = 0;
  lvl = new Int16();
  star = new Int16();
  quality = new Int8();
}

export class C_CONQUER_VIEW extends SteadyCmd {
  static readonly CMD = 50000;
  conquerId = 0;
}

export class M_CONQUER_VIEW extends BaseMsg {
  static readonly MSG = 50000;
  conquerId = 0;
  heroList = [new ConquerDeployHeroMsgVo()];
}

export class C_CONQUER_BATTLE extends FightCmd {
  static readonly CMD = 50001;
  conquerId = 0;
}

/** The awards for a win. The server sends this before the fight. */
export class M_CONQUER_REPORT extends BaseMsg {
  static readonly MSG = 50001;
  conquerId = 0;
  awardList = [new Prop64BaseMsgVo()];
}

export class ConquerSoulWeaponMsgVo extends BaseMsg {
  tid = 0;
  lvl = 0;
}

export class ConquerConquerSoulWeaponMsgVo extends BaseMsg {
  /** The id of the choice, which `C_CONQUER_SELECT_SOUL_WEAPON` sends back. */
  id = 0;
  list = [new ConquerSoulWeaponMsgVo()];
}

export class ConquerFloorSoulWeaponMsgVo extends BaseMsg {
  floor = 0;
  soulWeaponList = [new ConquerSoulWeaponMsgVo()];
  /** The choices that the player has yet to make. */
  selectSoulWeaponList = [new ConquerConquerSoulWeaponMsgVo()];
}

export class C_CONQUER_SOUL_WEAPON_DATA extends SteadyCmd {
  static readonly CMD = 50002;
}

export class M_CONQUER_SOUL_WEAPON_DATA extends BaseMsg {
  static readonly MSG = 50002;
  floorList = [new ConquerFloorSoulWeaponMsgVo()];
}

export class C_CONQUER_SELECT_SOUL_WEAPON extends BaseCmd {
  static readonly CMD = 50003;
  floor = 0;
  id = 0;
  tid = 0;
}
