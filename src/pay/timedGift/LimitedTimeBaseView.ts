/*
 * Draws the page of one gift and sells it. `setLimitVo` fills the whole page and remembers the
 * gift; later the price is redrawn when the recharge data changes, and a countdown keeps the time
 * up to date. Subclasses choose the picture and may add a level, while the goods and their price
 * come from the manager.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_EVENT_OVER } from '#core/text/words';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { countDown } from '#ui/text/countDown';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { buyGood, shownPrice } from '../recharge/goods';
import { LimitedTimeGiftManager } from './LimitedTimeGiftManager';
import { isRunning, type LimitedTimeGiftVo, leftOf } from './LimitedTimeGiftVo';

const TEXT_PRICE = 1000522;
const TEXT_LEFT = 1000431;
const TEXT_TIME = 1000432;
const TEXT_ENDED = 66101;
const TEXT_SOLD_OUT = 64101;
/** The height of the area for the awards. */
const SHELF_HEIGHT = 284;
const LEVEL_UNIT = '级';
const DIGITS = ['limitedTimeFont', -10] as const;

const text = LanguageUtil.getLanguage;
const gifts = () => LimitedTimeGiftManager.getInstance();

/** The page of a gift: its contents, how often it can still be bought, and until when. */
export abstract class LimitedTimeBaseView extends BaseContainer {
  gImgBg: Image;
  gFontLevel: ImageFront;
  gAwards: PropRow;
  gTxtTimesLimit: Label;
  gTxtTime: Label;
  gBtnBuy: SimpleButton;
  private gGift?: LimitedTimeGiftVo;

  constructor() {
    super('skins.limitedTimeGiftBaseView');
  }

  protected abstract pictureOf(gift: LimitedTimeGiftVo): string;

  /** The level that is shown on the picture; 0 if none is. */
  protected levelOf(_gift: LimitedTimeGiftVo): number {
    return 0;
  }

  protected override configUI(): void {
    this.onTap(this.gBtnBuy, this.buy);
  }

  override active(): void {
    super.active();
    // The recharge data may arrive after the page is shown, and the price depends on it.
    this.listen(EventName.UPDATE_RECHARGE_VIEW, this.showPrice);
  }

  /** Call this while the page is on the stage. */
  setLimitVo(gift: LimitedTimeGiftVo): void {
    const level = this.levelOf(gift);
    // Has to be set before `showPrice` runs at the end, as that reads the gift from here.
    this.gGift = gift;
    this.gImgBg.loadByURL(this.pictureOf(gift));
    // Level 12 is drawn as 12级; at 0 the level's text isn't touched.
    if (level) this.gFontLevel.setText(level + LEVEL_UNIT, ...DIGITS);
    this.showAwards(gift.awards);
    this.gTxtTimesLimit.htmlText = text(TEXT_LEFT, leftOf(gift));
    countDown(this.gTxtTime, gift.endTime, (left) =>
      left ? text(TEXT_TIME, TimeUtil.getTimeStrBySeconds4(left)) : text(TEXT_ENDED),
    );
    this.showPrice();
  }

  /** Centres the awards in their area. */
  private showAwards(awards: LimitedTimeGiftVo['awards']): void {
    const { gAwards } = this;
    // With 4 awards per line and a pitch of 100, 5 awards need 2 lines and start at (284 - 200) /
    // 2 = 42. Three lines would give -8, so they start at 0 and run over the lower edge instead of
    // the upper one.
    const lines = Math.ceil(awards.length / gAwards.perLine);
    gAwards.y = Math.max(0, (SHELF_HEIGHT - lines * gAwards.pitchY) / 2);
    gAwards.show(awards);
  }

  private showPrice(): void {
    // Before the first `setLimitVo` there is no gift, and the server may not have listed its
    // goods; in both cases the button stays without a label.
    const good = this.gGift && gifts().getRechargeInfo(this.gGift);
    this.gBtnBuy.label = good ? text(TEXT_PRICE, shownPrice(good)) : '';
  }

  private buy(): void {
    const { gGift } = this;
    if (!gGift) return;
    // Checked again at the tap, since the gift may have ended or sold out while the page was open.
    // If both are true, the player is told that it is over.
    if (!isRunning(gGift)) Message.say(TEXT_EVENT_OVER);
    else if (!leftOf(gGift)) Message.say(TEXT_SOLD_OUT);
    else buyGood(gifts().getRechargeInfo(gGift));
  }
}
