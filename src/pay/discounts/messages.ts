/*
 * Describes the messages of the discount offers: the list of packs, the update after a purchase,
 * and the claim of a free pack with its reply. The fields sit in the shared base classes, and an
 * offer's own class adds only its `MSG` or `CMD` number. A change to a base class therefore
 * changes that message for every offer that uses it.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export class DiscountMsgVo extends BaseMsg {
  index = new Int16();
  /** The `innerId` of the good that buys the pack. */
  itemId = '';
  /**
   * Passes through `limitOf` to become the record's `buyLimit`, while `count` is copied unchanged
   * to `buyTimes`.
   */
  maxCount = 0;
  count = 0;
  awardList = [new PropBaseMsgVo()];
}

/** All packs of an offer. `state` is 1 if the offer has no free pack. */
export class DiscountListMsg extends BaseMsg {
  endTime = 0;
  /** 0 while the free pack can be claimed. */
  state = new Int8();
  list = [new DiscountMsgVo()];
}

/** Sent when a pack was bought. */
export class DiscountUpdateMsg extends BaseMsg {
  /**
   * The complete pack and not just its new count, so an update can also bring another `itemId`.
   */
  updateVo = new DiscountMsgVo();
}

export class FreePackMsg extends BaseMsg {
  /** 1 for success. */
  succ = new Int8();
  freeAwardList = [new PropBaseMsgVo()];
}

export class M_NEW_PLAYER_DISCOUNT_LIST extends DiscountListMsg {
  static readonly MSG = 55100;
}

export class M_NEW_PLAYER_DISCOUNT_UPDATE extends DiscountUpdateMsg {
  static readonly MSG = 55101;
}

/**
 * The claim and its reply share one number, here 55102: it is a `CMD` on the way out and a `MSG`
 * on the way back.
 */
export class C_NEWPLAYER_DISCOUNT_DRAW_FREE extends SteadyCmd {
  static readonly CMD = 55102;
}

export class M_NEWPLAYER_DISCOUNT_DRAW_FREE extends FreePackMsg {
  static readonly MSG = 55102;
}

export class M_WEEKLY_DISCOUNT_LIST extends DiscountListMsg {
  static readonly MSG = 55110;
}

export class M_WEEKLY_DISCOUNT_UPDATE extends DiscountUpdateMsg {
  static readonly MSG = 55111;
}

export class C_WEEKLY_DISCOUNT_DRAW_FREE extends SteadyCmd {
  static readonly CMD = 55112;
}

export class M_WEEKLY_DISCOUNT_DRAW_FREE extends FreePackMsg {
  static readonly MSG = 55112;
}

export class M_MONTHLY_DISCOUNT_LIST extends DiscountListMsg {
  static readonly MSG = 55120;
}

/**
 * Carries one pack, like the other updates, although its name speaks of a list.
 */
export class M_MONTHLY_DISCOUNT_LIST_UPDATE extends DiscountUpdateMsg {
  static readonly MSG = 55121;
}

export class C_MONTHLY_DISCOUNT_DRAW_FREE extends SteadyCmd {
  static readonly CMD = 55122;
}

export class M_MONTHLY_DISCOUNT_DRAW_FREE extends FreePackMsg {
  static readonly MSG = 55122;
}

/**
 * This offer and the daily one have no messages for a claim, matching their entries in
 * `offers.ts`, which have no `free`.
 */
export class M_NEW_SERVER_DISCOUNT_LIST extends DiscountListMsg {
  static readonly MSG = 55130;
}

export class M_NEW_SERVER_DISCOUNT_UPDATE extends DiscountUpdateMsg {
  static readonly MSG = 55131;
}

export class M_DAY_DISCOUNT_LIST extends DiscountListMsg {
  static readonly MSG = 55140;
}

export class M_DAY_DISCOUNT_UPDATE extends DiscountUpdateMsg {
  static readonly MSG = 55141;
}
