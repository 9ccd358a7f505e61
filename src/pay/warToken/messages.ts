import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { ComPropNumMsgVo } from '#items/prop/messages';

export class CountryStageConfMsgVo extends BaseMsg {
  id = 0;
  cycle = new Int16();
  gradeNum = 0;
  awardList = [new ComPropNumMsgVo()];
  seniorAwardList = [new ComPropNumMsgVo()];
}

export class CountryStageClaimMsgVo extends BaseMsg {
  stageId = 0;
  /** One of `Claimed`. */
  claimed = new Int8();
}

export class C_COUNTRY_ORDER_DRAW extends SteadyCmd {
  static readonly CMD = 55500;
  rankId = 0;
  stageId = 0;
}

export class M_COUNTRY_ORDER_CFG extends BaseMsg {
  static readonly MSG = 55500;
  stageList = [new CountryStageConfMsgVo()];
}

export class M_COUNTRY_ORDER_INFO extends BaseMsg {
  static readonly MSG = 55501;
  rankId = 0;
  beginTime = 0;
  endTime = 0;
  /** The extra items that the advanced token gives in this run. */
  extraAwardList = [new ComPropNumMsgVo()];
}

export class M_COUNTRY_ORDER_MY_INFO extends BaseMsg {
  static readonly MSG = 55502;
  isBuy = new Int8();
  score = 0;
  /** Lists only stages of which something has been claimed. */
  claimList = [new CountryStageClaimMsgVo()];
}

export class M_COUNTRY_ORDER_DRAW extends BaseMsg {
  static readonly MSG = 55503;
  stageId = 0;
  /** 1 if only the free award has been claimed, 2 if both were. */
  claimed = new Int8();
  /** The items that the player has got. */
  awardList = [new ComPropNumMsgVo()];
}
