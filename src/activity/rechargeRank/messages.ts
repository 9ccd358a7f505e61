import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/** A box, and the gold that has to be paid for it. */
class RankStageConfVo extends BaseMsg {
  id = 0;
  chargeNum = 0;
  awardList = [new PropBaseMsgVo()];
}

class RankConfVo extends BaseMsg {
  min = new Int16();
  max = new Int16();
  awardList = [new PropBaseMsgVo()];
}

class PayRankVo extends BaseMsg {
  id = new Int64();
  /** 1 if the name is hidden, despite the field's name. */
  isShowName = new Int8();
  name = '';
  num = 0;
  rank = new Int16();
}

class MyRankInfoVo extends BaseMsg {
  accPay = 0;
  /** 1 if the name is hidden, despite the field's name. */
  isShowName = new Int8();
  /** The ids of the boxes that have been opened. */
  idList = [0];
}

export class M_ACT_PAY_RANK_INFO extends BaseMsg {
  static readonly MSG = 54700;
  rankId = 0;
  beginTime = 0;
  endTime = 0;
}

export class M_ACT_PAY_RANK_CFG extends BaseMsg {
  static readonly MSG = 54701;
  /** Sorted by amount, the highest first. */
  stageList = [new RankStageConfVo()];
  rankList = [new RankConfVo()];
}

export class M_ACT_PAY_RANK_MY_INFO extends MyRankInfoVo {
  static readonly MSG = 54702;
}

export class C_ACT_PAY_RANK_LIST extends SteadyCmd {
  static readonly CMD = 54703;
  rankId = 0;
}

export class M_ACT_PAY_RANK_LIST extends BaseMsg {
  static readonly MSG = 54703;
  list = [new PayRankVo()];
}

export class C_ACT_PAY_RANK_DRAW extends SteadyCmd {
  static readonly CMD = 54704;
  rankId = 0;
  stageId = 0;
}

export class M_ACT_PAY_RANK_DRAW extends BaseMsg {
  static readonly MSG = 54704;
  /** 0 when the box has been opened. */
  succ = 0;
  stageId = 0;
}

export class C_ACT_PAY_RANK_SET_SHOW_NAME extends SteadyCmd {
  static readonly CMD = 54705;
  isShowName = new Int8();
}
