import { BaseMsg } from '#core/wire/BaseMsg';
import { FightCmd } from '#core/wire/FightCmd';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { Comkv32_8MsgVo } from '#core/wire/messages';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { ComPropNumMsgVo } from '#items/prop/messages';
import { ThousandFloorsTowerDeployMonsterMsgVo } from '../stage/messages';

export class GodHeroRoadPassMsgVo extends BaseMsg {
  id = 0;
  /** For each star's number, 1 if it is won. */
  starList = [new Comkv32_8MsgVo()];
}

export class GodHeroRoadRankInfoMsgVo extends BaseMsg {
  rank = new Int16();
  playId = new Int64();
  playName = '';
  vipLvl = new Int16();
  playLvl = new Int16();
  /** 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int16();
  headId = 0;
  headFrame = new Int16();
  star = 0;
}

export class C_GOD_HERO_ROAD_INFO extends SteadyCmd {
  static readonly CMD = 51300;
}

/** The stages' stars. The server sends this after every win, and no other message changes them. */
export class M_GOD_HERO_ROAD_INFO extends BaseMsg {
  static readonly MSG = 26222;
  passList = [new GodHeroRoadPassMsgVo()];
  /** How many stages the player can still pass for the first time today. */
  leftCount = 0;
  /** The stage whose daily award the player gets. */
  dayAwardId = 0;
  /** 0: not claimed yet, 1: claimed. */
  dayAwardState = new Int8();
  /** 0: locked, 1: claimable, 2: claimed. */
  starAwardList = [new Comkv32_8MsgVo()];
}

export class C_GOD_HERO_ROAD_BATTLE extends FightCmd {
  static readonly CMD = 51301;
  id = 0;
}

export class M_GOD_HERO_ROAD_REPORT extends BaseMsg {
  static readonly MSG = 26226;
  passInfo = new GodHeroRoadPassMsgVo();
  awardList = [new ComPropNumMsgVo()];
  leftCount = 0;
  dayAwardId = 0;
  /** An award that is left out is locked. */
  starAwardUpdate = [new Comkv32_8MsgVo()];
}

export class C_GOD_HERO_ROAD_VIEW extends SteadyCmd {
  static readonly CMD = 51302;
  id = 0;
}

export class M_GOD_HERO_ROAD_VIEW extends BaseMsg {
  static readonly MSG = 51302;
  id = 0;
  heroList = [new ThousandFloorsTowerDeployMonsterMsgVo()];
}

export class C_GOD_HERO_ROAD_DAY_AWARD extends SteadyCmd {
  static readonly CMD = 51303;
}

export class M_GOD_HERO_ROAD_DAY_AWARD extends BaseMsg {
  static readonly MSG = 51303;
  /** The new `dayAwardState`. */
  status = new Int8();
  awardList = [new ComPropNumMsgVo()];
}

export class C_GOD_HERO_ROAD_STAR_AWARD extends SteadyCmd {
  static readonly CMD = 51304;
  awardId = 0;
}

export class M_GOD_HERO_ROAD_STAR_AWARD extends BaseMsg {
  static readonly MSG = 51304;
  awardId = 0;
  awardList = [new ComPropNumMsgVo()];
}

export class C_GOD_HERO_ROAD_RANK extends SteadyCmd {
  static readonly CMD = 51305;
}

export class M_GOD_HERO_ROAD_RANK extends BaseMsg {
  static readonly MSG = 51305;
  star = 0;
  myRank = new Int16();
  rankList = [new GodHeroRoadRankInfoMsgVo()];
}
