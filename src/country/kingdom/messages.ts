/*
 * Defines the messages exchanged with the server for the contest, together with the records nested
 * in them. The initial value of a field also fixes its type: wrappers for the sized integers, a
 * plain number elsewhere. Readers must therefore unwrap some fields with `.value` and use others
 * directly. The state of the whole contest comes in one message, while later changes to the
 * player's goals, the nation's goals and the rankings have messages of their own.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { RankedPlayerMsgVo } from '#social/chart/RankedPlayerMsgVo';

export class StrongestKingdomPrivateGoalMsgVo extends BaseMsg {
  /** A row of the table `kingdomGoal`. */
  id = 0;
  /** 1: running, 2: claimable, 3: claimed. */
  status = new Int8();
}

class StrongestKingdomCampGoalMsgVo extends StrongestKingdomPrivateGoalMsgVo {}

export class StrongestKingdomStageInfoMsgVo extends BaseMsg {
  /**
   * A plain number here, but an `Int16` in the update messages, so the two can't be compared
   * without unwrapping.
   */
  stageId = 0;
  startTime = 0;
  endTime = 0;
  /**
   * The records turn the 64-bit scores into numbers by way of their text, which is exact up to
   * 2^53.
   */
  privateScore = new Int64();
  campScore = new Int64();
  privateGoalList = [new StrongestKingdomPrivateGoalMsgVo()];
  campGoalList = [new StrongestKingdomCampGoalMsgVo()];
}

export class StrongestKingdomCampRankMsgVo extends BaseMsg {
  rank = new Int16();
  /** 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int16();
  score = new Int64();
}

class StrongestKingdomRankMsgVo extends RankedPlayerMsgVo {
  score = new Int64();
}

export class M_STRONGEST_KINGDOM_INFO extends BaseMsg {
  static readonly MSG = 26150;
  /** Only the tables' rows with this `cycle` apply. */
  cycle = new Int16();
  /** 0 if no stage is running. */
  stageId = new Int16();
  startTime = 0;
  endTime = 0;
  stageList = [new StrongestKingdomStageInfoMsgVo()];
  campRankList = [new StrongestKingdomCampRankMsgVo()];
}

/**
 * Carries only the player's side of one stage. The nation's side has its own message, so either
 * can change without the other.
 */
export class M_STRONGEST_KINGDOM_PRIVATE_UPDATE extends BaseMsg {
  static readonly MSG = 26151;
  cycle = new Int16();
  stageId = new Int16();
  privateScore = new Int64();
  privateGoalList = [new StrongestKingdomPrivateGoalMsgVo()];
}

export class M_STRONGEST_KINGDOM_CAMP_UPDATE extends BaseMsg {
  static readonly MSG = 26152;
  cycle = new Int16();
  stageId = new Int16();
  campScore = new Int64();
  campGoalList = [new StrongestKingdomCampGoalMsgVo()];
}

export class C_STRONGEST_KINGDOM_INFO extends SteadyCmd {
  static readonly CMD = 47450;
}

export class C_STRONGEST_KINGDOM_CAMP_RANK extends SteadyCmd {
  static readonly CMD = 47451;
}

export class M_STRONGEST_KINGDOM_CAMP_RANK extends BaseMsg {
  /**
   * The requests for rankings share their number with the answer, here 47451; one number must be
   * changed together with the other.
   */
  static readonly MSG = 47451;
  campRankList = [new StrongestKingdomCampRankMsgVo()];
}

/**
 * The common form of the stage's ranking and the whole contest's. The player's own entry is
 * separate from the list, so it can be given even if he isn't listed.
 */
export class KingdomRankingMsg extends BaseMsg {
  rankList = [new StrongestKingdomRankMsgVo()];
  myRank = new StrongestKingdomRankMsgVo();
}

/**
 * The answer names neither cycle nor stage, so its receiver has to know what was asked for.
 */
export class C_STRONGEST_KINGDOM_STAGE_RANK extends SteadyCmd {
  static readonly CMD = 47452;
  cycle = new Int16();
  stageId = new Int16();
}

export class M_STRONGEST_KINGDOM_STAGE_RANK extends KingdomRankingMsg {
  static readonly MSG = 47452;
}

export class C_STRONGEST_KINGDOM_RANK extends SteadyCmd {
  static readonly CMD = 47453;
}

export class M_STRONGEST_KINGDOM_RANK extends KingdomRankingMsg {
  static readonly MSG = 47453;
}

/** Claims a goal of the player, or one of his nation. */
export class C_STRONGEST_KINGDOM_DRAW extends SteadyCmd {
  static readonly CMD = 47454;
  /**
   * The goal's id is all that is sent, so the ids of players' and nations' goals must not overlap.
   */
  id = 0;
}
