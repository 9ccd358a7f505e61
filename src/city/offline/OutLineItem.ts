/*
 * Shows one earned currency and later starts the motion of its icon. `setItemIdAndCount` has to
 * come first, as `doFlyMove` sends the id and amount that it stored. `OutLinePanel` calls
 * `doFlyMove` while closing, before it removes the rows.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';

/** The row for one currency that was earned. */
export class OutLineItem extends BaseContainer {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtCount: Label;
  private gTid: number;
  private gCount: number;

  constructor() {
    super('skins.outLineItem');
  }

  setItemIdAndCount(tid: number, count: number): void {
    this.gTid = tid;
    this.gCount = count;
    this.gImgIcon.source = MoneyUtil.getMoneyIconUrlByTid(tid);
    this.gTxtName.text = MoneyUtil.getMoneyNameById(tid);
    this.gTxtCount.text = `+${MoneyUtil.formatMoney(count)}`;
  }

  /**
   * Sends the plain number, not the formatted text, together with the row's own icon.
   */
  doFlyMove(): void {
    this.appDispatcher(EventName.SHOW_MONEY_MOTION, { tid: this.gTid, count: this.gCount, icon: this.gImgIcon });
  }
}
