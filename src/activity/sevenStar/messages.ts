import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export const RebateState = { LOCKED: 1, READY: 2, TAKEN: 3 } as const;

export class RebateRecordMsgVo extends BaseMsg {
  days = new Int16();
  RecState = new Int8();
  RecMoneyCount = 0;
}

export class M_ACTIVITY_QXJC_INFO extends BaseMsg {
  static readonly MSG = 24010;
  price = new Int16();
  remainLightCount = new Int16();
  costMoney = new Int16();
  lightedCount = new Int16();
  curDayId = new Int16();
  rebateRecordArr = [new RebateRecordMsgVo()];
}

/** Lights one lamp. */
export class C_ACTIVITY_QXJC extends BaseCmd {
  static readonly CMD = 54900;
}

export class C_ACTIVITY_QXJC_GET extends SteadyCmd {
  static readonly CMD = 54901;
  rebateDays = new Int16();
}
