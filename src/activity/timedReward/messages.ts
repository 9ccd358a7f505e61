import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';
import { type ClaimState, claimOrder } from '../shared/ClaimState';

/** A goal with its rewards. */
export class LimitedTimeRewardEntryMsgVo extends BaseMsg {
  entryId = 0;
  curValue = 0;
  totalValue = 0;
  /** A `ClaimState`. */
  state = new Int8();
  actId = new Int16();
  /** The type, which decides on which page the goal is listed. */
  entryType = new Int8();
  index = new Int8();
  /** The title of the goal's page. */
  title = '';
  bannerId = new Int16();
  /** The text is markup. */
  desc = '';
  awardList = [new PropBaseMsgVo()];
  /** A jump with its parameters, such as "9,305"; "0" for none. */
  handlerId = '';

  get claimState(): ClaimState {
    return this.state.value as ClaimState;
  }

  get sortIndex(): number {
    return claimOrder(this.claimState);
  }
}

export class LimitedTimeRewardEntryUpdateMsgVo extends BaseMsg {
  entryId = 0;
  curValue = 0;
  totalValue = 0;
  /** 1: not reached, 2: can be claimed, 3: claimed. */
  state = new Int8();
  /** The same as in `M_LIMITED_TIME_REWARD_LIST`. */
  entryType = new Int8();
}

class LimitedTimeRewardActivityMsgVo extends BaseMsg {
  entryMsgVoArray = [new LimitedTimeRewardEntryMsgVo()];
}

class LimitedTimeRewardActivityUpdateMsgVo extends BaseMsg {
  entryMsgVoArray = [new LimitedTimeRewardEntryUpdateMsgVo()];
}

/** The list has at most one activity. */
export class M_LIMITED_TIME_REWARD_LIST extends BaseMsg {
  static readonly MSG = 56110;
  activityMsgVoArray = [new LimitedTimeRewardActivityMsgVo()];
}

export class M_LIMITED_TIME_REWARD_UPDATE extends BaseMsg {
  static readonly MSG = 56111;
  activityMsgVoArray = [new LimitedTimeRewardActivityUpdateMsgVo()];
}

export class C_LIMITED_TIME_REWARD_RECEIVE extends SteadyCmd {
  static readonly CMD = 56112;
  actId = new Int16();
  entryId = 0;
}
