/*
 * Draws one kind of goods in the store list, and redraws its price and stock when its record
 * changes. The row listens to the RoyalStoreVo itself, so a purchase updates this row without
 * rebuilding the list.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';
import { RoyalStoreVo } from './RoyalStoreVo';

const TEXT_PRICE = 1000519;
const TEXT_LEFT = 1000520;

export class RoyalStoreItemView extends BaseItemRenderer<RoyalStoreVo> {
  gProp: PropGrid;
  gTxtLeft: Label;
  gBtnBuy: SimpleButton;

  constructor() {
    super('skins.royalStoreItemView');
    this.onTap(this.gBtnBuy, () => this.appDispatcher(EventName.OPEN_ROYAL_STROE_BUY_VIEW, this.data));
  }

  /**
   * Has to be overridden along with the setter, since a class that defines just one of the two
   * hides the inherited other.
   */
  override get data(): RoyalStoreVo {
    return this.gItemData;
  }

  override set data(goods: RoyalStoreVo) {
    // A row can be given other goods, and must then stop following the old record. The first time
    // there is none.
    this.gItemData?.removeEventListener(RoyalStoreVo.STORE_ITEM_UPDATE, this.refresh, this);
    this.gItemData = goods;
    // The listener needn't be removed, since the store's records are replaced at each opening.
    goods.addEventListener(RoyalStoreVo.STORE_ITEM_UPDATE, this.refresh, this);
    this.gProp.setData(goods.tid, 1);
    this.gProp.showNameLabel();
    // The listener reports later changes only, so the present values are drawn here.
    this.refresh();
  }

  /**
   * Runs at each update of the record. The icon and name are drawn in the setter and stay as they
   * are.
   */
  private refresh(): void {
    this.gBtnBuy.label = LanguageUtil.getLanguage(TEXT_PRICE, this.data.price);
    this.gTxtLeft.htmlText = LanguageUtil.getLanguage(TEXT_LEFT, this.data.leftCount);
  }
}
