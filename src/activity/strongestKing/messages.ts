/*
 * Declares what client and server tell each other about the contest: `M_` classes come in and
 * carry a number in `MSG`, `C_` classes go out and carry one in `CMD`. Small and 64-bit numbers
 * are wrapped in their own types, so readers have to unwrap them, as the manager and the records
 * do.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export class StrongestKingPrivateGoalMsgVo extends BaseMsg {
  id = 0;
  /** 1: not reached, 2: can be claimed, 3: claimed. */
  status = new Int8();
}

export class StrongestKingStageInfoMsgVo extends BaseMsg {
  stageId = 0;
  startTime = 0;
  endTime = 0;
  privateScore = new Int64();
  privateGoalList = [new StrongestKingPrivateGoalMsgVo()];
}

class StrongestKingRankMsgVo extends BaseMsg {
  rank = new Int16();
  playerId = new Int64();
  playerName = '';
  vip = new Int16();
  /** The nation. 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int16();
  avatar = 0;
  headFrame = new Int16();
  score = new Int64();
}

export class M_STRONGEST_KING_INFO extends BaseMsg {
  static readonly MSG = 26251;
  cycle = new Int16();
  /** The stage that is running; 0 for none. */
  stageId = new Int16();
  startTime = 0;
  endTime = 0;
  stageList = [new StrongestKingStageInfoMsgVo()];
}

/**
 * News of a single stage. The manager drops it if the cycle isn't the current one, and goals that
 * aren't listed keep their status.
 */
export class M_STRONGEST_KING_PRIVATE_UPDATE extends BaseMsg {
  static readonly MSG = 26252;
  cycle = new Int16();
  stageId = new Int16();
  privateScore = new Int64();
  privateGoalList = [new StrongestKingPrivateGoalMsgVo()];
}

/**
 * The common body of the stage's ranking and the whole contest's. `myRank` is the player's own
 * line, whose rank is 0 while he has no place.
 */
export class KingRankingMsg extends BaseMsg {
  rankList = [new StrongestKingRankMsgVo()];
  myRank = new StrongestKingRankMsgVo();
}

export class C_STRONGEST_KING_INFO extends SteadyCmd {
  static readonly CMD = 56200;
}

/** Claims a goal. */
export class C_STRONGEST_KING_DRAW extends SteadyCmd {
  static readonly CMD = 56201;
  cycle = new Int16();
  stageId = new Int16();
  /**
   * The id of the goal, as it stands in `privateGoalList`.
   */
  id = 0;
}

export class C_STRONGEST_KING_STAGE_RANK extends SteadyCmd {
  static readonly CMD = 56202;
  cycle = new Int16();
  stageId = new Int16();
}

/**
 * Has the same number as its request, unlike the contest's info, which is asked for with 56200 and
 * comes as 26251.
 */
export class M_STRONGEST_KING_STAGE_RANK extends KingRankingMsg {
  static readonly MSG = 56202;
}

export class C_STRONGEST_KING_RANK extends SteadyCmd {
  static readonly CMD = 56203;
}

export class M_STRONGEST_KING_RANK extends KingRankingMsg {
  static readonly MSG = 56203;
}
