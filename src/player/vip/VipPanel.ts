/*
 * Lets the player leaf through the VIP levels and buy their gifts. `gLevel` is the level on
 * display, and the config row, the strip's position and the buy button all follow from it.
 * `showPlayer` fills the part about the player himself, `showLevel` the part about the displayed
 * level, and `showGiftState` what can change with a purchase or with the gold. A purchase leaves
 * as an event, and the display changes when VipManager announces the new gift states.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { RechargeTipView } from '#pay/recharge/RechargeTipView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { shortFor } from '#ui/cost/price';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { RoleManager } from '../role/RoleManager';
import { SelfPlayerVo } from '../role/SelfPlayerVo';
import { M_GAIN_RES, VipGiftState } from './messages';
import type { VipBadge } from './VipBadge';
import { type VipConfigVo, VipManager } from './VipManager';
import { VipPrivilegePage } from './VipPrivilegePage';

const TEXT_NEEDS_LEVEL = 63016;
const TEXT_TO_NEXT = 68264;
const TEXT_GIFT = 7605001;
const PAGE_WIDTH = 460;
const SLIDE_TIME = 300;
/** The format of the bar's text that shows "3/10". */
const AMOUNTS = 2;

/** The window with the player's progress to the next VIP level, and the privileges and gift of each level. */
export class VipPanel extends PopPanel {
  gImgBg: Image;
  gNow: VipBadge;
  gNext: VipBadge;
  gTxtNeed: Label;
  gTxtMax: Label;
  gBar: Image;
  gGroove: Image;
  gBtnPay: SimpleButton;
  gPageWindow: Group;
  gStrip: Group;
  gBtnLeft: SimpleButton;
  gBtnRight: SimpleButton;
  gTxtGift: Label;
  gScroller: Scroller;
  gShelf: Group;
  gItems: PropRow;
  gOffer: Group;
  gTxtOldPrice: Label;
  gTxtPrice: Label;
  gDiscount: ImageFront;
  gBtnBuy: SimpleButton;
  gImgBought: Image;
  private gProgress: UIProgressBar;
  /**
   * Indexed by level, so index 0 stays empty. A page is built when its level is first displayed
   * and then kept for reuse, even while it is off the strip.
   */
  private gPages: VipPrivilegePage[];
  private gLevel: number;
  /**
   * Blocks `turn` until the current slide has ended.
   */
  private gIsSliding: boolean;

  constructor() {
    super('skins.vipPanel', Frame.MAIN);
    this.setImgTitle(7605005);
  }

  protected override configUI(): void {
    this.gPages = [];
    this.gImgBg.source = UrlManager.getVipPanelDownBgURL();
    this.gProgress = UIManager.createProgressBar(this.gBar, this.gGroove, AMOUNTS);
    this.onTap(this.gBtnPay, () => this.appDispatcher(EventName.OPEN_RECHARGE_VIEW));
    this.onTap(this.gBtnLeft, () => this.turn(-1));
    this.onTap(this.gBtnRight, () => this.turn(1));
    this.onTap(this.gBtnBuy, this.buy);
  }

  override setSize(width: number, height: number): void {
    super.setSize(width, height);
    // Hides the neighbouring page beyond the window's width. It is set again on each resize
    // because the page window's height may have changed.
    this.gPageWindow.mask = { x: 0, y: 0, width: PAGE_WIDTH, height: this.gPageWindow.height };
  }

  /** Opens on `level`. Without one, the first gift that the player can buy is shown, or else his own level. */
  override open(level?: number): void {
    const { affordableGifts, lvMax } = VipManager.getInstance();
    // `||` also skips a level of 0, and the result is kept between 1 and `lvMax`, since level 0
    // has no page. A player of level 0 without an affordable gift therefore sees level 1.
    this.gLevel = Math.max(1, Math.min(lvMax, level || affordableGifts[0] || RoleManager.selfPlayerVo.vipLevel));
    super.open();
    this.showPlayer();
    this.showLevel();
    // Puts the strip in place without a slide and drops pages left from the last opening. It also
    // clears `gIsSliding`, which stays true if `deActive` stopped a slide halfway.
    this.endSlide();
  }

  override deActive(): void {
    super.deActive();
    stopTweens(this.gStrip);
  }

