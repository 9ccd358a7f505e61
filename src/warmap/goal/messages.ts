import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { FightCmd } from '#core/wire/FightCmd';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export class M_WORLD_GOAL_MY_INFO extends BaseMsg {
  static readonly MSG = 26041;
  bossLeftTimes = new Int16();
  /** How many attacks the player has bought today. */
  bossBuyTimes = new Int16();
  /** A row of the table `worldGoal`; higher than all rows once all goals are complete. */
  targetId = new Int8();
  progress = 0;
  totalProgress = 0;
  /** 2 when the goal's award can be claimed, 0 or 1 before that. */
  states = new Int8();
  /** The nation that has completed the goal. 0: none, 1: Wei, 2: Wu, 3: Shu. */
  finishCampId = new Int8();
  /** 1 while nobody may enter the provinces. */
  goalAreaStatus = new Int8();
}

/** The fields mean the same as in `M_WORLD_GOAL_MY_INFO`. */
export class M_WORLD_GOAL_UPDATE extends BaseMsg {
  static readonly MSG = 26042;
  targetId = new Int8();
  progress = 0;
  totalProgress = 0;
  states = new Int8();
  finishCampId = new Int8();
}

export class WorldGoalHeroExpRewardMsgVo extends BaseMsg {
  tid = 0;
  lv = new Int16();
  exp = new Int16();
  newLv = new Int16();
  newExp = new Int16();
  addExp = 0;
}

export class C_WORLD_GOAL_BOSS_INFO extends SteadyCmd {
  static readonly CMD = 47600;
}

export class M_WORLD_GOAL_BOSS_INFO extends BaseMsg {
  static readonly MSG = 47600;
  leftHp = 0;
  totalHp = 0;
}

/** Claims the goal's award. The server answers with the next goal. */
export class C_WORLD_GOAL_AWARD extends SteadyCmd {
  static readonly CMD = 47601;
  targetId = new Int8();
}

/** Buys one attack on the boss. */
export class C_WORLD_GOAL_BUY_TIMES extends BaseCmd {
  static readonly CMD = 47602;
}

export class C_WORLD_GOAL_BOSS_BATTLE extends FightCmd {
  static readonly CMD = 47603;
  embattleId = new Int8();
}

export class C_WORLD_GOAL_BATTLE_RESULT extends SteadyCmd {
  static readonly CMD = 47604;
}

export class M_WORLD_GOAL_BATTLE_RESULT extends BaseMsg {
  static readonly MSG = 47604;
  heroList = [new WorldGoalHeroExpRewardMsgVo()];
  itemList = [new PropBaseMsgVo()];
}
