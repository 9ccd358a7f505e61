import { BaseMsg } from '#core/wire/BaseMsg';
import { FightCmd } from '#core/wire/FightCmd';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { FightRoundMsgVo } from './roundMessages';

export class FightHeroMsgVo extends BaseMsg {
  /** The unit's fighting id, which is valid only within this fight. */
  id = 0;
  tid = 0;
  lv = new Int16();
  hp = 0;
  hpTemp = 0;
  maxHp = 0;
  /** The unit's place in its team, from 1. */
  pos = new Int8();
  angerValue = new Int8();
  maxAngerValue = new Int8();
  model = 0;
  quality = new Int8();
  star = new Int16();
}

export class FightGodWeaponMsgVo extends BaseMsg {
  /** The fighting id; 0 if the side has no god weapon. */
  id = 0;
  tId = 0;
  lvl = new Int16();
  skillLv = new Int16();
  refineLv = new Int16();
  anger = new Int16();
  maxAnger = new Int16();
  /** The form that the weapon has; 0 for its own shape. */
  changeId = 0;
}

export class FightPetMsgVo extends BaseMsg {
  id = 0;
  pos = new Int8();
  petId = 0;
  petModelId = new Int16();
  star = new Int16();
}

export class FightStatisticsHeroMsgVo extends BaseMsg {
  id = new Int64();
  heroId = 0;
  /** The damage that the hero has dealt. */
  kill = new Int64();
  realKill = new Int64();
  /** The troops that he has lost. */
  dead = new Int64();
  realDead = new Int64();
  recoveryHp = new Int64();
}

export class FightStatisticsGodWeaponMsgVo extends BaseMsg {
  id = new Int64();
  godWeaponId = 0;
  /** The damage that the weapon has dealt. */
  kill = new Int64();
  realKill = new Int64();
  recoveryHp = new Int64();
}

export class FightPetStatisticsMsgVo extends BaseMsg {
  id = new Int64();
  petId = 0;
  /** The damage that the pet has dealt. */
  kill = new Int64();
  realKill = new Int64();
  recoveryHp = new Int64();
}

export class FightStatisticsSideMsgVo extends BaseMsg {
  heroDeadNum = new Int8();
  heroTotalNum = new Int8();
  realDamage = new Int64();
  hpLoss = new Int64();
  totalHp = new Int64();
  maxHp = new Int64();
  damage = new Int64();
  hpLoss1 = new Int64();
  totalHp1 = new Int64();
  maxHp1 = new Int64();
  recoveryHp = new Int64();
  heroStatistics = [new FightStatisticsHeroMsgVo()];
  godWeaponStatistics = new FightStatisticsGodWeaponMsgVo();
  petStatistics = [new FightPetStatisticsMsgVo()];
}

export class FightStatisticsMsgVo extends BaseMsg {
  attackSide = new FightStatisticsSideMsgVo();
  defenceSide = new FightStatisticsSideMsgVo();
}

/** The fields that all three messages of a fight share. Each message decides where they stand among its own fields. */
export class FightBodyMsgVo extends BaseMsg {
  defName = '';
  defLv = new Int16();
  defHeadPic = 0;
  /** 0 if the attacker has won, else 1. */
  result = new Int8();
  attHeroList = [new FightHeroMsgVo()];
  attSubbedHeroList = [new FightHeroMsgVo()];
  attFight = 0;
  attGodWeapon = new FightGodWeaponMsgVo();
  /** The side's row in the table `fightTired`; 0 if it isn't tired. */
  attTiredId = new Int16();
  attPetList = [new FightPetMsgVo()];
  attPetUnlockNum = new Int8();
  defHeroList = [new FightHeroMsgVo()];
  defSubbedHeroList = [new FightHeroMsgVo()];
  defFight = 0;
  defGodWeapon = new FightGodWeaponMsgVo();
  defTiredId = new Int16();
  defPetList = [new FightPetMsgVo()];
  defPetUnlockNum = new Int8();
  roundVoArray = [new FightRoundMsgVo()];
  statistics = new FightStatisticsMsgVo();
}

