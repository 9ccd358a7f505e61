import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { ComPropNumMsgVo } from '#items/prop/messages';

export class FieldBossAwardMsgVo extends BaseMsg {
  id = new Int8();
  /** One of `MapType`. */
  mapType = new Int16();
  mapLevel = new Int16();
  propVoArray = [new ComPropNumMsgVo()];
  time = 0;
}

/** A mass, which is a common attack by players of a nation. */
export class FieldBossWarMsgVo extends BaseMsg {
  /** When the mass attacks. */
  time = 0;
  attackHp = 0;
  attackId = new Int64();
  attackName = '';
  /** 1: Wei, 2: Wu, 3: Shu. */
  attackCampId = new Int8();
  attackPosX = new Int16();
  attackPosY = new Int16();
  attaLvl = new Int16();
  targetHp = 0;
  targetPosX = new Int16();
  targetPosY = new Int16();
  /** One of `MapType`. */
  targetType = new Int16();
  targetLevel = new Int16();
}

export class FieldBossTeamMsgVo extends BaseMsg {
  embattleId = new Int8();
  hp = 0;
}

export class FieldBossTeamDetailMsgVo extends BaseMsg {
  playerId = new Int64();
  playerName = '';
  headId = new Int16();
  teamVoArray = [new FieldBossTeamMsgVo()];
}

class AtTile extends BaseCmd {
  posX = new Int16();
  posY = new Int16();
}

export class C_FIELD_BOSS_JOIN extends AtTile {
  static readonly CMD = 25213;
  attackId = new Int64();
  embattleId = new Int8();
}

export class M_FIELD_BOSS_TEAM_DETAIL extends BaseMsg {
  static readonly MSG = 25233;
  posX = new Int16();
  posY = new Int16();
  attackId = new Int64();
  teamDetailVoArray = [new FieldBossTeamDetailMsgVo()];
}

/** Asks for the awards and the state of the purchases. */
export class C_FIELD_BOSS_PANEL_INFO extends SteadyCmd {
  static readonly CMD = 51700;
}

/** The purchases of tokens, with which players claim the awards. */
export class M_FIELD_BOSS_PANEL_INFO extends BaseMsg {
  static readonly MSG = 51701;
  boughtCount = new Int8();
  maxCount = new Int8();
}

export class M_FIELD_BOSS_AWARD_INIT extends BaseMsg {
  static readonly MSG = 51702;
  awardVoArray = [new FieldBossAwardMsgVo()];
}

export class M_FIELD_BOSS_AWARD_UPDATE extends BaseMsg {
  static readonly MSG = 51703;
  awardVoArray = [new FieldBossAwardMsgVo()];
}

export class M_FIELD_BOSS_AWARD_DELETE extends BaseMsg {
  static readonly MSG = 51704;
  awardIdArray = [new Int8()];
}

export class C_FIELD_BOSS_AWARD_RECEIVE extends SteadyCmd {
  static readonly CMD = 51705;
  id = new Int8();
}

export class C_FIELD_BOSS_AWARD_DELETE extends SteadyCmd {
  static readonly CMD = 51706;
  id = new Int8();
}

export class C_FIELD_BOSS_BUY_PROP extends BaseCmd {
  static readonly CMD = 51707;
  count = new Int8();
}

export class C_FIELD_BOSS_WAR_LIST extends SteadyCmd {
  static readonly CMD = 51708;
}

export class M_FIELD_BOSS_WAR_LIST extends BaseMsg {
  static readonly MSG = 51709;
  bossVoArray = [new FieldBossWarMsgVo()];
}

export class C_FIELD_BOSS_WAR_DATA extends SteadyCmd {
  static readonly CMD = 51710;
  posX = new Int16();
  posY = new Int16();
}

export class M_FIELD_BOSS_WAR_DATA extends BaseMsg {
  static readonly MSG = 51711;
  posX = new Int16();
  posY = new Int16();
  /** The mass of the player's nation. Empty if there is none. */
  bossVoArray = [new FieldBossWarMsgVo()];
}

/** Answered like `C_FIELD_BOSS_WAR_DATA`. */
export class C_FIELD_BOSS_MASS extends AtTile {
  static readonly CMD = 51712;
  /** How long players can join. 1: 45 seconds, 2: 3 minutes, 3: 5 minutes, 4: 10 minutes. */
  massTime = new Int8();
}

export class C_FIELD_BOSS_BACK extends BaseCmd {
  static readonly CMD = 51713;
  embattleId = new Int8();
}

export class C_FIELD_BOSS_TEAM_DETAIL extends AtTile {
  static readonly CMD = 51714;
  attackId = new Int64();
}

export class M_FIELD_BOSS_PROTO_RETURN extends BaseMsg {
  static readonly MSG = 51715;
  /** 0 for success, or the id of the text that tells the reason. */
  code = 0;
}
