/*
 * Declares what the season's activities exchange with the server. The client listens for the `M_`
 * classes and sends the `C_` ones, and the `Vo` classes are parts or bases of them. A command has
 * the same number as its answer, as with 56703 for the first gift's draw. A list starts with one
 * element, which gives the field its element type.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/** When an activity of the season runs, in the server's seconds. */
export class SeasonFirstPayInfoVo extends BaseMsg {
  actId = 0;
  beginTime = 0;
  endTime = 0;
}

/**
 * Has the same fields as its parent, and gives the rebate's times a type name of their own.
 */
export class SeasonReturnInfoVo extends SeasonFirstPayInfoVo {}

export class SeasonFirstPayMyInfoVo extends BaseMsg {
  /**
   * The gold paid so far. The gift is ready once this reaches `needGold`.
   */
  accGold = 0;
  /** 1 if the reward has been claimed. */
  isDraw = new Int8();
}

export class M_SEASON_FIRST_PAY_CFG extends BaseMsg {
  static readonly MSG = 56700;
  /**
   * While this is 0, the gift stays locked, however much has been paid.
   */
  needGold = 0;
  awardList = [new PropBaseMsgVo()];
}

export class M_SEASON_FIRST_PAY_INFO extends SeasonFirstPayInfoVo {
  static readonly MSG = 56701;
}

export class M_SEASON_FIRST_PAY_MY_INFO extends SeasonFirstPayMyInfoVo {
  static readonly MSG = 56702;
}

/**
 * Needs no fields, since there is only one gift to claim.
 */
export class C_SEASON_FIRST_PAY_DRAW extends SteadyCmd {
  static readonly CMD = 56703;
}

export class M_SEASON_FIRST_PAY_DRAW extends BaseMsg {
  static readonly MSG = 56703;
  /** 0 if the reward has been claimed. */
  succ = 0;
}

export class SeasonLoginDayVo extends BaseMsg {
  /**
   * Counts from 1, to match the manager's `getDayTimes`.
   */
  day = new Int8();
  awardList = [new PropBaseMsgVo()];
}

export class M_SEASON_LOGIN_CFG extends BaseMsg {
  static readonly MSG = 56710;
  /**
   * Holds the whole list, as the manager replaces its days with it and doesn't merge.
   */
  stageList = [new SeasonLoginDayVo()];
}

export class M_SEASON_LOGIN_INFO extends BaseMsg {
  static readonly MSG = 56711;
  beginTime = 0;
  endTime = 0;
}

export class M_SEASON_LOGIN_MY_INFO extends BaseMsg {
  static readonly MSG = 56712;
  /** The days that have been claimed. */
  drawList = [new Int8()];
}

export class C_SEASON_LOGIN_DRAW extends SteadyCmd {
  static readonly CMD = 56713;
  day = new Int8();
}

export class M_SEASON_LOGIN_DRAW extends BaseMsg {
  static readonly MSG = 56713;
  /** 0 if the reward has been claimed. */
  succ = 0;
  /**
   * Lets the controller find the awards to show, which the answer doesn't carry.
   */
  day = new Int8();
}

/** A pack. `itemId` is the `innerId` of the good that buys it. */
export class SeasonShopStageVo extends BaseMsg {
  itemId = 0;
  /**
   * How often the pack can be bought. The manager leaves out packs with a limit of 0.
   */
  limit = 0;
  awardList = [new PropBaseMsgVo()];
}

/**
 * How often the player has bought one pack. A pack without such an entry counts as bought 0 times.
 */
export class SeasonShopItemVo extends BaseMsg {
  itemId = 0;
  buyCount = 0;
}

export class M_SEASON_SHOP_CFG extends BaseMsg {
  static readonly MSG = 56720;
  stageList = [new SeasonShopStageVo()];
}

export class M_SEASON_SHOP_INFO extends SeasonFirstPayInfoVo {
  static readonly MSG = 56721;
}

export class M_SEASON_SHOP_MY_INFO extends BaseMsg {
  static readonly MSG = 56722;
  buyList = [new SeasonShopItemVo()];
}

export class M_SEASON_FEEDBACK_CFG extends BaseMsg {
  static readonly MSG = 56730;
  /**
   * The most gold that can be paid back.
   */
  maxGold = 0;
}

export class M_SEASON_FEEDBACK_INFO extends SeasonReturnInfoVo {
  static readonly MSG = 56731;
}

export class M_SEASON_FEEDBACK_MY_INFO extends BaseMsg {
  static readonly MSG = 56732;
  /**
   * The gold already paid back. With a maximum of 3000 and 60 used, 2940 is left.
   */
  useGold = 0;
}

export class SeasonSuperRichStageVo extends BaseMsg {
  /** The box's id. */
  index = 0;
  score = 0;
  awardList = [new PropBaseMsgVo()];
}

export class SeasonSuperRichRankVo extends BaseMsg {
  min = 0;
  max = 0;
  awardList = [new PropBaseMsgVo()];
}

export class SeasonSuperRichMyInfoVo extends BaseMsg {
  /** 1 shows the name. */
  isShowName = new Int8();
  score = 0;
  /** The ids of the boxes that have been opened. */
  drawList = [0];
}

/**
 * One player's row in the ranking. Its `score` is an `Int64`, while the player's own score in
 * `SeasonSuperRichMyInfoVo` is a plain number.
 */
export class SeasonSuperRichRankInfoMsgVo extends BaseMsg {
  rangking = new Int16();
  playId = new Int64();
  playerName = '';
  vip = new Int16();
  playerLvl = new Int16();
  camp = new Int16();
  headId = 0;
  headFrameId = new Int16();
  score = new Int64();
  /** 1 shows the name. */
  isShowName = new Int8();
}

/**
 * Has no start time, unlike the info messages of the other activities.
 */
export class M_SEASON_SUPER_RICH_INFO extends BaseMsg {
  static readonly MSG = 56740;
  endTime = 0;
}

export class M_SEASON_SUPER_RICH_CFG extends BaseMsg {
  static readonly MSG = 56741;
  /** Sorted by score, the highest first. */
  stageList = [new SeasonSuperRichStageVo()];
  rankList = [new SeasonSuperRichRankVo()];
}

export class M_SEASON_SUPER_RICH_MY_INFO extends SeasonSuperRichMyInfoVo {
  static readonly MSG = 56742;
}

export class C_SEASON_SUPER_RICH_RANK_LIST extends SteadyCmd {
  static readonly CMD = 56743;
}

export class M_SEASON_SUPER_RICH_RANK_LIST extends BaseMsg {
  static readonly MSG = 56743;
  rankList = [new SeasonSuperRichRankInfoMsgVo()];
}

export class C_SEASON_SUPER_RICH_DRAW extends SteadyCmd {
  static readonly CMD = 56744;
  /**
   * The id of the box to open, as in `SeasonSuperRichStageVo`.
   */
  index = 0;
}

export class M_SEASON_SUPER_RICH_DRAW extends BaseMsg {
  static readonly MSG = 56744;
  /** 0 when the box has been opened. */
  succ = 0;
  index = 0;
}

/**
 * No `M_` class has this number, so unlike the draws it has no answer to wait for here.
 */
export class C_SEASON_SUPER_RICH_SET_SHOW_NAME extends SteadyCmd {
  static readonly CMD = 56745;
  /** 1 shows the name. */
  isShowName = new Int8();
}
