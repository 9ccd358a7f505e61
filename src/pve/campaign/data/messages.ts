import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/** Asks for the defenders of a city. */
export class C_CITY_DATA extends SteadyCmd {
  static readonly CMD = 38201;
  id = new Int16();
}

class CityAttacHerokDataMsgVo extends BaseMsg {
  tid = 0;
  lv = new Int16();
  /** The defender's place, from 1 to 6. */
  pos = new Int8();
  hp = 0;
  maxHp = 0;
  fight = 0;
}

export class M_CITY_DATA extends BaseMsg {
  static readonly MSG = 13003;
  id = new Int16();
  mainCityExp = undefined;
  heroExp = undefined;
  heroList = [new CityAttacHerokDataMsgVo()];
  itemlist = [new PropBaseMsgVo()];
}

export class M_CITY_UPDATE extends BaseMsg {
  static readonly MSG = 13011;
  id = new Int16();
  /** A `CityState`. */
  state = new Int8();
  heroId = 0;
  star = new Int8();
  itemlist = [new PropBaseMsgVo()];
  sweepCount = new Int16();
  maxSweepCount = new Int16();
  sweepBuyCount = new Int16();
}

/** All cities. The server sends this at each login. */
export class M_CITY_PANEL extends BaseMsg {
  static readonly MSG = 38202;
  list = [new M_CITY_UPDATE()];
}

export class M_CITY_SWEEP_POWER_TIME extends BaseMsg {
  static readonly MSG = 38203;
  /** When the next point of power is restored, by the server's clock; 0 while the power is full. */
  nextTime = 0;
}

/** Asks for the monsters on the map; answered by `M_PASS_HERO_INFO`. */
export class C_PASS_HERO_INFO extends SteadyCmd {
  static readonly CMD = 38204;
}

export class C_PASS_HERO_AWARD extends SteadyCmd {
  static readonly CMD = 38205;
  id = 0;
}

export class M_PASS_HERO_INFO extends BaseMsg {
  static readonly MSG = 38204;
  /** The monsters whose award can be claimed. */
  ids = [0];
}
