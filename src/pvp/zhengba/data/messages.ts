import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { type PetQueuePosCmdVo, PetQueuePosMsgVo } from '#hero/pet/messages';
import { type MapEmbattleCmdVo, MapEmbattleHeroMsgVo } from '#warmap/army/messages';

export class ZhengbaCityInfoMsgVo extends BaseMsg {
  cityId = 0;
  /** The camp that holds the city. 1: Wei, 2: Shu, 3: Wu, 4: Qun. */
  camp = new Int8();
  /** 0: peace, 1: battle. */
  state = new Int8();
  inspireNum = new Int8();
  inspireCamp = new Int8();
  inspirePlayerName = '';
}

export class M_ZHENGBA_CITY_LIST extends BaseMsg {
  static readonly MSG = 53000;
  cityList = [new ZhengbaCityInfoMsgVo()];
}

export class M_ZHENGBA_UPDATE_CITY extends BaseMsg {
  static readonly MSG = 53001;
  cityList = [new ZhengbaCityInfoMsgVo()];
}

/**
 * Enters the map. The server answers with the cities, the armies and the marches, and sends their changes until the
 * player leaves.
 */
export class C_ZHENGBA_ENTER_MAP extends BaseCmd {
  static readonly CMD = 53000;
}

export class C_ZHENGBA_LEAVE_MAP extends BaseCmd {
  static readonly CMD = 53001;
}

/** The part of the way on which one of the player's armies is now. `movePath` is the rest of its route. */
export class ZhengbaSelfArmyMoveInfoMsgVo extends BaseMsg {
  movePath = [0];
  lastState = new Int8();
  curCity = 0;
  nextCity = 0;
  startTime = 0;
  endTime = 0;
}

export class ZhengbaArmyInfoMsgVo extends BaseMsg {
  armyNumber = new Int8();
  /** The same as `armyNumber`. */
  formationId = 0;
  godWeaponId = new Int16();
  deployList = [new MapEmbattleHeroMsgVo()];
  petUnlockDeployNum = new Int8();
  petPosList = [new PetQueuePosMsgVo()];
  /** One of `ZhengbaArmyOpType`. */
  actionState = new Int8();
  moveInfo = new ZhengbaSelfArmyMoveInfoMsgVo();
  sceneId = 0;
  cityId = 0;
  granaryStartTime = 0;
  granaryEndTime = 0;
  isAutoFill = new Int8();
  /** Where the army goes while the player is away; 0 without such an order. */
  afkTargetCity = 0;
  /** 1 if there is such an order. */
  isAfk = new Int8();
  tiredId = new Int16();
}

export class M_ZHENGBA_ARMY_LIST extends BaseMsg {
  static readonly MSG = 53002;
  armyList = [new ZhengbaArmyInfoMsgVo()];
}

export class M_ZHENGBA_UPDATE_ARMY extends BaseMsg {
  static readonly MSG = 53003;
  armyList = [new ZhengbaArmyInfoMsgVo()];
}

export class M_ZHENGBA_UNLOCK_DEPLOY_IDS extends BaseMsg {
  static readonly MSG = 53004;
  /** The numbers of the armies that the player can use. */
  ids = [0];
}

export class C_ZHENGBA_DISPATCH_ARMY extends SteadyCmd {
  static readonly CMD = 53005;
  cityId = 0;
  formationId = 0;
  /** All cities on the way. The first is the one where the army stands, or from which it has just set out. */
  path: number[] = [];
}

export class M_ZHENGBA_DISPATCH_ARMY extends BaseMsg {
  static readonly MSG = 53005;
  /** 0: accepted, 1: no road, 2: the army can't march, 3: the city is closed, 4: the army is in a besieged city. */
  result = new Int8();
  cityId = 0;
  formationId = 0;
}

/** A part of another player's march, from one city to the next. */
export class ZhengbaArmyMoveInfoMsgVo extends BaseMsg {
  index = 0;
  type = new Int8();
  id = new Int64();
  armyNumber = new Int8();
  /** 1: Wei, 2: Shu, 3: Wu, 4: Qun. */
  camp = new Int8();
  name = '';
  avatar = 0;
  post = 0;
  titleId = 0;
  monsterArmyId = 0;
  sceneId = 0;
  lastState = new Int8();
  curCity = 0;
  nextCity = 0;
  startTime = 0;
  endTime = 0;
}

export class M_ZHENGBA_OTHERS_ARMY_MOVE extends BaseMsg {
  static readonly MSG = 53006;
  list = [new ZhengbaArmyMoveInfoMsgVo()];
}

export class C_ZHENGBA_ARMY_DEPLOY extends SteadyCmd {
  static readonly CMD = 53007;
  embattleId = new Int16();
  godWeaponId = new Int16();
  heroList: MapEmbattleCmdVo[] = [];
  petPosList: PetQueuePosCmdVo[] = [];
}

/** Sent when the army has been saved. */
export class M_ZHENGBA_ARMY_DEPLOY extends BaseMsg {
  static readonly MSG = 53007;
  embattleId = new Int16();
}

/** 0 switches the automatic top-up on, and 1 off. */
export class C_ZHENGBA_HP_AUTO_RECOVER extends SteadyCmd {
  static readonly CMD = 53008;
  state = new Int8();
}

export class M_ZHENGBA_HP_AUTO_RECOVER extends BaseMsg {
  static readonly MSG = 53008;
  /** 0: on, 1: off. */
  state = new Int8();
}

/** Gives an order for the time when the player is away. City 0 cancels it. */
export class C_ZHENGBA_SET_AFK extends SteadyCmd {
  static readonly CMD = 53009;
  formationId = 0;
  cityId = 0;
}

export class ZhengbaWatchtowerInfoCmdVo extends BaseCmd {
  cityId = 0;
  fromIndex = 0;
  toIndex = 0;
  sceneId = 0;
}

/** Tells the server which cities are on the screen. It then sends the reports of their battles. */
export class C_ZHENGBA_REGISTER_WATCHTOWERS extends SteadyCmd {
  static readonly CMD = 53010;
  list: ZhengbaWatchtowerInfoCmdVo[] = [];
}

export class C_ZHENGBA_CAPITAL_ARMY_LIST extends SteadyCmd {
  static readonly CMD = 53011;
  cityId = 0;
}

export class ZhengbaCapitalArmyMsgVo extends BaseMsg {
  formationId = 0;
  playerId = new Int64();
  playerName = '';
  playerAvatar = 0;
  /** 1: Wei, 2: Shu, 3: Wu, 4: Qun. */
  playerCamp = new Int8();
  playerPost = new Int8();
  armyFight = 0;
}

export class M_ZHENGBA_CAPITAL_ARMY_LIST extends BaseMsg {
  static readonly MSG = 53011;
  armyList = [new ZhengbaCapitalArmyMsgVo()];
}

export class C_ZHENGBA_ARMY_DEPLOY_DETAIL extends SteadyCmd {
  static readonly CMD = 53012;
  playerId = new Int64();
  formationId = 0;
  cityId = 0;
}

export class ZhengbaArmyDeployDetailHeroMsgVo extends BaseMsg {
  /** The hero's place, from 1 to 6. */
  pos = new Int8();
  heroId = 0;
  hp = 0;
  maxHp = 0;
  heroLv = new Int16();
  fight = 0;
  quality = new Int8();
  star = new Int16();
}

export class M_ZHENGBA_ARMY_DEPLOY_DETAIL extends BaseMsg {
  static readonly MSG = 30037;
  playerId = new Int64();
  embattleId = 0;
  cityId = 0;
  deployList = [new ZhengbaArmyDeployDetailHeroMsgVo()];
}