/** A new fight, which also has the numbers of the dead. A replay hasn't. */
export class LiveFightMsgVo extends FightBodyMsgVo {
  /** One of `FightType`. */
  type = new Int8();
  attDeadNum = new Int8();
  attTotalNum = new Int8();
  defDeadNum = new Int8();
  defTotalNum = new Int8();
}

const SIDE = ['HeroList', 'SubbedHeroList', 'Fight', 'GodWeapon', 'TiredId', 'PetList', 'PetUnlockNum'];
const SIDES = ['att', 'def'].flatMap((side) => SIDE.map((name) => side + name));
const DEFENDER = ['defName', 'defLv', 'defHeadPic'];
const WALL = ['defWallId', 'defWallHp'];
const LIVE_END = ['roundVoArray', 'attDeadNum', 'attTotalNum', 'defDeadNum', 'defTotalNum', 'statistics'];

/** A single new fight of any mode, in spite of its name. */
export class M_CITY_ATTACK extends LiveFightMsgVo {
  static readonly MSG: number = 13005;
  id = new Int64();
  /** The campaign's city; 0 for none. */
  sceneId = new Int16();
  defWallId = new Int16();
  defWallHp = 0;

  override initList(): void {
    this.gPropertyList = ['id', 'type', 'sceneId', ...DEFENDER, 'result', ...SIDES, ...WALL, ...LIVE_END];
  }
}

/** The tutorial's first battle. The client asks for it in advance. */
export class M_GUIDE_BATTLE_DATA extends M_CITY_ATTACK {
  static override readonly MSG: number = 43003;
}

/** One fight of a new series. */
export class FightDataMsgVo extends LiveFightMsgVo {
  atkName = '';
  atkLv = new Int16();
  atkHeadPic = 0;

  override initList(): void {
    this.gPropertyList = ['type', 'atkName', 'atkLv', 'atkHeadPic', ...DEFENDER, 'result', ...SIDES, ...LIVE_END];
  }
}

/** One fight of a replay. */
export class FightPlayBackMsgVo extends FightBodyMsgVo {
  attackerId = new Int64();
  /** 0 if the defender isn't a player. */
  defenderId = new Int64();
  attName = '';
  attLv = new Int16();
  attHeadPic = 0;
  defWallId = 0;
  defWallHp = 0;

  override initList(): void {
    const players = ['attackerId', 'defenderId', 'attName', 'attLv', 'attHeadPic', ...DEFENDER];
    this.gPropertyList = ['result', ...players, ...SIDES, ...WALL, 'roundVoArray', 'statistics'];
  }
}

export class M_FIGHT_DATA_LIST extends BaseMsg {
  static readonly MSG = 38001;
  list = [new FightDataMsgVo()];
}

export class M_FIGHT_PLAY_BACK extends BaseMsg {
  static readonly MSG = 27071;
  playBackId = '';
  /** One of `FightType`. */
  type = new Int8();
  /** 0 if the attacker has won, else 1. The name is misspelt as in the server's protocol. */
  resurlt = new Int8();
  fightList = [new FightPlayBackMsgVo()];
}

/** Asks for a fight of somebody's battle log. */
export class C_FIGHT_PLAY_BACK extends FightCmd {
  static readonly CMD = 38002;
  fightId = '';
  playerId = new Int64();
}

export class C_UPDATE_PLAY extends SteadyCmd {
  static readonly CMD = 38003;
  /** The speed at which battles are shown, from 1 to 3. */
  rate = new Int8();
}

export class HeroFightExpRewardMsgVo extends BaseMsg {
  tid = new Int16();
  lv = new Int16();
  newLv = new Int16();
  /** The hero's progress within his level, in ten thousandths. */
  exp = new Int16();
  newExp = new Int16();
  addExp = 0;
}
