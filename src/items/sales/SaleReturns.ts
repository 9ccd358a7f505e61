/*
 * Lays out a title and, to its right, an icon for each thing that a sale brings. `show` may be
 * called again for another item: it reuses the icons it has, adds missing ones and destroys those
 * left over. The caller gets the height to reserve.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/text/Label';
import { EquipSaleGetGoodsItem } from '../bag/EquipSaleGetGoodsItem';
import { PropManager } from '../prop/PropManager';
import type { PropVo } from '../prop/PropVo';
import { SalesManager } from './SalesManager';

const TEXT_RETURNS = 1000696;
const HEIGHT = 46;
const LEFT = 32;
const GAP = 16;

/** A line in an item's tips with what the player gets for selling it. */
export class SaleReturns extends BaseContainer {
  private gTxtTitle: Label;
  private gItems: EquipSaleGetGoodsItem[];

  protected override configUI(): void {
    this.touchEnabled = false;
    this.touchChildren = false;
    this.gItems = [];
    this.gTxtTitle = this.addChild(new Label(LanguageUtil.getLanguage(TEXT_RETURNS)));
    this.gTxtTitle.size = 20;
    this.gTxtTitle.textColor = 0x9d8b71;
    this.gTxtTitle.position.set(LEFT, 4);
  }

  /** Returns the height of the line; 0 if the item can't be sold or brings nothing. */
  show(item: PropVo | null): number {
    const config = item && PropManager.getInstance().getPropConfigData(item.tid);
    // The line is for one piece, not for the whole stack. The fuse level adds its refund to the
    // returns.
    const returns = config ? SalesManager.getInstance().getMaterialsOfSales(config, 1, item.fuseLv) : [];
    this.visible = returns.length > 0;
    // `splice` cuts off what lies beyond the new length: with 3 icons and 1 return, 2 are
    // destroyed.
    for (const spare of this.gItems.splice(returns.length)) spare.destroy({ children: true });
    let x = LEFT + this.gTxtTitle.width + GAP;
    returns.forEach(({ tid, count }, at) => {
      this.gItems[at] ??= this.addChild(new EquipSaleGetGoodsItem(EquipSaleGetGoodsItem.TYPE_EQUIP_TIPS));
      this.gItems[at].setData(tid, count);
      this.gItems[at].x = x;
      // The width is read after `setData`, as it may depend on the count. With a title 100 wide,
      // the first icon stands at 32 + 100 + 16 = 148.
      x += this.gItems[at].width + GAP;
    });
    return this.visible ? HEIGHT : 0;
  }
}
