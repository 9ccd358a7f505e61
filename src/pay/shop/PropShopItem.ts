import type { PropShopConfigVo } from './PropShopConfigVo';
import { PropShopManager } from './PropShopManager';
import { goodLimitText, tapGood } from './purchase';
import { type Sale, SaleRow } from './SaleRow';

/** A good of any page, with its limit and its price; it sells it too. */
export class PropShopItem extends SaleRow<PropShopConfigVo> {
  protected describe(good: PropShopConfigVo): Sale {
    return {
      tid: good.propId,
      count: good.itemCount,
      name: good.propName,
      limit: goodLimitText(good),
      payType: good.payType,
      price: good.propPrice,
      isHot: good.isHotSale > 0,
      isSoldOut: PropShopManager.getInstance().getHasReachMaxLimitCount(good) > 0,
    };
  }

  onClickBuyHandler(): void {
    tapGood(this.data);
  }
}
