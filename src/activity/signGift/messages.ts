/*
 * Describes the messages of the sign-in gifts: the list of days, the request to claim one, and the
 * answer.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';
import { ClaimState } from '../shared/ClaimState';

/**
 * The server's numbers are the ClaimState values themselves, so a state needs no translation.
 */
export const SIGN_IN_GIFT_STATE = { NOT: ClaimState.LOCKED, CANGET: ClaimState.READY, GOT: ClaimState.TAKEN } as const;

class SignInGiftMsgVo extends BaseMsg {
  day = new Int8();
  /** 1: not reached, 2: can be claimed, 3: claimed. */
  state = new Int8();
  rewardList = [new PropBaseMsgVo()];
}

export class M_SIGN_IN_GIFT_INFO extends BaseMsg {
  static readonly MSG = 44330;
  itemList = [new SignInGiftMsgVo()];
}

export class C_SIGN_IN_GIFT_TAKE extends SteadyCmd {
  static readonly CMD = 44331;
  day = new Int8();
}

/**
 * The answer has the fields of a list entry, here for the claimed day with its new state.
 */
export class M_SIGN_IN_TAKE_REWARD_RETURN extends SignInGiftMsgVo {
  static readonly MSG = 44331;
}
