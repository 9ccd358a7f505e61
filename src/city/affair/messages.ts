import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { PropBaseMsgVo } from '#items/prop/messages';

/** The item that adds an affair. */
export const AFFAIR_TOKEN = 110231;

/** The effects that an item can have on affairs. */
export const AffairItemType = { ONE_MORE: 1 } as const;

/** Settles the current affair with this option. */
export class C_AFFAIR_OPTION extends BaseCmd {
  static readonly CMD = 39400;
  optionId = new Int8();
}

export class C_AFFAIR_USE_ITEM extends BaseCmd {
  static readonly CMD = 39401;
  /** One of `AffairItemType`. */
  type = new Int8();
}

/** The server sends this at the start and after each change, without being asked. */
export class M_AFFAIR_INFO extends BaseMsg {
  static readonly MSG = 39402;
  num = new Int16();
  maxNum = new Int16();
  affairId = 0;
  nextTime = 0;
}

export class M_AFFAIR_OPTION extends BaseMsg {
  static readonly MSG = 39403;
  awardItem = [new PropBaseMsgVo()];
}