  protected override registerGlobalEventHandler(): void {
    // The displayed level's texts and prices don't depend on the player, so `showLevel` isn't
    // needed here.
    this.listen(VipManager.getInstance(), EventName.USER_VIP_LEVEL_UPDATE, () => {
      this.showPlayer();
      this.showGiftState();
    });
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.JIN_BI_CHANGE, this.showGiftState);
  }

  private get row(): VipConfigVo | null {
    return VipManager.getInstance().getVipDataByVipLevel(this.gLevel);
  }

  private get stripX(): number {
    // Brings the displayed page to the window's left edge: level 3 gives -920.
    return -PAGE_WIDTH * (this.gLevel - 1);
  }

  private showPlayer(): void {
    const vip = VipManager.getInstance();
    const { vipLevel, vipIntegral } = RoleManager.selfPlayerVo;
    const isTop = vipLevel >= vip.lvMax;
    // At the top level there is no next row, so the last row's experience serves as the goal.
    const goal = vip.getVipDataByVipLevel(Math.min(vip.lvMax, vipLevel + 1))?.exp ?? 0;
    this.gNow.show(vipLevel);
    this.gNext.show(isTop ? null : vipLevel + 1);
    this.gTxtMax.visible = isTop;
    this.gTxtNeed.visible = !isTop;
    // With 60 of 300 experience, this shows 240 as still missing.
    this.gTxtNeed.htmlText =
      HtmlUtil.color(goal - vipIntegral, '#ffd75a') + LanguageUtil.getLanguage(TEXT_TO_NEXT, vipLevel + 1);
    this.gProgress.setValue(vipIntegral, goal);
  }

  private turn(step: number): void {
    const level = this.gLevel + step;
    if (this.gIsSliding || level < 1 || level > VipManager.getInstance().lvMax) return;
    this.gIsSliding = true;
    // Changed before the slide starts, so `showLevel` adds the new page beside the old one and
    // `stripX` is already the target.
    this.gLevel = level;
    this.showLevel();
    tween(this.gStrip).to({ x: this.stripX }, SLIDE_TIME, ease.quad.out).call(this.endSlide, this);
  }

  private endSlide(): void {
    this.gIsSliding = false;
    this.gStrip.x = this.stripX;
    // Iterates over a copy, because removing a page changes the strip's children.
    for (const page of [...this.gStrip.children]) if (page !== this.gPages[this.gLevel]) page.removeFromParent();
  }

  private showLevel(): void {
    const { row, gLevel, gScroller } = this;
    if (!row) return;
    this.gPages[gLevel] ??= new VipPrivilegePage(row);
    // A reused page may date from before a resize, so its height is set every time.
    this.gPages[gLevel].height = this.gPageWindow.height;
    // The page's place cancels the strip's shift: page 3 lies at 920 and the strip moves to -920.
    this.gStrip.addChild(this.gPages[gLevel]).x = -this.stripX;
    this.gBtnLeft.visible = gLevel > 1;
    this.gBtnRight.visible = gLevel < VipManager.getInstance().lvMax;
    this.gTxtGift.text = LanguageUtil.getLanguage(TEXT_GIFT, gLevel);
    this.gTxtOldPrice.text = `${row.old_price}`;
    this.gTxtPrice.text = `${row.new_price}`;
    this.gDiscount.setText(row.discount, 'font_vip_discount', -4);
    this.gItems.show(row.gift);
    // Never narrower than the scroller, however few items the gift has.
    this.gShelf.width = Math.max(row.gift.length * this.gItems.pitchX, gScroller.width);
    // Stopped first, or a scroll still running from the last gift could move the new one away from
    // its start.
    gScroller.stopAnimation();
    gScroller.scrollH = 0;
    this.showGiftState();
  }

  private showGiftState(): void {
    const { giftState, affordableGifts } = VipManager.getInstance();
    // Undefined until the server has sent the states; the offer is then visible, without a mark on
    // the button.
    const state = giftState?.[this.gLevel];
    this.gImgBought.visible = state === VipGiftState.GETTED;
    this.gOffer.visible = !this.gImgBought.visible;
    // This mark ignores the gold, whereas the arrows count only gifts that the player can afford.
    this.gBtnBuy.marked = state === VipGiftState.ABLE;
    // With affordable gifts at levels 2 and 5, both arrows are marked while level 3 is displayed.
    this.gBtnLeft.marked = affordableGifts.some((level) => level < this.gLevel);
    this.gBtnRight.marked = affordableGifts.some((level) => level > this.gLevel);
  }

  /**
   * Checks the gift's state, then the gold, so that a request goes out only if both allow it.
   * VipController turns the event into `C_GAIN_AWARD`.
   */
  private buy(): void {
    const { row, gLevel } = this;
    if (!row || VipManager.getInstance().giftState?.[gLevel] !== VipGiftState.ABLE)
      Message.say(TEXT_NEEDS_LEVEL, gLevel);
    else if (shortFor([{ tid: MoneyId.GOLD_COIN, count: row.new_price }])) RechargeTipView.getInstance().show();
    else attempt(EventName.GET_VIP_GIFT, gLevel).until(M_GAIN_RES);
  }
}
