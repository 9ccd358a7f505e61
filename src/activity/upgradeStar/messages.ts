/*
 * Declares the messages of the star race. The controller listens for those named M_ and sends
 * those named C_. A request shares its number with its answer, as 58602 does for the ranking.
 * Every list field starts with one sample element, from which TypeScript infers the element type.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/** A box, and the stars that open it. */
class GodHeroStarStageMsgVo extends BaseMsg {
  id = 0;
  needNum = 0;
  awardList = [new PropBaseMsgVo()];
}

/**
 * The awards for a range of places, bounded by min and max.
 */
class GodHeroStarRankAwardMsgVo extends BaseMsg {
  min = new Int16();
  max = new Int16();
  awardList = [new PropBaseMsgVo()];
}

/**
 * Of these fields the manager keeps the id, the name, the stars and the place.
 */
class GodHeroStarRankInfoMsgVo extends BaseMsg {
  playerId = new Int64();
  name = '';
  avatar = 0;
  vip = new Int8();
  lvl = new Int16();
  camp = new Int8();
  headFrame = new Int16();
  /** 0 if nobody has taken this place. */
  maxStars = 0;
  rank = new Int16();
}

export class M_AA_GODHERO_STAR_CFG extends BaseMsg {
  static readonly MSG = 58600;
  heroId = 0;
  stageList = [new GodHeroStarStageMsgVo()];
  rankList = [new GodHeroStarRankAwardMsgVo()];
}

export class M_AA_GODHERO_STAR_INFO extends BaseMsg {
  static readonly MSG = 58601;
  maxStars = 0;
  /** The ids of the boxes that have been opened. */
  idList = [0];
}

export class C_AA_GODHERO_STAR_RANK_LIST extends SteadyCmd {
  static readonly CMD = 58602;
}

export class M_AA_GODHERO_STAR_RANK_LIST extends BaseMsg {
  static readonly MSG = 58602;
  list = [new GodHeroStarRankInfoMsgVo()];
}

export class C_AA_GODHERO_STAR_STAGE_DRAW extends SteadyCmd {
  static readonly CMD = 58603;
  id = 0;
}

/**
 * Carries no awards, so the controller takes them from the configured box with the same id.
 */
export class M_AA_GODHERO_STAR_STAGE_DRAW extends BaseMsg {
  static readonly MSG = 58603;
  /** 0 if the box has been opened. */
  succ = 0;
  id = 0;
}
