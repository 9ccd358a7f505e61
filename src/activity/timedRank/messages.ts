import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export class RankMsgVo extends BaseMsg {
  playerId = new Int64();
  playerRank = new Int16();
  /** In the contest 10028 the id of a city of the campaign. */
  playerValue = 0;
  playerName = '';
  /** The portrait. */
  playerHeard = new Int16();
  vipLvl = new Int16();
  /** The nation. 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int16();
  headFrame = new Int16();
}

export class RankAwardConfigMsgVo extends BaseMsg {
  /** The `serverType` of the contests that have this prize. */
  type = new Int16();
  /** The first and the last place that get it. */
  min = new Int16();
  max = new Int16();
  /** The `subType` of these contests. */
  subType = new Int16();
  prize = [new PropBaseMsgVo()];
}

class TimeRankStateMsgVo extends BaseMsg {
  /** The contest's id. */
  id = new Int16();
  /** One of `PrizeState`. */
  state = new Int8();
}

export class C_CAMPAIGN_TIME_RANK_LIST extends SteadyCmd {
  static readonly CMD = 54710;
  rankId = new Int16();
}

export class M_CAMPAIGN_TIME_RANK_LIST extends BaseMsg {
  static readonly MSG = 54710;
  rankId = new Int16();
  /** 0 if the player isn't ranked. */
  selfRanking = new Int16();
  selfValue = 0;
  rankMsg = [new RankMsgVo()];
}

export class C_CAMPAIGN_TIME_RANK_STATE extends SteadyCmd {
  static readonly CMD = 54711;
}

export class M_CAMPAIGN_TIME_RANK_STATE extends BaseMsg {
  static readonly MSG = 54711;
  /** Lists every contest. The windows of a contest that isn't listed any more close. */
  list = [new TimeRankStateMsgVo()];
}

export class M_CAMPAIGN_TIME_RANK_PRIZE_CFG extends BaseMsg {
  static readonly MSG = 54712;
  list = [new RankAwardConfigMsgVo()];
}

export class C_CAMPAIGN_TIME_RANK_AWARD extends SteadyCmd {
  static readonly CMD = 54713;
  rankId = new Int16();
}
