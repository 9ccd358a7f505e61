import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export const OnlineAwardState = { COUNTING: 1, READY: 2, NONE_LEFT: 3 } as const;

export class M_ACTIVITY_ONLINE_AWARD_INFO_NEW extends BaseMsg {
  static readonly MSG = 24140;
  awardId = new Int8();
  startTime = 0;
  endTime = 0;
  propId = 0;
  propCount = 0;
  /** 1: can be claimed at `endTime`, 2: can be claimed now, 3: no award is left today. */
  state = new Int8();
}

export class C_ACTIVITY_ONLINE_AWARD_GET extends SteadyCmd {
  static readonly CMD = 44480;
}

export class OnlineRewardMsgVo extends BaseMsg {
  receiveId = new Int8();
  /** A `ClaimState`. */
  receiveState = new Int8();
  /** How many seconds online the reward takes. */
  cumulativeTime = 0;
  props = [new PropBaseMsgVo()];
}

export class M_ONLINE_REWARD_LIST extends BaseMsg {
  static readonly MSG = 44481;
  /** How many seconds the player has been online today. */
  onlineTime = 0;
  list = [new OnlineRewardMsgVo()];
}

export class C_ONLINE_REWARD_GET extends SteadyCmd {
  static readonly CMD = 44482;
  receiveId = new Int8();
}
