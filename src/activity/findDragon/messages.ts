/*
 * Defines what client and server exchange about the race. The server sends the configuration, the
 * player's own state and the ranking, and the client asks for the ranking or claims a box.
 * `rankId` names the race in both requests, and a request shares its number with its answer.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/** A box, and the points that open it. */
export class TreasureStageConfVo extends BaseMsg {
  id = 0;
  gradeNum = 0;
  awardList = [new PropBaseMsgVo()];
}

/**
 * Awards for a span of places, from `min` to `max`.
 */
export class TreasureRankConfVo extends BaseMsg {
  min = new Int16();
  max = new Int16();
  awardList = [new PropBaseMsgVo()];
}

/**
 * One row of the ranking, where `num` is the score and `rank` the place.
 */
export class TreasureRankVo extends BaseMsg {
  id = new Int64();
  name = '';
  num = 0;
  rank = new Int16();
}

export class MyTreasureRankInfoVo extends BaseMsg {
  accGrade = 0;
  /** The ids of the boxes that have been opened. */
  idList = [0];
}

export class M_ACT_TREASURE_RANK_INFO extends BaseMsg {
  static readonly MSG = 56800;
  beginTime = 0;
  endTime = 0;
  rankId = 0;
}

export class M_ACT_TREASURE_RANK_CFG extends BaseMsg {
  static readonly MSG = 56801;
  /** Sorted by points, the highest first. */
  stageList = [new TreasureStageConfVo()];
  rankList = [new TreasureRankConfVo()];
}

/**
 * Has the fields of its base class and adds just the message number.
 */
export class M_ACT_TREASURE_RANK_MY_INFO extends MyTreasureRankInfoVo {
  static readonly MSG = 56802;
}

export class C_ACT_TREASURE_RANK_LIST extends SteadyCmd {
  static readonly CMD = 56803;
  rankId = 0;
}

export class M_ACT_TREASURE_RANK_LIST extends BaseMsg {
  static readonly MSG = 56803;
  list = [new TreasureRankVo()];
}

/**
 * Claims the box `stageId` of the race `rankId`.
 */
export class C_ACT_TREASURE_RANK_DRAW extends SteadyCmd {
  static readonly CMD = 56804;
  rankId = 0;
  stageId = 0;
}

export class M_ACT_TREASURE_RANK_DRAW extends BaseMsg {
  static readonly MSG = 56804;
  /** 0 when the box has been opened. */
  succ = 0;
  /**
   * Tells which box the answer is about.
   */
  stageId = 0;
}
