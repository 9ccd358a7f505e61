/*
 * Draws one good of the god stone shop and passes a tap on its button to the shared purchase code.
 * A row shows either the buy button or the picture for sold out, never both.
 */
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { PropManager } from '#items/prop/PropManager';
import type { PropShopConfigVo } from '#pay/shop/PropShopConfigVo';
import { PropShopManager } from '#pay/shop/PropShopManager';
import { goodLimitText, tapGood } from '#pay/shop/purchase';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';

/** A good with its price on the buy button. */
export class GodStoneShopItem extends BaseItemRenderer<PropShopConfigVo> {
  gProp: PropGrid;
  gTxtName: Label;
  gTxtLimit: Label;
  gBuyGroup: Group;
  gBtnBuy: SimpleButton;
  gTxtMoney: Label;
  gImgSoldOut: Image;

  constructor() {
    super('skins.godStoneShopItem');
    // Reads `data` at the tap, so a row that has since been given another good buys the one it
    // shows.
    this.onTap(this.gBtnBuy, () => tapGood(this.data));
  }

  protected override drawRow(good: PropShopConfigVo): void {
    // The manager answers with a number, and anything above 0 means that the limit is reached.
    const isSoldOut = PropShopManager.getInstance().getHasReachMaxLimitCount(good) > 0;
    this.gProp.setData(good.propId, good.itemCount);
    this.gTxtName.text = good.propName;
    // An item without a configuration gets colour 0.
    paintName(this.gTxtName, PropManager.getInstance().getPropConfigData(good.propId)?.color ?? 0);
    this.gTxtLimit.htmlText = goodLimitText(good);
    this.gTxtMoney.text = `${good.propPrice}`;
    this.gBuyGroup.visible = !isSoldOut;
    this.gImgSoldOut.visible = isSoldOut;
  }
}
