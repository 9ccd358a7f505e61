/*
 * Fills a shop window with a banner, a list of the goods under `PropShopType.ZHENGBA_SHOP` and the
 * number of coins the player has. The list is built in `configUI` and takes its height from the
 * group that holds it. The coin number is separate from the list: it is read from
 * `RoleManager.selfPlayerVo` when the window becomes active and after each event about the coins.
 */
import { PropShopType } from '#core/const/PropShopType';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { PropShopItem } from '#pay/shop/PropShopItem';
import { PropShopList } from '#pay/shop/PropShopList';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { seasonPicture } from './seasonViews';

class ZhengbaShopItem extends PropShopItem {}

export class ZhengbaShopPanel extends PopPanel {
  gImgBanner: Image;
  gGroupGoods: Group;
  gTxtNum: Label;

  constructor() {
    super('skins.zhengbaShopPanel', Frame.MAIN);
    this.setImgTitle(449);
  }

  protected override configUI(): void {
    this.gImgBanner.loadByURL(seasonPicture('shop_banner.jpg'));
    const { gGroupGoods: goods } = this;
    goods.addChild(new PropShopList(PropShopType.ZHENGBA_SHOP, goods.height, undefined, ZhengbaShopItem));
  }

  override active(): void {
    super.active();
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.UPDATE_ZHENGBA_COIN, this.updateNum);
    // The event reports only later changes, so the number has to be written here as well.
    this.updateNum();
  }

  private updateNum(): void {
    this.gTxtNum.text = `${RoleManager.selfPlayerVo.zhengbaCoin}`;
  }
}
