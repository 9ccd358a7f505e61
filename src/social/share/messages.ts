/*
 * Wire messages for the sharing rewards, the invitation tiers, the timed reward and the official
 * group. Classes with a MSG number are received and those with a CMD number are sent; a claim and
 * its answer can share a number, as with 46402. Small numbers are wrapped in Int8 and have to be
 * read through value.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/**
 * The values that the state of M_SHARE_AWARD_INFO and its subclass can take.
 */
export const ShareState = { NOT_YET: 0, CLAIMABLE: 1, TAKEN: 2 } as const;

export class ShareAwardVo extends BaseMsg {
  /** The item's id. */
  id = 0;
  num = 0;
}

export class M_SHARE_AWARD_CFG extends BaseMsg {
  /**
   * Typed as number on purpose: without it the type would be the literal 46400, and the subclass
   * could not override it with 46401.
   */
  static readonly MSG: number = 46400;
  awardArr = [new ShareAwardVo()];
}

/**
 * Has the same fields as its parent and differs in the number, so the two rewards can be listened
 * to separately.
 */
export class M_WECHAT_ATTENTION_CFG extends M_SHARE_AWARD_CFG {
  static override readonly MSG = 46401;
}

export class M_SHARE_AWARD_INFO extends BaseMsg {
  static readonly MSG: number = 46402;
  /** 0: not earned, 1: can be claimed, 2: claimed. */
  state = new Int8();
}

export class M_WECHAT_ATTENTION_INFO extends M_SHARE_AWARD_INFO {
  static override readonly MSG = 46403;
}

export class C_SHARE_AWARD_GET extends SteadyCmd {
  static readonly CMD = 46402;
}

export class C_WECHAT_ATTENTION_GET extends SteadyCmd {
  static readonly CMD = 46403;
}

export class M_WX_INVITE_AWARD_INFO extends BaseMsg {
  static readonly MSG = 46410;
  invitedNum = 0;
  /** The ids of the tiers that have been claimed. */
  idList = [new Int8()];
}

/**
 * Names the tier to claim; the other claim commands here have no fields, as each concerns a single
 * reward.
 */
export class C_WX_INVITE_AWARD_DRAW extends SteadyCmd {
  static readonly CMD = 46411;
  id = new Int8();
}

export class M_WX_INVITE_AWARD_DRAW extends BaseMsg {
  static readonly MSG = 46411;
  awardList = [new PropBaseMsgVo()];
}

export class M_WX_ONLINE_SHARE_INFO extends BaseMsg {
  static readonly MSG = 46420;
  /** When the next reward can be earned. */
  awardTime = 0;
  startTime = 0;
  awardList = [new PropBaseMsgVo()];
}

export class C_WX_ONLINE_SHARE_DRWA extends SteadyCmd {
  static readonly CMD = 46421;
}

export class M_WX_ONLINE_SHARE_DRAW extends BaseMsg {
  static readonly MSG = 46421;
  awardList = [new PropBaseMsgVo()];
}

export class M_OFFICIAL_GROUP extends BaseMsg {
  static readonly MSG = 46430;
  groupNum = '';
}
