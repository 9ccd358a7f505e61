/*
 * Offers a good of the item shop in the common dialog. `setData` fills it, `showLimit` takes the
 * limits from `PropShopManager`, and `buy` hands the purchase to `buyShopGood` with a callback
 * that closes the dialog if it still shows the same offer.
 */
import { EventName } from '#core/bus/EventName';
import { TEXT_BUY } from '#core/text/words';
import { BuyDialog } from './BuyDialog';
import { PropShopConfigVo } from './PropShopConfigVo';
import { PropShopManager } from './PropShopManager';
import { buyShopGood, goodLimitText, isOpenedAtOnce } from './purchase';

const TEXT_BUY_AND_USE = 66022;
const MOST_AT_ONCE = 999;

/** The dialog for a good of the item shop. */
export class PropShopBuyView extends BuyDialog {
  private gGood?: PropShopConfigVo;

  setData(good: PropShopConfigVo, needCount = 1): void {
    const { propId: tid, itemCount: count, propName: name, payType, propPrice: price } = good;
    // A copy, so that the answer to an earlier purchase doesn't close the dialog when it shows the same good again.
    this.gGood = Object.assign(new PropShopConfigVo(), good);
    this.gBtnBuy.textId = isOpenedAtOnce(tid) ? TEXT_BUY_AND_USE : TEXT_BUY;
    this.offer({ tid, count, name, payType, price }, good.isBatchPurchase === 1);
    // `needCount` is in items, but the stepper counts purchases: 25 items at 10 for each purchase
    // need 3. This is set after `offer`, which has by then adjusted the maximum to this good.
    this.gStepper.text = Math.ceil(needCount / count);
  }

  protected override registerGlobalEventHandler(): void {
    super.registerGlobalEventHandler();
    // The player's purchases may arrive only after the dialog has opened. This brings the limit up
    // to date then.
    this.listen(EventName.UPDATE_PROPSHOP_VIEW, this.follow);
  }

  protected buy(): void {
    const good = this.gGood;
    if (good) buyShopGood(good, this.gStepper.value, () => this.gGood === good && this.close());
  }

  protected showLimit(): void {
    const good = this.gGood;
    if (!good) return;
    const left = PropShopManager.getInstance().limitOf(good)?.left ?? MOST_AT_ONCE;
    this.gTxtLimit.htmlText = goodLimitText(good);
    // With 20 left and a `batchLimit` of 5, at most 5 can be chosen. A `batchLimit` of 0 sets no
    // bound of its own, so all 20 can. Goods not sold in batches stay at 1.
    this.gStepper.maximum = good.isBatchPurchase === 1 ? Math.min(left, good.batchLimit || MOST_AT_ONCE) : 1;
  }
}
