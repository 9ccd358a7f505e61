import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { PropRewardMsgVo } from '#items/prop/messages';

export const RAND_EVENT_TYPE = {
  NOEVENT: -1,
  /** A hero who may be invited. */
  VISIT: 1,
  /** A hero who may be caught for the prison. */
  CATCH: 2,
} as const;

export const RandEventResult = { SUCCESS: 0, FAILURE: 1 } as const;

export class M_RAND_EVENT_INFO extends BaseMsg {
  static readonly MSG = 38500;
  heroId = new Int16();
  /** One of `RAND_EVENT_TYPE`. */
  type = new Int8();
}

export class C_RAND_EVENT_OPERATE extends BaseCmd {
  static readonly CMD = 38501;
}

export class M_RAND_EVENT_OPERATE extends BaseMsg {
  static readonly MSG = 38501;
  heroId = new Int16();
  /** One of `RAND_EVENT_TYPE`. */
  type = new Int8();
  /** 0: success, 1: failure. */
  ret = new Int8();
  awardList = [new PropRewardMsgVo()];
}
