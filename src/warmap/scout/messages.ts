import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { Prop64BaseMsgVo } from '#items/prop/messages';

class ComProp64MsgVo extends Prop64BaseMsgVo {}

export class MapAttackHeroMsgVo extends BaseMsg {
  heroId = 0;
  level = new Int16();
  soldiers = 0;
  totalSoldiers = 0;
  quality = new Int8();
}

/** An army as a scout has seen it. */
export class MapAttackArmyMsgVo extends BaseMsg {
  heroList = [new MapAttackHeroMsgVo()];
}

/** A scout's report. */
export class InvestigateMsgVo extends BaseMsg {
  id = 0;
  atkUserId = new Int64();
  atkName = '';
  /** 1: Wei, 2: Wu, 3: Shu. The same goes for `defCamp`. */
  atkCamp = new Int8();
  atkUnionName = '';
  atkPosX = new Int16();
  atkPosY = new Int16();
  defUserId = new Int64();
  defName = '';
  defCamp = new Int8();
  defUnionName = '';
  defPosX = new Int16();
  defPosY = new Int16();
  lookTime = 0;
  plunderList = [new ComProp64MsgVo()];
  CityWallLv = new Int8();
  cityDefanse = 0;
  maxCityDefanse = 0;
  armyFighting = 0;
  infantryNum = 0;
  cavalryNum = 0;
  bowmenNum = 0;
  armyList = [new MapAttackArmyMsgVo()];
  helpArmyList = [new MapAttackArmyMsgVo()];
}

export class C_MAP_DETECT extends SteadyCmd {
  static readonly CMD = 42001;
  posX = new Int16();
  posY = new Int16();
}

/** The answer when a scout has been sent. His report comes later, in a message of its own. */
export class M_MAP_DETECT extends BaseMsg {
  static readonly MSG = 42001;
  /** The id of the text that says why no scout was sent; 0 if one was. */
  errorCode = 0;
}

export class M_MAP_DETECT_LOG extends BaseMsg {
  static readonly MSG = 42002;
  list = [new InvestigateMsgVo()];
}

export class M_MAP_DETECT_LOG_ADD extends InvestigateMsgVo {
  static readonly MSG = 27083;
}

export class C_MAP_DETECT_LOG_DELETE extends SteadyCmd {
  static readonly CMD = 42003;
  list: number[] = [];
}

export class M_MAP_DETECT_LOG_DELETE extends BaseMsg {
  static readonly MSG = 42003;
  list = [0];
}
