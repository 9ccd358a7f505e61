import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';
import { AttMsgVo } from '../att/messages';
import type { PetQueuePosCmdVo } from '../pet/messages';
import {
  type HeroBattleCmdVo,
  type HeroBattleListCmdVo,
  HeroBattleListMsgVo,
  HeroInfoMsgVo,
  HeroUpgradeMsgVo,
  HeroUpgradeMsgVo2,
} from './records';

/** Asks for the player's heroes, for all whom he has ever owned, and for his teams. */
export class C_HERO_LIST extends SteadyCmd {
  static readonly CMD = 37001;
}

export const LevelUpType = { ONE: 1, TEN: 2 } as const;

export class C_HERO_LEVEL_UP extends BaseCmd {
  static readonly CMD = 37002;
  heroId = 0;
  /** 1: one level, 2: ten levels. */
  type = new Int8();
}

export const EquipChangeType = { WEAR: 1, TAKE_OFF: 2 } as const;

export class C_HERO_EQUIP extends BaseCmd {
  static readonly CMD = 37003;
  /** 1: puts the piece on, 2: takes it off. */
  type = new Int8();
  heroId = 0;
  propId = 0;
}

/** Asks for a hero's attributes after his next star. */
export class C_HERO_STAR_PANEL extends SteadyCmd {
  static readonly CMD = 37004;
  heroId = 0;
}

export class C_BATTLE_DEPLOY extends SteadyCmd {
  static readonly CMD = 37301;
  /** One of `EmbattleId`. */
  battleId = new Int8();
  godWeaponId = new Int16();
  heroList: HeroBattleCmdVo[] = [];
  petPosList: PetQueuePosCmdVo[] = [];
}

export class C_BATTLE_DEPLOY_MULTI extends SteadyCmd {
  static readonly CMD = 37302;
  list: HeroBattleListCmdVo[] = [];
}

export class C_HERO_LOCK extends SteadyCmd {
  static readonly CMD = 37009;
  heroId = 0;
  isLock = new Int8();
}

/** Recruits a hero with his debris. */
export class C_HERO_RECRUIT extends SteadyCmd {
  static readonly CMD = 37010;
  heroId = 0;
}

export class C_VIEW_OTHER_HERO extends SteadyCmd {
  static readonly CMD = 37011;
  playerId = new Int64();
  heroId = 0;
}

export class C_HERO_SHARE_COUNT extends SteadyCmd {
  static readonly CMD = 37012;
}

export class C_HERO_DETAIL extends SteadyCmd {
  static readonly CMD = 37013;
  heroId = 0;
}

export class M_HERO_LIST extends BaseMsg {
  static readonly MSG = 37001;
  heroList = [new HeroInfoMsgVo()];
}

/** A hero who is new or has changed. */
export class M_HERO_UPDATE extends BaseMsg {
  static readonly MSG = 37002;
  hero = new HeroInfoMsgVo();
}

/** The values that change often, such as troops, level and experience. */
export class M_HERO_UPDATE_ATTR extends BaseMsg {
  static readonly MSG = 37003;
  heroId = 0;
  /** `CURRENT_DAI_BING_SHU`, `CURRENT_LEVEL`, `CURRENT_EXP` and `ZHENGBA_HP` of `AttType`. */
  attrList = [new AttMsgVo()];
}

/** Answers `C_HERO_STAR_PANEL`. It also comes after each step, after the hero's update. */
export class M_HERO_STAR_PANEL extends BaseMsg {
  static readonly MSG = 37004;
  preview = new HeroUpgradeMsgVo2();
}

export class M_HERO_STEP_PANEL extends BaseMsg {
  static readonly MSG = 37006;
  preview = new HeroUpgradeMsgVo();
}

export class M_BATTLE_DEPLOY extends BaseMsg {
  static readonly MSG = 37301;
  /** 0 for a success; otherwise the text that says why the team wasn't saved. */
  result = 0;
}

export class M_BATTLE_DEPLOY_MULTI extends BaseMsg {
  static readonly MSG = 37302;
  /** 0 for a success; otherwise the text that says why the teams weren't saved. */
  result = 0;
}

export class M_BATTLE_DEPLOY_LIST extends BaseMsg {
  static readonly MSG = 37303;
  list = [new HeroBattleListMsgVo()];
}

export class M_HERO_RECRUIT extends BaseMsg {
  static readonly MSG = 37010;
  heroId = 0;
}

export class M_VIEW_OTHER_HERO extends BaseMsg {
  static readonly MSG = 37011;
  hero = new HeroInfoMsgVo();
}

/** How many heroes the player has shared today. */
export class M_HERO_SHARE_COUNT extends BaseMsg {
  static readonly MSG = 37012;
  count = new Int16();
}

export class M_HERO_DETAIL extends BaseMsg {
  static readonly MSG = 37013;
  heroId = 0;
  totalAttr = [new AttMsgVo()];
  baseAttr = [new AttMsgVo()];
  appendAttr = [new AttMsgVo()];
}

/** Tells the client to present a new hero. The record of the hero comes in `M_HERO_UPDATE`. */
export class M_HERO_ADD extends BaseMsg {
  static readonly MSG = 37014;
  virtualHero = new HeroInfoMsgVo();
  /** One of `HeroSource`. */
  source = 0;
  /** The items that the player gets instead, if he already had this hero. */
  tranformProp = [new PropBaseMsgVo()];
}

export class M_HERO_DELETE extends BaseMsg {
  static readonly MSG = 37015;
  heroId = 0;
}

/** All heroes that the player has ever owned. */
export class M_HERO_HISTORY extends BaseMsg {
  static readonly MSG = 37016;
  heroIds = [0];
}

/** A hero whom the player owns for the first time. */
export class M_HERO_HISTORY_Info extends BaseMsg {
  static readonly MSG = 37017;
  heroId = 0;
}
