/*
 * Shows a monthly fund with its price or its remaining days, and a list of its daily awards. The
 * page reads its fund from OverFundManager by the id of its hall entry and stores it there as vo.
 * Award rows and the buy button later take the fund from vo, so the page has to update before they
 * are tapped. Claims leave as a bus event, and the page redraws when the manager reports a change.
 */
import { BaseHallTabView } from '#activity/hall/BaseHallTabView';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { MonthCardManager } from '../monthCard/MonthCardManager';
import { buyGood, shownPrice } from '../recharge/goods';
import { type EveryDayAwardVo, ItemStates, OverFundManager } from './OverFundManager';

const TEXT_BUY = 66036;
const TEXT_PRICE = 66154;
const TEXT_DAY = 66156;
const TEXT_DAYS_LEFT = 66159;
const TEXT_NEEDS_CARD = 66163;
/** Smaller than the button's usual size, as the text is long. */
const BUY_SIZE = 25;
const DIGITS = ['font_fund', -5] as const;

const funds = () => OverFundManager.getInstance();

export class AwardItemView extends BaseItemRenderer<EveryDayAwardVo> {
  gGrid: PropGrid;
  gTxtDay: Label;
  gImgClaim: Image;
  gImgClaimed: Image;

  constructor() {
    super('skins.overFundAwardItem');
  }

  protected override configUI(): void {
    // The row knows only its day, so the fund's id comes from vo, which the page has set. The day
    // is read at the time of the tap, as the row's data can change after this handler is added.
    this.onTap(this.gImgClaim, () => {
      const { vo } = funds();
      if (vo) this.appDispatcher(EventName.REQUEST_OVER_FUND_AWARD, { itemId: vo.itemId, day: this.data.day });
    });
  }

  /**
   * Sets each mark and the shadow both ways, because a row can be drawn again with another state,
   * for example after a claim.
   */
  protected override drawRow(vo: EveryDayAwardVo): void {
    this.gGrid.setData(vo.award.tid, vo.award.count);
    this.gTxtDay.text = LanguageUtil.getLanguage(TEXT_DAY, vo.day);
    this.gImgClaim.visible = vo.states === ItemStates.ABLEGET;
    this.gImgClaimed.visible = vo.states === ItemStates.HAVEGET;
    if (this.gImgClaimed.visible) this.gGrid.showShadow();
    else this.gGrid.hideShadow();
  }
}

/** The page of a monthly fund. */
export class OverFundView extends BaseHallTabView {
  gTxtPrice: Label;
  gFontTotal: ImageFront;
  gOffer: Group;
  gFontAtOnce: ImageFront;
  gBtnBuy: SimpleButton;
  gImgBought: Image;
  gTxtDays: Label;
  gList: LumScroller;

  constructor() {
    super('skins.overBalanceFundView', true);
  }

  /** The two funds share a page type, but each has a banner of its own. */
  protected override get bannerUrl(): string {
    return UrlManager.getCampaignHadllDescBgURL(this.HallVo.id);
  }

  protected override get rules(): string {
    return '';
  }

  protected override configUI(): void {
    this.gList = this.addChild(new LumScroller(AwardItemView, 584, 392));
    this.gList.setOrientation('rows', 4);
    this.gList.x = 28;
    this.gList.anchors = { top: 392, bottom: 118 };
    this.onTap(this.gBtnBuy, this.buy);
  }

  override active(): void {
    super.active();
    this.listen(EventName.OVER_FUND_ITEM_UPDATE, this.updateView);
    // The price comes from the recharge goods, so it has to be written again when these change.
    this.listen(EventName.UPDATE_RECHARGE_VIEW, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const fund = funds().getMonthinvest(this.HallVo.id);
    // This is set even if there is no fund. A null then keeps the buy button and the rows from
    // acting on the fund of a page shown earlier.
    funds().vo = fund;
    this.gList.updateData(fund?.awardList ?? []);
    // A fund on offer has a buyTime of 0, so it counts as not bought, just like a missing fund.
    const isBought = !!fund?.buyTime;
    this.gOffer.visible = !!fund && !isBought;
    this.gImgBought.visible = this.gTxtDays.visible = isBought;
    // Without a fund the list is empty and both the offer and the bought marks are hidden, so the
    // texts below can keep their old content.
    if (!fund) return;
    const good = funds().getRechargeInfo(fund.itemId);
    // The good can be missing while the fund is known. The price line is then left empty, and the
    // button's label is made with 0.
    const price = good ? shownPrice(good) : 0;
    this.gTxtPrice.htmlText = good ? LanguageUtil.getLanguage(TEXT_PRICE, price) : '';
    this.gBtnBuy.label = LanguageUtil.getLanguage(TEXT_BUY, price);
    this.gBtnBuy.labelSize = BUY_SIZE;
    this.gFontTotal.setText(fund.totalValue, ...DIGITS);
    this.gFontAtOnce.setText(fund.buyGet, ...DIGITS);
    this.gTxtDays.htmlText = LanguageUtil.getLanguage(
      TEXT_DAYS_LEFT,
      HtmlUtil.color(funds().getDayLeft(fund), ColorUtil.GREEN_STR),
    );
    // Brings the first unclaimed award into view. This happens on each update, so after a claim
    // the list moves on to the next one.
    this.gList.scrollToIndex(funds().getSetGroupY(fund));
  }

  /**
   * Buying needs a senior month card with a state other than 0. Without one the player gets only a
   * message, even if the fund itself is available.
   */
  private buy(): void {
    const { vo } = funds();
    if (!MonthCardManager.getInstance().getSeniorMonthCardMsg()?.state) Message.say(TEXT_NEEDS_CARD);
    else if (vo) buyGood(funds().getRechargeInfo(vo.itemId));
  }
}
