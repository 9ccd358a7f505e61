import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { PropBaseMsgVo } from '#items/prop/messages';

export const SIGN_IN_GIFT_STATE = { NOT: 1, CANGET: 2, GOT: 3 } as const;

export class SignInGiftMsgVo extends BaseMsg {
  day = new Int8();
  state = new Int8();
  rewardList = [new PropBaseMsgVo()];
}

export class M_SIGN_IN_GIFT_INFO extends BaseMsg {
  static readonly MSG = 44330;
  itemList = [new SignInGiftMsgVo()];
}

export class C_SIGN_IN_GIFT_TAKE extends BaseCmd {
  static readonly CMD = 44331;
  day = new Int8();
}

export class M_SIGN_IN_TAKE_REWARD_RETURN extends SignInGiftMsgVo {
  static readonly MSG = 44331;
}
