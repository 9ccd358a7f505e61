import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { FightCmd } from '#core/wire/FightCmd';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { Prop64BaseMsgVo } from '#items/prop/messages';
import { ThousandFloorsTowerDeployMonsterMsgVo } from '../stage/messages';

export class ThousandFloorsTowerStageAwardMsgVo extends BaseMsg {
  /** The row of the table `towerStageAward`. */
  stage = new Int16();
  /** 0: locked, 1: claimable, 2: claimed. */
  state = new Int8();
}

export class ThousandFloorsTowerPlayBackMsgVo extends BaseMsg {
  playerId = new Int64();
  playBackId = '';
  playerName = '';
  avatar = 0;
  vipLevel = new Int16();
  /** 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int16();
  fight = 0;
}

export class ThousandFloorsTowerRankMsgVo extends BaseMsg {
  rank = new Int16();
  playerId = new Int64();
  playerName = '';
  vipLv = new Int16();
  playerLv = new Int16();
  /** 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int16();
  headId = 0;
  headFrameId = new Int16();
  floor = new Int16();
}

export class C_THOUSAND_FLOORS_TOWER_MY_INFO extends SteadyCmd {
  static readonly CMD = 26080;
}

export class M_THOUSAND_FLOORS_TOWER_MY_INFO extends BaseMsg {
  static readonly MSG = 26080;
  passFloor = new Int16();
  maxFloor = new Int16();
  remainTimes = new Int8();
  maxTimes = new Int8();
  buyTimes = new Int8();
  maxBuyTimes = new Int8();
  stageAwardList = [new ThousandFloorsTowerStageAwardMsgVo()];
}

export class C_THOUSAND_FLOORS_TOWER_FLOOR_INFO extends SteadyCmd {
  static readonly CMD = 26084;
  floor = new Int16();
}

export class M_THOUSAND_FLOORS_TOWER_FLOOR_INFO extends BaseMsg {
  static readonly MSG = 26084;
  floor = new Int16();
  deployMonsterList = [new ThousandFloorsTowerDeployMonsterMsgVo()];
  /** Who has won this floor with the least power. */
  minFightPlayer = new ThousandFloorsTowerPlayBackMsgVo();
  /** The player's power in his own win. */
  fight = 0;
  /** The replay of his own win; empty if there is none. */
  playerbackId = '';
}

export class C_THOUSAND_FLOORS_TOWER_BUY_TIMES extends BaseCmd {
  static readonly CMD = 50400;
  times = new Int8();
}

export class M_THOUSAND_FLOORS_TOWER_BUY_TIMES extends BaseMsg {
  static readonly MSG = 50400;
  /** 0 for success, else the id of the text that says why not. */
  result = 0;
  buyTimes = new Int8();
  remainTimes = new Int8();
}

export class C_THOUSAND_FLOORS_TOWER_BATTLE extends FightCmd {
  static readonly CMD = 50401;
  floor = new Int16();
  isSweep = new Int8();
}

/** The awards for a win, which come before the fight, or for a sweep. */
export class M_THOUSAND_FLOORS_TOWER_REPORT extends BaseMsg {
  static readonly MSG = 50401;
  /** 0 for success, else the id of the text that says why not. */
  result = 0;
  floor = new Int16();
  isSweep = new Int8();
  awardList = [new Prop64BaseMsgVo()];
}

export class C_THOUSAND_FLOORS_TOWER_GET_STAGE_AWARD extends SteadyCmd {
  static readonly CMD = 50402;
  stage = new Int16();
}

export class M_THOUSAND_FLOORS_TOWER_GET_STAGE_AWARD extends BaseMsg {
  static readonly MSG = 50402;
  /** 0 for success, else the id of the text that says why not. */
  result = 0;
  stage = new Int16();
}

export class C_THOUSAND_FLOORS_TOWER_RANK extends SteadyCmd {
  static readonly CMD = 50403;
}

export class M_THOUSAND_FLOORS_TOWER_RANK extends BaseMsg {
  static readonly MSG = 50403;
  myRank = new Int16();
  myFloor = new Int16();
  rankList = [new ThousandFloorsTowerRankMsgVo()];
}
