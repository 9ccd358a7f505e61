/*
 * Shows the offer that rewards a review: its award items, the time left and the button that leads
 * to the review page. Opening the window reads the awards from the configuration and the deadline
 * from the manager. A tap on the button asks for the award, opens the page outside the game and
 * closes the window.
 */
import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { EventName } from '#core/bus/EventName';
import { listParam } from '#core/config/param';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { countDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { DiscussAwardManager } from './DiscussAwardManager';

const PARAM_AWARD = 851;
const TEXT_REVIEW = 1000784;
const TEXT_TIME_LEFT = 1000470;

const review = () => DiscussAwardManager.getInstance();

export class DiscussPanel extends PopPanel {
  gImgShareBg: Image;
  gImgTextBg: Image;
  gGroupAward: PropRow;
  gLabCurChargeNum: Label;
  gBtnShare: SimpleButton;
  gBtnClose2: SimpleButton;

  constructor() {
    super('skins.discussPanel', Frame.BARE);
    this.gImgShareBg.loadByURL(UrlManager.getDiscussAwardBg());
    this.gImgTextBg.loadByURL(UrlManager.getTextDecBg());
    this.gBtnShare.label = LanguageUtil.getLanguage(TEXT_REVIEW);
    this.onTap(this.gBtnShare, this.goToReview);
    this.onTap(this.gBtnClose2, this.close);
  }

  override active(): void {
    super.active();
    // The parameter lists pairs of item and count, so an entry [7, 20] is shown as { tid: 7,
    // count: 20 }.
    const pairs = listParam<[tid: number, count: number]>(PARAM_AWARD);
    this.gGroupAward.show(pairs.map(([tid, count]) => ({ tid, count })));
    // Without time left no countdown starts, and the window stays open until it is closed by hand.
    if (review().getSurplusTime() <= 0) return;
    countDown(
      this.gLabCurChargeNum,
      review().endTime,
      (left) => LanguageUtil.getLanguage(TEXT_TIME_LEFT, TimeUtil.getTimeStrBySeconds(left)),
      () => this.close(),
    );
  }

  private goToReview(): void {
    // The request goes out first and its answer isn't awaited.
    this.appDispatcher(EventName.GOTO_DISCUSS_REQUEST_AWARD);
    WebInterfaceUtil.callNativeOpenBrowser(review().ownUrl);
    this.close();
  }
}
