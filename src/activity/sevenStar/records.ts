import { fillFrom } from '#core/wire/values';
import type { M_ACTIVITY_QXJC_INFO, RebateRecordMsgVo } from './messages';

export class SevenStarVo {
  /** In gold, of one lighting. */
  price = 0;
  remainLightCount = 0;
  lightedCount = 0;
  costMoney = 0;
  curDayId = 0;

  parseData(message: M_ACTIVITY_QXJC_INFO): void {
    fillFrom(this, message);
  }
}

/** A part of what was spent, which comes back from a day of the event on. */
export class RebateRecordVo {
  days = 0;
  RecState = 0;
  RecMoneyCount = 0;

  parseData({ days, RecState, RecMoneyCount }: RebateRecordMsgVo): void {
    this.days = days.value;
    this.RecState = RecState.value;
    this.RecMoneyCount = RecMoneyCount;
  }
}
