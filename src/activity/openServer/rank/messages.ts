/*
 * Describes the messages of the three rankings as they travel between client and server. A request
 * and its answer share a number, such as 54431, and the prize table comes under a number of its
 * own. Fields of type `Int16` and `Int64` are wrappers, which the records unwrap before the rest
 * of the code uses them.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { AwardMsgVo, LevelAwardMsgVo } from '../target/messages';

export class HallRankMsgVo extends BaseMsg {
  playerId = new Int64();
  playerRank = new Int16();
  playerValue = 0;
  playerName = '';
}

/**
 * Carries no place: its index in `rankAward` decides which place it belongs to.
 */
export class PlaceAwardMsgVo extends BaseMsg {
  award = [new AwardMsgVo()];
}

/**
 * Both ends belong to the range, so a prize for a single place has `lv_1` equal to `lv_2`.
 */
export class PlaceRangeMsgVo extends BaseMsg {
  lv_1 = new Int16();
  lv_2 = new Int16();
  opActLevelAward = [new LevelAwardMsgVo()];
}

export class M_ACTIVITY_QM_FIGHT_RANK_CFG extends BaseMsg {
  static readonly MSG = 54430;
  rankAward = [new PlaceAwardMsgVo()];
}

export class C_ACTIVITY_QM_FIGHT_RANK_INFO extends SteadyCmd {
  static readonly CMD = 54431;
}

export class M_ACTIVITY_QM_FIGHT_RANK_INFO extends BaseMsg {
  static readonly MSG = 54431;
  /** Sorted from the first place to the last. */
  rankMsg = [new HallRankMsgVo()];
}

export class M_QM_HERO_NUM_RANK_CFG extends BaseMsg {
  static readonly MSG = 54440;
  cfg = [new PlaceRangeMsgVo()];
}

export class C_QM_HERO_NUM_RANK_INFO extends SteadyCmd {
  static readonly CMD = 54441;
}

export class M_QM_HERO_NUM_RANK_INFO extends BaseMsg {
  static readonly MSG = 54441;
  /** Sorted from the last place to the first. */
  rankMsg = [new HallRankMsgVo()];
}

export class M_QM_MAIN_CITY_RANK_CFG extends BaseMsg {
  static readonly MSG = 54450;
  cfg = [new PlaceRangeMsgVo()];
}

export class C_QM_MAIN_CITY_RANK_INFO extends SteadyCmd {
  static readonly CMD = 54451;
}

export class M_QM_MAIN_CITY_RANK_INFO extends BaseMsg {
  static readonly MSG = 54451;
  /** Sorted from the last place to the first. */
  rankMsg = [new HallRankMsgVo()];
}
