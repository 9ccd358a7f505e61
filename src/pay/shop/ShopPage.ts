/*
 * Draws the upper part that shop pages share and leaves the goods and the refresh to subclasses.
 * `show` stores the page number, from which `active` derives the picture, title and currency, so
 * it has to come first. Subclasses extend `active`, and those with a paid refresh call
 * `offerRefresh` to show its price. A tap on that button ends in their own `refresh`.
 */
import { EventName } from '#core/bus/EventName';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { PopTabView } from '#ui/base/PopTabView';
import type { Label } from '#ui/text/Label';
import { PropShopManager } from './PropShopManager';
import type { PropShopRefreshView } from './PropShopRefreshView';

const TEXT_OWNED = 53013;

/**
 * The base for the pages of a shop window. Above the goods there are a picture, the player's money, and the price for
 * refreshing the page.
 */
export abstract class ShopPage extends PopTabView {
  gImgBg: Image;
  gTxtTitle: Label;
  gTxtMoneyName: Label;
  gImgMoney: Image;
  gTxtMoney: Label;
  gRefresh: PropShopRefreshView;
  gGroupGoods: Group;
  /** One of `PropShopType`. */
  protected page: number;

  constructor() {
    super('skins.propShopTabView');
    // The page covers the window's close button, so it must let taps through.
    this.touchArea = false;
    // `refresh` is taken from the subclass while this constructor runs. It must be a method there,
    // since a function held in a field wouldn't be set yet.
    this.onTap(this.gRefresh.gBtnRefresh, this.refresh);
    // The currency is looked up at the tap, because no page is set during construction.
    this.onTap(this.gImgMoney, () =>
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, {
        tid: MoneyUtil.changeTypeToId(this.payType),
        count: 1,
      }),
    );
  }

  /**
   * Gives 0 for a page without a record, and also before `show` has set the page.
   */
  protected get payType(): number {
    return PropShopManager.getInstance().pages.get(this.page)?.payType ?? 0;
  }

  override show(page: unknown): void {
    this.page = page as number;
  }

  override active(): void {
    super.active();
    const { page, payType } = this;
    // The treasure chests share the picture of the prop page.
    this.gImgBg.loadByURL(UrlManager.getStoreBgUrl(page === PropShopType.TREASURE_CHESTS ? PropShopType.PROP : page));
    this.gTxtTitle.text = PropShopManager.getInstance().pages.get(page)?.title ?? '';
    this.gTxtMoneyName.text = LanguageUtil.getLanguage(TEXT_OWNED, MoneyUtil.getMoneyNameByType(payType));
    this.gImgMoney.source = MoneyUtil.getMoneyIconUrlByType(payType);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.showMoney);
    // Shows the present amount at once, as the event only comes with the next change.
    this.showMoney();
  }

  protected abstract refresh(): void;

  /**
   * Can be called repeatedly: the server-chosen page does so on each update, since its price may
   * change.
   */
  protected offerRefresh(payType: number, price: string): void {
    this.gRefresh.visible = true;
    this.gRefresh.setData(payType, price);
  }

  private showMoney(): void {
    this.gTxtMoney.text = MoneyUtil.formatMoney(MoneyUtil.getMoneyCountByType(this.payType));
  }
}
