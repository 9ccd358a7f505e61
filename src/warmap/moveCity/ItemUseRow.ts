/*
 * Draws one item with its name, description, price and a button. The count in the bag decides what
 * a tap does: an owned item goes to the subclass's `use`, and otherwise the tap leads to where it
 * can be had. While the row is active, changes of the bag redraw the count, the button and the
 * price.
 */
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import { PropShopManager } from '#pay/shop/PropShopManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { paintName } from '#ui/item/paintName';
import { dressItemButton, obtainItem } from '#ui/speedUp/itemButton';
import type { Label } from '#ui/text/Label';

/** The row of an item that affects the player's city. Its button uses the item, or shows where to get one. */
export abstract class ItemUseRow extends BaseContainer {
  static readonly HEIGHT = 112;
  /**
   * A list reckons with this height per row: 112 + 10 = 122, the gap included.
   */
  static readonly PITCH = ItemUseRow.HEIGHT + 10;

  gPropGrid: PropGrid;
  gTxtName: Label;
  gTxtDes: Label;
  gPrice: Group;
  gPriceIcon: Image;
  gTxtPrice: Label;
  gBtnAction: SimpleButton;

  constructor(protected readonly tid: number) {
    super('skins.MapMoveCityViewItemSkin');
    const config = PropManager.getInstance().getPropConfigData(tid);
    this.gTxtName.text = config?.name ?? '';
    this.gTxtDes.htmlText = config?.des ?? '';
    paintName(this.gTxtName, config?.color ?? 0);
    // The count is read at the tap, so one handler stays right after the bag changes.
    this.onTap(this.gBtnAction, () => (this.owned ? this.use() : obtainItem(tid)));
  }

  override active(): void {
    super.active();
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.updateBagCount);
    this.updateBagCount();
  }

  updateBagCount(): void {
    const { owned, tid } = this;
    const offer = PropShopManager.getInstance().fastBuyOffer(tid);
    this.gPropGrid.setData(tid, owned);
    dressItemButton(this.gBtnAction, owned, offer);
    this.gPrice.visible = !owned && offer !== null;
    // Without an offer the old icon and price stay in place, hidden by the line above.
    if (!offer) return;
    this.gPriceIcon.source = MoneyUtil.getMoneyIconUrlByType(offer.payType);
    this.gTxtPrice.text = `${offer.propPrice}`;
  }

  protected get owned(): number {
    return BagManager.getInstance().getPropCountByTid(this.tid);
  }

  protected abstract use(): void;
}
