import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export const SignUpType = { IN_TIME: 1, LATE: 2 } as const;

export class ZhengbaSeasonRankMsgVo extends BaseMsg {
  rank = new Int8();
  playerId = new Int64();
  score = 0;
  fight = 0;
  headId = 0;
  headFrameId = new Int16();
  playerLv = new Int16();
  playerName = '';
  vipLv = new Int16();
  /** 1: Wei, 2: Shu, 3: Wu, 4: Qun. */
  camp = new Int8();
}

export class ZhengbaSeasonReportMsgVo extends BaseMsg {
  /** 1: Wei, 2: Shu, 3: Wu, 4: Qun. The same goes for the other camps. */
  atkCamp = new Int8();
  atkName = '';
  atkPlayerId = new Int64();
  atkHeadId = 0;
  atkHeadFrame = new Int16();
  defCamp = new Int8();
  defName = '';
  defPlayerId = new Int64();
  defHeadId = 0;
  defHeadFrame = new Int16();
  winCamp = new Int8();
  myCamp = new Int8();
  /** The player's troops before the fight. */
  hp = 0;
  killNum = 0;
  lostNum = 0;
  zbScore = 0;
  time = 0;
  city_id = 0;
}

export class M_ZHENGBA_SEASON_INFO extends BaseMsg {
  static readonly MSG = 31031;
  /** The claimed awards. */
  awardIdList = [0];
  zbScore = 0;
  /** When the season began; 0 if there is none. */
  beginTime = 0;
  isSignUp = new Int8();
  /** The player's camp in the contest, which isn't his nation. 0: none yet, 1: Wei, 2: Shu, 3: Wu. */
  camp = new Int8();
  /** The camp that has won; 0 until the competition is over. */
  winCamp = new Int8();
  killNum = 0;
  lostNum = 0;
  storageList = [new PropBaseMsgVo()];
  seasonAwards = [new PropBaseMsgVo()];
  hasGotSeasonAwards = new Int8();
  /** How many times the player gets `storageList`; 0 if he took no part. */
  awardMultiple = new Int8();
}

export class C_ZHENGBA_SEASON_SIGN_UP extends BaseCmd {
  static readonly CMD = 53400;
  /** 1: before the competition, 2: during it. */
  type = new Int8();
}

export class M_ZHENGBA_SEASON_SIGN_UP extends BaseMsg {
  static readonly MSG = 53400;
  /** 0 for success, else the id of the text that says why not. */
  result = 0;
  /** 1: before the competition, 2: during it. */
  type = new Int8();
}

export class C_ZHENGBA_SEASON_MEMBER_LIST extends SteadyCmd {
  static readonly CMD = 53401;
}

export class M_ZHENGBA_SEASON_MEMBER_LIST extends BaseMsg {
  static readonly MSG = 53401;
  memberList = [new ZhengbaSeasonRankMsgVo()];
}

export class C_ZHENGBA_SEASON_REPORT_LIST extends SteadyCmd {
  static readonly CMD = 53402;
}

export class M_ZHENGBA_SEASON_REPORT_LIST extends BaseMsg {
  static readonly MSG = 53402;
  list = [new ZhengbaSeasonReportMsgVo()];
}

export class C_ZHENGBA_SEASON_RANK extends SteadyCmd {
  static readonly CMD = 53403;
}

export class M_ZHENGBA_SEASON_RANK extends BaseMsg {
  static readonly MSG = 53403;
  rankList = [new ZhengbaSeasonRankMsgVo()];
}

export class C_ZHENGBA_SEASON_GET_STAGE_AWARD extends SteadyCmd {
  static readonly CMD = 53404;
  id = 0;
}

export class M_ZHENGBA_SEASON_GET_STAGE_AWARD extends BaseMsg {
  static readonly MSG = 53404;
  /** All claimed awards. */
  stageList = [0];
  zbScore = 0;
}

export class M_ZHENGBA_SEASON_STAGE_AWARD_UPDATE extends BaseMsg {
  static readonly MSG = 53405;
  /** All claimed awards. */
  stageList = [0];
  zbScore = 0;
}

export class C_ZHENGBA_SEASON_GET_SEASON_AWARD extends SteadyCmd {
  static readonly CMD = 53406;
}

export class M_ZHENGBA_SEASON_GET_SEASON_AWARD extends BaseMsg {
  static readonly MSG = 53406;
  /** 0 for success, else the id of the text that says why not. */
  result = 0;
}
