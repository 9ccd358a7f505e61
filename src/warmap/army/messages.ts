import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { type PetQueuePosCmdVo, PetQueuePosMsgVo } from '#hero/pet/messages';
import { MapMsgVo } from '../tile/records';

export class MapEmbattleHeroMsgVo extends BaseMsg {
  /** From 1 to 6. */
  place = new Int8();
  heroId = 0;
}

export class MapEmbattleMsgVo extends BaseMsg {
  /** The queue of its march. */
  queueId = 0;
  /** 1 to 4: the armies in the field, 101: the one on the wall. */
  embattleId = 0;
  openState = new Int8();
  godWeaponId = new Int16();
  heroList = [new MapEmbattleHeroMsgVo()];
  petUnlockNum = new Int8();
  petPosList = [new PetQueuePosMsgVo()];
  /** One of `FightState`. */
  fightState = new Int8();
  targetX = new Int16();
  targetY = new Int16();
  targetLv = new Int16();
  /** What the target is, one of `MapType`. */
  type = new Int8();
  /** The name of the target's owner. */
  userName = '';
  collectStartTime = 0;
  collectEndTime = 0;
  /** The name of the target, if it is a nation's city or a royal city, or if the army is stationed there. */
  targetName = '';
  /** In a war on a player's city, the player who has begun it. */
  cityWarFirstAtkId = new Int64();
}

export class MapEmbattleCmdVo extends BaseCmd {
  place = new Int8();
  heroId = 0;
}

export class HeroSoldierCmdVo extends BaseCmd {
  heroId = 0;
  soldierCount = 0;
}

export class C_MAP_BATTLE extends SteadyCmd {
  static readonly CMD = 41200;
  embattleId = new Int16();
  targetX = new Int16();
  targetY = new Int16();
}

/** Takes land for the player's nation, on merged servers only. What stands on the land keeps its owner. */
export class C_MAP_SEIZE extends SteadyCmd {
  static readonly CMD = 41205;
  embattleId = new Int16();
  targetX = new Int16();
  targetY = new Int16();
}

/** Turns a march back. */
export class C_MAP_MARCH_RECALL extends BaseCmd {
  static readonly CMD = 41201;
  embattleId = new Int16();
  /** 1: with the first recall item, 2: with the second, 3: free of charge through a talent. */
  type = new Int8();
}

/** Calls an army home from the tile that it holds. */
export class C_MAP_REPATRIATE extends SteadyCmd {
  static readonly CMD = 41202;
  embattleId = new Int16();
}

export class C_QUEUE_TIME extends SteadyCmd {
  static readonly CMD = 41203;
  targetX = new Int16();
  targetY = new Int16();
}

/** The seconds of a march to the tile that was asked about. */
export class M_QUEUE_TIME extends BaseMsg {
  static readonly MSG = 41203;
  time = 0;
}

export class C_MANOR_LIST extends SteadyCmd {
  static readonly CMD = 41204;
}

/** The tiles that the player's armies hold. */
export class M_MANOR_LIST extends BaseMsg {
  static readonly MSG = 41204;
  list = [new MapMsgVo()];
}

export class C_MAP_DEPLOY_LIST extends SteadyCmd {
  static readonly CMD = 41300;
}

export class M_MAP_DEPLOY_LIST extends BaseMsg {
  static readonly MSG = 41300;
  embattleList = [new MapEmbattleMsgVo()];
}

/** Saves an army. This is no `SteadyCmd`, since a message about the army must not count as the answer to two saves. */
export class C_MAP_DEPLOY extends BaseCmd {
  static readonly CMD = 41301;
  embattleId = new Int16();
  godWeaponId = new Int16();
  heroList: MapEmbattleCmdVo[] = [];
  petPosList: PetQueuePosCmdVo[] = [];
}

export class M_MAP_DEPLOY extends BaseMsg {
  static readonly MSG = 41301;
  embattle = new MapEmbattleMsgVo();
}

/** Swaps the teams of two armies. */
export class C_MAP_DEPLOY_SWITCH extends BaseCmd {
  static readonly CMD = 41302;
  embattleId1 = new Int16();
  embattleId2 = new Int16();
}

export class M_UNLOCK_DEPLOY_IDS extends BaseMsg {
  static readonly MSG = 41303;
  ids = [new Int16()];
}

export class C_SOLDIER_DISTRIBUTE extends SteadyCmd {
  static readonly CMD = 41304;
  /** 1: the troops for the world map, 2: those for contests. */
  type = new Int8();
  list: HeroSoldierCmdVo[] = [];
}

export class M_SOLDIER_DISTRIBUTE extends BaseMsg {
  static readonly MSG = 41304;
  /** As in the command. */
  type = new Int8();
}
