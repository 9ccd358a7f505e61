/*
 * Declares the messages and commands of the tower, monthly, level-up and building funds. The
 * starting value of a field also fixes its type: `Int8` and `Int16` fields are wrappers read
 * through `.value`, while plain numbers and strings are used as they are. A list starts with one
 * sample element, from which its element type is inferred. Configuration and player state come in
 * separate messages, so the managers have to join them.
 */
import { CampaignType } from '#core/const/CampaignType';
import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/**
 * Keys for `param`. The value found there is the main city level from which the monthly funds are
 * offered.
 */
export const FundParam = { MONTHLY_LEVEL: 1252 } as const;

/** For each entry in the hall the id of its monthly fund. */
export const MONTHLY_FUNDS: ReadonlyMap<number, string> = new Map([
  [CampaignType.OVER_FUND_128, 'monthinvest128'],
  [CampaignType.OVER_FUND_328, 'monthinvest328'],
]);

export class TowerInvestMsgVo extends BaseMsg {
  index = 0;
  limit = 0;
  awardList = [new PropBaseMsgVo()];
}

/**
 * Holds the stages and their awards; what the player has bought and drawn comes in
 * `M_TOWER_INVEST_INFO`.
 */
export class M_TOWER_INVEST_CFG extends BaseMsg {
  static readonly MSG = 54200;
  itemList = [new TowerInvestMsgVo()];
}

export class M_TOWER_INVEST_INFO extends BaseMsg {
  static readonly MSG = 54201;
  isBuy = new Int8();
  drawList = [0];
}

/**
 * Shares its number with the reply `M_TOWER_INVEST_STAGE_DRAW`; commands and messages are numbered
 * apart.
 */
export class C_TOWER_INVEST_STAGE_DRAW extends SteadyCmd {
  static readonly CMD = 54202;
  id = 0;
}

export class M_TOWER_INVEST_STAGE_DRAW extends BaseMsg {
  static readonly MSG = 54202;
  /** 0 for success, else the id of the text that says why not. */
  succ = 0;
  index = 0;
}

export class EveryDayAwardMsgVo extends BaseMsg {
  award = new PropBaseMsgVo();
  day = new Int16();
}

/**
 * The terms of a monthly fund, with one award entry per day in `awardList`. The player's own
 * purchase is in `OverFundMsgVo`, and `itemId` appears in both.
 */
export class OverFundConfMsgVo extends BaseMsg {
  awardIndex = new Int16();
  /** The `innerId` of the good that buys the fund. */
  itemId = '';
  openDayStart = new Int16();
  openDayEnd = new Int16();
  awardList = [new EveryDayAwardMsgVo()];
  totalValue = 0;
  buyGet = 0;
}

export class OverFundMsgVo extends BaseMsg {
  itemId = '';
  buyTime = 0;
  endTime = 0;
  awardListIndex = new Int16();
  drawedDay = [new Int16()];
}

export class M_MONTH_INVEST_CFG_INFO extends BaseMsg {
  static readonly MSG = 54220;
  list = [new OverFundConfMsgVo()];
}

export class M_MONTH_INVEST_INFO extends BaseMsg {
  static readonly MSG = 54221;
  list = [new OverFundMsgVo()];
}

/**
 * One claim needs both fields: the fund and the day within it.
 */
export class C_MONTH_INVEST_DRAW extends SteadyCmd {
  static readonly CMD = 54222;
  itemId = '';
  day = new Int16();
}

/**
 * Repeats the fund and day of the command, and unlike the tower's reply it has no result code.
 */
export class M_MONTH_INVEST_DRAW extends BaseMsg {
  static readonly MSG = 54222;
  itemId = '';
  day = new Int16();
}

/**
 * Used by both the level-up and the building fund. It holds no level or award; `id` leads to the
 * configured row.
 */
export class FundStateMsgVo extends BaseMsg {
  id = new Int16();
  /** 1: not reached, 2: can be claimed, 3: claimed. */
  state = new Int8();
}

/**
 * Matches `BuildingFundMsgVo` except for the name of the level field; the managers turn both into
 * `LevelFundVo`.
 */
export class LevelUpFundMsgVo extends BaseMsg {
  id = new Int16();
  level = new Int16();
  rewardList = [new PropBaseMsgVo()];
}

export class M_ACTIVITY_GROW_INVEST_CFG extends BaseMsg {
  static readonly MSG = 54240;
  /**
   * The price in gold, kept as `joinCost`. The field of the same name in the next message is what
   * has been paid.
   */
  cost = 0;
  rewardList = [new LevelUpFundMsgVo()];
}

export class M_ACTIVITY_GROW_INVEST_INFO extends BaseMsg {
  static readonly MSG = 54241;
  /** What the player has paid for the fund; 0 if he hasn't bought it. */
  cost = 0;
  stateList = [new FundStateMsgVo()];
}

export class C_ACTIVITY_GROW_INVEST_ROLL extends BaseCmd {
  static readonly CMD = 54241;
}

export class C_ACTIVITY_GROW_INVEST_GET extends SteadyCmd {
  static readonly CMD = 54242;
  id = new Int16();
}

export class BuildingFundMsgVo extends BaseMsg {
  id = new Int16();
  mainCityLevel = new Int16();
  rewardList = [new PropBaseMsgVo()];
}

export class M_BUILDING_FUND_CFG extends BaseMsg {
  static readonly MSG = 54260;
  rewardList = [new BuildingFundMsgVo()];
}

/**
 * Tells of the purchase with a flag, where the level-up fund sends the sum paid.
 */
export class M_BUILDING_FUND_INFO extends BaseMsg {
  static readonly MSG = 54261;
  /** 1 if the player has bought the fund. */
  payStatus = new Int8();
  stateList = [new FundStateMsgVo()];
}

export class C_BUILDING_FUND_GET extends SteadyCmd {
  static readonly CMD = 54262;
  id = new Int16();
}
