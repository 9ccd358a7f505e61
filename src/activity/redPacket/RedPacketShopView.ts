/*
 * Shows the goods of the red packet shop together with the balance that pays for them. The list is
 * the common shop list, given an item class of its own that checks the balance and buys at once.
 * The amount shown is read from RedPacketManager when the window opens and again when the shop
 * reports a change.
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
import { PropShopItem } from '#pay/shop/PropShopItem';
import { PropShopList } from '#pay/shop/PropShopList';
import { buyShopGood, mayBuy } from '#pay/shop/purchase';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { RedPacketManager } from './RedPacketManager';
import { TEXT_TOO_LITTLE_LEFT } from './texts';

const TEXT_SLOGAN = 7732000;
const TEXT_HEADING = 66175;
const TEXT_AMOUNT = 66176;
const TITLE = 373;

const packets = () => RedPacketManager.getInstance();

/** A good that is bought with one tap and without a question, as only the red packets' balance pays for it. */
class RedPacketShopItemView extends PropShopItem {
  /**
   * Replaces the tap handler of the common shop item. With a balance of 30 and a price of 50 only
   * a message appears, while a balance equal to the price is enough.
   */
  override onClickBuyHandler(): void {
    const { data } = this;
    if (packets().balance < data.propPrice) Message.say(TEXT_TOO_LITTLE_LEFT);
    else if (mayBuy(data)) buyShopGood(data, 1, () => packets().removeIconUI());
  }
}

/** The shop in which the player spends his balance. */
export class RedPacketShopView extends PopPanel {
  gStoreBg: Image;
  gGroup: Group;
  gTxtSlogan: Label;
  gLabPropName: Label;
  gImgProp: Image;
  gLabMoney: Label;

  constructor() {
    super('skins.redPacketShopView', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    const { gGroup } = this;
    this.gStoreBg.loadByURL(UrlManager.getRedPacketBg());
    this.gTxtSlogan.text = LanguageUtil.getLanguage(TEXT_SLOGAN);
    this.gLabPropName.text = LanguageUtil.getLanguage(TEXT_HEADING);
    this.gImgProp.source = MoneyUtil.getMoneyIconUrlByType(MoneyType.RED_PACKET_COIN);
    // The list is as high as the group that holds it. The undefined leaves the third argument
    // unset, so that the item class can be given as the fourth.
    gGroup.addChild(new PropShopList(PropShopType.RED_BAG_SHOP, gGroup.height, undefined, RedPacketShopItemView));
    // A tap on the coin's picture explains the coin itself, so its goods id is sent and not its
    // money type.
    this.onTap(this.gImgProp, () =>
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: MoneyId.RED_PACKET, count: 1 }),
    );
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATE_PROPSHOP_VIEW, this.updateView);
    // Events report only later changes, so the amount is filled in once by hand at opening.
    this.updateView();
  }

  private updateView(): void {
    this.gLabMoney.text = LanguageUtil.getLanguage(TEXT_AMOUNT, packets().balance);
  }
}
