import type { PropShopConfigVo } from './PropShopConfigVo';
import { PropShopManager } from './PropShopManager';
import { goodLimitText, tapGood } from './purchase';
import { type Sale, SaleRow } from './SaleRow';

/** The row of a good, with its limit, its price and the button that buys it. */
export class PropShopItem extends SaleRow<PropShopConfigVo> {
  protected describe(good: PropShopConfigVo): Sale {
    const shop = PropShopManager.getInstance();
    return {
      tid: good.propId,
      count: good.itemCount,
      name: good.propName,
      limit: goodLimitText(good),
      payType: good.payType,
      price: good.propPrice,
      isHot: good.isHotSale > 0,
      isSoldOut: shop.getHasReachMaxLimitCount(good) > 0,
      isLocked: shop.isLocked(good),
    };
  }

  onClickBuyHandler(): void {
    tapGood(this.data);
  }
}
