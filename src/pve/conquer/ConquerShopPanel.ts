/*
 * Shows the conquer shop in the skin of the red packet shop, with the player's coins and stars
 * beside the goods. What stays the same is set up in configUI: background, coin name and goods
 * list. What changes is written by updateView, which runs at each opening and again when the shop
 * reports an update.
 */
import { EventName } from '#core/bus/EventName';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { PropShopList } from '#pay/shop/PropShopList';
import { PropShopManager } from '#pay/shop/PropShopManager';
import { RoleManager } from '#player/role/RoleManager';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ConquerManager } from './ConquerManager';

const TEXT_COINS = 994650;

export class ConquerShopPanel extends PopPanel {
  gStoreBg: Image;
  gGroup: Group;
  gLabPropName: Label;
  gImgProp: Image;
  gLabMoney: Label;
  gConquerGroup: Group;
  gLabStarCount: Label;

  constructor() {
    super('skins.redPacketShopView', Frame.MAIN);
    this.setImgTitle(401);
  }

  protected override configUI(): void {
    this.gStoreBg.loadByURL(UrlManager.getConquerShopBg());
    this.gLabPropName.text = LanguageUtil.getLanguage(TEXT_COINS);
    this.gConquerGroup.visible = true;
    // The list takes its height from the group that holds it, so the skin decides how much room
    // the goods have.
    this.gGroup.addChild(new PropShopList(PropShopType.CONQUER_SHOP, this.gGroup.height));
    this.onTap(this.gImgProp, () =>
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: MoneyId.CONQUER_COIN, count: 1 }),
    );
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATE_PROPSHOP_VIEW, this.updateView);
    // The listener only hears of later updates, so the first values have to be written here.
    this.updateView();
  }

  private updateView(): void {
    // The page may not be there yet. The icon then falls back to the conquer coin, and a later
    // update puts in the currency that the page names.
    const page = PropShopManager.getInstance().storePayTypes[PropShopType.CONQUER_SHOP];
    this.gImgProp.source = MoneyUtil.getMoneyIconUrlByType(page?.payType ?? MoneyType.CONQUER_COIN);
    this.gLabMoney.text = `${RoleManager.getInstance().selfPlayerVo.conquerIcon}`;
    this.gLabStarCount.text = `×${ConquerManager.getInstance().getStarCount()}`;
  }
}
