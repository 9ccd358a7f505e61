import { fillFrom } from '#core/wire/values';
import type { M_ACTIVITY_QXJC_INFO, RebateRecordMsgVo } from './messages';

export class SevenStarVo {
  /** The gold that lighting one lamp costs. */
  price = 0;
  remainLightCount = 0;
  lightedCount = 0;
  costMoney = 0;
  curDayId = 0;

  parseData(message: M_ACTIVITY_QXJC_INFO): void {
    fillFrom(this, message);
  }
}

/** A part of the gold that the player has spent. He can claim it from a certain day of the event on. */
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
