import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** Any state above `NONE` means that the player has the card. */
export const CardState = { NONE: 0, CLAIMABLE: 2, CLAIMED: 3 } as const;

/** Ids of the parameters with a card's daily rewards, which are pairs of item and count. */
export const CardParam = { MONTH: 380, SENIOR: 381 } as const;

/** The item that represents the VIP experience for a payment. */
export const VIP_EXP = 100014;

export class M_MONTH_CARD_INFO extends BaseMsg {
  static readonly MSG = 44511;
  /** 0: the player has no card, 2: today's reward can be claimed, 3: it has been claimed. */
  state = new Int8();
  dayleft = new Int16();
}

export class M_SENIOR_MONTH_CARD_INFO extends BaseMsg {
  static readonly MSG = 44512;
  /** 0: the player has no card, 2: today's reward can be claimed, 3: it has been claimed. */
  state = new Int8();
  dayleft = new Int16();
}

export class C_MONTH_CARD_GET extends SteadyCmd {
  static readonly CMD = 44511;
}

export class C_SENIOR_MONTH_CARD_GET extends SteadyCmd {
  static readonly CMD = 44512;
}
