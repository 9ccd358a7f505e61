/*
 * Shows a currency icon beside a price, both set by the page that owns it, which also handles taps
 * on the button.
 */
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';

/** The price for refreshing a page, and the button for it. */
export class PropShopRefreshView extends BaseContainer {
  gImgMoney: Image;
  gTxtPrice: Label;
  gBtnRefresh: SimpleButton;

  constructor() {
    super('skins.propShopRefreshView');
  }

  /**
   * `price` is finished text and is shown unchanged, so the caller does the wording.
   */
  setData(payType: number, price: string): void {
    this.gImgMoney.source = MoneyUtil.getMoneyIconUrlByType(payType);
    this.gTxtPrice.text = price;
  }
}
