/*
 * Lists the contests that the hall currently holds for limited-time rankings, one banner each. It
 * redraws on activation, when the hall's entries change and when prize states change, and closes
 * itself once no contest is left.
 */
import { EventName } from '#core/bus/EventName';
import { HallType } from '#core/const/HallType';
import { hangList } from '#ui/list/hangList';
import { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { CampaignTimeRankItem } from './CampaignTimeRankItem';

const TITLE = 111;
const LIST = { x: 10, y: 76, width: 620, height: 966, gap: 8 };

/** The overview of the contests that are running or have a prize to claim. */
export class CampaignTimeRankView extends PopPanel {
  readonly gList: LumScroller;

  constructor() {
    super(undefined, Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
    this.gList = this.addChild(new LumScroller(CampaignTimeRankItem, LIST.width, LIST.height, 0, LIST.gap));
    hangList(this.gList, LIST.x, LIST.y);
  }

  override active(): void {
    super.active();
    // The set of contests may be the same after this event, but the banners have to be drawn again
    // to show their new marks.
    this.listen(EventName.UPDATE_CAMPAIGN_TIME_RANk_PRIZE_RED, this.refresh);
    this.listen(EventName.UPDATE_CAMPAIGNHALL_INFO, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    // The list is fetched afresh each time, so contests that have left the hall disappear from the
    // window without further bookkeeping.
    const contests = CampaignHallManager.getInstance().getCampaignHallVoArr(HallType.LIMITED_TIME_RANK);
    if (contests.length) this.gList.updateData(contests);
    else this.close();
  }
}
