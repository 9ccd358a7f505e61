/*
 * Shows a page of configured goods through a `PropShopList`, which requests the purchase counts
 * and redraws itself. This view adds what single pages need: a paid refresh for one, the star
 * count for another and a tutorial step for a third. The page number must be set through `show`
 * before `active` runs, since the list and these choices depend on it.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { tutorial } from '#guide/tutorial/tutorial';
import { ConquerManager } from '#pve/conquer/ConquerManager';
import { AlertII } from '#ui/alert/AlertII';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { M_SHOP_ERROR, M_SHOP_PANEL } from './messages';
import { PropShopList } from './PropShopList';
import { ShopPage } from './ShopPage';
import { TEXT_REFRESH_PRICE } from './texts';

const PARAM_REFRESH_PRICE = 366;
const TEXT_ASK_REFRESH = 14062;
const TEXT_REFRESHED = 14134;
const FIRST_BUY_BUTTON = { x: 540, y: 420 };

/**
 * The method is called here without its class, so it must not rely on `this`.
 */
const text = LanguageUtil.getLanguage;

/** A page whose goods are configured in a table. */
export class PropShopTabView extends ShopPage {
  gGroupConquer: Group;
  gTxtStars: Label;
  private gList?: PropShopList;

  override active(): void {
    super.active();
    // Built on the first showing, because the page isn't known in the constructor. The list is
    // then kept and stays bound to that page.
    this.gList ??= new PropShopList(this.page, this.gGroupGoods.height);
    this.gGroupGoods.addChild(this.gList);
    if (this.page === PropShopType.HERO_DECOMPOSE) {
      this.offerRefresh(this.payType, text(TEXT_REFRESH_PRICE, param(PARAM_REFRESH_PRICE)));
    }
    this.gGroupConquer.visible = this.page === PropShopType.CONQUER_SHOP;
    this.gTxtStars.text = `×${ConquerManager.getInstance().getStarCount()}`;
    this.listen(EventName.DO_NEXT_GUIDE, this.guide);
    this.guide();
  }

  /**
   * A hidden page stays on the stage. Removing its list lets the list start from the top when the page is shown again.
   */
  override deActive(): void {
    super.deActive();
    this.gList?.removeFromParent();
  }

  protected refresh(): void {
    const { page } = this;
    const price = param(PARAM_REFRESH_PRICE);
    // The price is read once, so the amount in the question is the amount checked afterwards. The
    // check waits for the player's consent, as the money may change while the question is open.
    AlertII.ask(text(TEXT_ASK_REFRESH, price), () => {
      if (!MoneyUtil.judgeMeetMoneyCount(MoneyType.SOUL_JADE, price)) return;
      attempt(EventName.SEND_PROPSHOP_REFRESH, page)
        .until(M_SHOP_PANEL, ({ pageType }) => pageType.value === page)
        .unless(M_SHOP_ERROR)
        .done(() => Message.say(TEXT_REFRESHED));
    });
  }

  private guide(): void {
    if (this.page !== PropShopType.HONOR) return;
    tutorial.pointAt({
      stage: 'ARENA_2',
      step: 3,
      view: this,
      ...FIRST_BUY_BUTTON,
      // Buys the good in the first row. The list stays empty until the purchase counts are there,
      // and then a tap does nothing.
      tap: () => this.gList?.cells[0]?.onClickBuyHandler(),
    });
  }
}
