import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export const RebateState = { LOCKED: 1, READY: 2, TAKEN: 3 } as const;

export class RebateRecordMsgVo extends BaseMsg {
  /** The day of the event from which the rebate can be claimed. */
  days = new Int16();
  /** 1: not yet, 2: can be claimed, 3: claimed. */
  RecState = new Int8();
  /** In gold. */
  RecMoneyCount = 0;
}

export class M_ACTIVITY_QXJC_INFO extends BaseMsg {
  static readonly MSG = 24010;
  /** The gold that lighting one lamp costs. */
  price = new Int16();
  /** How many lamps can still be lit. */
  remainLightCount = new Int16();
  costMoney = new Int16();
  lightedCount = new Int16();
  /** The day of the event, from 1. */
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
