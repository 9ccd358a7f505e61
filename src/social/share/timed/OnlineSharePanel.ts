/*
 * Shows the reward for sharing with a countdown to the next one, and claims it when the share
 * button is tapped. What is drawn comes from `OnlineShareManager`, which sends
 * UPDATE_ONLINE_AWARD_LIST after it has stored new data, so the panel then draws itself again. A
 * claim that was sent also shares a random text.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { countDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { M_WX_ONLINE_SHARE_INFO } from '../messages';
import { OnlineShareManager } from './OnlineShareManager';

const TEXT_WAIT = 1000754;
const WAIT_STYLE = 7;

const sharing = () => OnlineShareManager.getInstance();
const waitText = (left: number) =>
  left > 0 ? LanguageUtil.getLanguage(TEXT_WAIT, TimeUtil.getTimeStrBySecond(left, WAIT_STYLE)) : '';

export class OnlineSharePanel extends PopPanel {
  gImgShareBg: Image;
  gGroupAward: PropRow;
  gLabCurChargeNum: Label;
  gBtnShare: SimpleButton;
  gBtnClose2: SimpleButton;

  constructor() {
    super('skins.onlineSharePanel', Frame.BARE);
  }

  protected override configUI(): void {
    this.gImgShareBg.loadByURL(UrlManager.getWeChatOnlineAwardBg());
    this.onTap(this.gBtnShare, this.requireAward);
    this.onTap(this.gBtnClose2, this.close);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_ONLINE_AWARD_LIST, this.updateView);
    // The event only tells of later changes, so what the manager already holds is drawn here.
    this.updateView();
  }

  private updateView(): void {
    this.gGroupAward.show(sharing().getAllList());
    // The callback gets the seconds left and returns the label's text, so both change together: 5
    // left gives a disabled button and a waiting text, 0 an enabled button and no text.
    countDown(this.gLabCurChargeNum, sharing().awardTime, (left) => {
      this.gBtnShare.enabled = left <= 0;
      return waitText(left);
    });
  }

  private requireAward(): void {
    const left = sharing().getShareTime();
    if (left > 0) {
      Message.show(waitText(left));
      return;
    }
    const claim = attempt(EventName.REQUEST_ONLINE_AWARD).until(M_WX_ONLINE_SHARE_INFO);
    if (claim.isSent) sharing().shareRandomText();
  }
}
