import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { Comkv32_8MsgVo } from '#core/wire/messages';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** The player's score of one kind. */
export class ComAttr8_64MsgVo extends BaseMsg {
  /** One of the kinds that the system parameter 1213 lists. */
  key = new Int8();
  value = new Int64();
}

export class StrongestArmyRankMsgVo extends BaseMsg {
  rank = new Int16();
  /** Its last four digits are the number that players see. */
  serverId = 0;
  playerId = new Int64();
  playerName = '';
  vip = new Int16();
  level = new Int16();
  /** The nation. 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int16();
  avatar = 0;
  headFrame = new Int16();
  score = new Int64();
}

export class M_STRONGEST_ARMY_INFO extends BaseMsg {
  static readonly MSG = 26271;
  startTime = 0;
  endTime = 0;
  /** Until then goals can still be claimed. */
  showEndTime = 0;
  score = new Int64();
  typeScoreList = [new ComAttr8_64MsgVo()];
  /** The states of the goals. 1: not reached, 2: can be claimed, 3: claimed. The same goes for the other lists. */
  privateGoalList = [new Comkv32_8MsgVo()];
  serverScore = new Int64();
  serverGoalList = [new Comkv32_8MsgVo()];
}

export class C_STRONGEST_ARMY_INFO extends SteadyCmd {
  static readonly CMD = 56220;
}

export class M_STRONGEST_ARMY_PRIVATE_GOAL_UPDATE extends BaseMsg {
  static readonly MSG = 56220;
  score = new Int64();
  typeScoreList = [new ComAttr8_64MsgVo()];
  privateGoalList = [new Comkv32_8MsgVo()];
}

/** Claims a goal of one of the `GoalType`s. */
export class C_STRONGEST_ARMY_DRAW extends SteadyCmd {
  static readonly CMD = 56221;
  /** 1: one of the player's own goals, 2: one of his server's. */
  type = new Int8();
  id = 0;
}

export class M_STRONGEST_ARMY_SERVER_GOAL_UPDATE extends BaseMsg {
  static readonly MSG = 56221;
  serverScore = new Int64();
  serverGoalList = [new Comkv32_8MsgVo()];
}

export class C_STRONGEST_ARMY_RANK extends SteadyCmd {
  static readonly CMD = 56222;
  /** One of the `RankType`s. */
  type = new Int8();
}

export class M_STRONGEST_ARMY_RANK extends BaseMsg {
  static readonly MSG = 56222;
  /** 1: all players, 2: the players of the same server, 3: the servers. */
  type = new Int8();
  rankList = [new StrongestArmyRankMsgVo()];
  myRank = new StrongestArmyRankMsgVo();
}
