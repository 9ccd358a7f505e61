import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { CityCmdVo, CityResultMsg } from '#country/city/messages';
import { MapAwardBaseMsgVo } from '../tile/records';

export class MapLevyMsgVo extends BaseMsg {
  awards = [new MapAwardBaseMsgVo()];
  levyCosts = [new MapAwardBaseMsgVo()];
  forceLevyCosts = [new MapAwardBaseMsgVo()];
  /** When the next levy is ready. */
  nextTime = 0;
  /** The seconds from one levy to the next. */
  cdTime = 0;
  leftCount = 0;
  posX = new Int16();
  posY = new Int16();
  /** 1: Wei, 2: Wu, 3: Shu. */
  campId = new Int8();
  maxLevyCount = 0;
}

export class C_MAP_LEVY_DATA extends SteadyCmd {
  static readonly CMD = 47200;
}

export class C_MAP_PART_LEVY_DATA extends SteadyCmd {
  static readonly CMD = 47201;
  list: CityCmdVo[] = [];
}

export class M_MAP_LEVY_DATA extends BaseMsg {
  static readonly MSG = 47200;
  levyList = [new MapLevyMsgVo()];
}

export class C_MAP_LEVY extends CityCmdVo {
  static readonly CMD = 47202;
  /** 0, the ordinary levy. The client asks for no other. */
  levyType = new Int8();
}

export class M_MAP_LEVY extends CityResultMsg {
  static readonly MSG = 47202;
}
