import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** An ally's army in a city. */
export class CoDefenseArmyMsgVo extends BaseMsg {
  embattleId = new Int16();
  playerId = new Int64();
  name = '';
  head = 0;
  headFrameId = new Int16();
  soldier = 0;
  fight = 0;
  /** 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int8();
  level = new Int16();
}

/** One of the player's armies in an ally's city. */
export class MyCoDefenseMsgVo extends BaseMsg {
  embattleId = new Int16();
  targetId = new Int64();
  targetName = '';
  targetHead = 0;
  headFrameId = new Int16();
}

export class DeployDetailHeroMsgVo extends BaseMsg {
  position = new Int8();
  heroId = 0;
  blood = 0;
  totalBlood = 0;
  level = new Int16();
  fight = 0;
  quality = new Int8();
}

export class CompensateMsgVo extends BaseMsg {
  tid = 0;
  count = 0;
  overTime = 0;
  isBind = new Int8();
}

export class C_CO_DEFENSE_DATA extends SteadyCmd {
  static readonly CMD = 42202;
  playerId = new Int64();
}

export class M_CO_DEFENSE_DATA extends BaseMsg {
  static readonly MSG = 27103;
  playerId = new Int64();
  name = '';
  head = 0;
  headFrameId = new Int16();
  level = new Int16();
  posX = new Int16();
  posY = new Int16();
  list = [new CoDefenseArmyMsgVo()];
  /** The wall's level. */
  defLv = new Int16();
}

export class M_CO_DEFENSE_MY_DATA extends BaseMsg {
  static readonly MSG = 42203;
  list = [new MyCoDefenseMsgVo()];
}

export class C_CO_DEFENSE_GO extends SteadyCmd {
  static readonly CMD = 42204;
  embattleId = new Int16();
  playerId = new Int64();
}

export class C_CO_DEFENSE_RETURN extends SteadyCmd {
  static readonly CMD = 42205;
  embattleId = new Int16();
}

/** Sends an ally's army home. */
export class C_CO_DEFENSE_FORCE_RETURN extends SteadyCmd {
  static readonly CMD = 42206;
  embattleId = new Int16();
  playerId = new Int64();
}

/** Asks the allies for help. */
export class C_CO_DEFENSE_CHAT extends SteadyCmd {
  static readonly CMD = 42207;
}

/** The answer to the commands from `C_CO_DEFENSE_GO` to `C_CO_DEFENSE_CHAT`. `protocolId` is the id of the command. */
export class M_CO_DEFENSE_ERROR_CODE extends BaseMsg {
  static readonly MSG = 42208;
  /** A text's id; 0: done. */
  errorCode = 0;
  protocolId = 0;
  paramList = [''];
}

export class C_DEPLOY_DETAIL extends SteadyCmd {
  static readonly CMD = 42209;
  playerId = new Int64();
  embattleId = new Int16();
}

export class M_DEPLOY_DETAIL extends BaseMsg {
  static readonly MSG = 42209;
  heroList = [new DeployDetailHeroMsgVo()];
}

export class M_MAP_ATTACKED_COMPENSATE_PANEL extends BaseMsg {
  static readonly MSG = 42210;
  list = [new CompensateMsgVo()];
}

export class C_MAP_ATTACKED_COMPENSATE_GET extends SteadyCmd {
  static readonly CMD = 42211;
}

export class M_MAP_ATTACKED_COMPENSATE_GET extends BaseMsg {
  static readonly MSG = 42211;
  /** A text's id; 0: the items are in the bag. */
  errorCode = 0;
}
