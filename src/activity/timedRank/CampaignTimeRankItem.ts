/*
 * Draws one contest as a banner with its background, period, countdown and a mark for a prize that
 * is ready. A tap anywhere on the row sends the contest to the prize window.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { countDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import type { CampaignHallVo } from '../hall/CampaignHallVo';
import { CampaignTimeRankManager } from './CampaignTimeRankManager';
import { closingTime, periodText, timeLeftText } from './contest';

/** A contest's banner in the overview. */
export class CampaignTimeRankItem extends BaseItemRenderer<CampaignHallVo> {
  gImgBg: Image;
  gTxtPeriod: Label;
  gTxtTime: Label;
  gBtnEnter: SimpleButton;

  constructor() {
    super('skins.CampaignTimeRankItem');
    this.onTap(this, () => this.appDispatcher(EventName.OPEN_CAMPAIGN_TIME_RANk_PRIZE_PANEL, this.data));
  }

  protected override drawRow(contest: CampaignHallVo): void {
    this.gImgBg.loadByURL(UrlManager.getCampaignTimeRankListBgURL(contest.skinType));
    this.gTxtPeriod.text = periodText(contest);
    // The mark is read when the row is drawn, so a changed state shows once the list is updated
    // again, which the overview does on the red dot event.
    this.gBtnEnter.marked = CampaignTimeRankManager.getInstance().getTimeRankRedById(contest.id);
    countDown(this.gTxtTime, closingTime(contest), timeLeftText);
  }
}
