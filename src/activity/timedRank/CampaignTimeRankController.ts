/*
 * Connects the ranking contests' events and server messages with their windows and
 * CampaignTimeRankManager. Open events create the windows, two of which receive the contest from
 * the event. Messages go into the manager, and views are told afterwards, so they can read the new
 * data from there. The send and close methods are called directly by the views.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { CampaignTimeRankManager } from './CampaignTimeRankManager';
import {
  C_CAMPAIGN_TIME_RANK_LIST,
  C_CAMPAIGN_TIME_RANK_STATE,
  M_CAMPAIGN_TIME_RANK_LIST,
  M_CAMPAIGN_TIME_RANK_PRIZE_CFG,
  M_CAMPAIGN_TIME_RANK_STATE,
} from './messages';

export class CampaignTimeRankController extends Controller {
  override init(): void {
    const { socket } = this;
    const manager = CampaignTimeRankManager.getInstance();
    this.addEventListener(EventName.OPEN_CAMPAIGN_TIME_RANk_PANEL, () =>
      PopPanelManager.creatPanel('campaignHall.CampaignTimeRankView', true),
    );
    this.addEventListener(EventName.OPEN_CAMPAIGN_TIME_RANk_PRIZE_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('campaignHall.CampaignTimeRankPrizeView')?.open(data),
    );
    this.addEventListener(EventName.OPEN_CAMPAIGN_TIME_RANk_LIST_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('campaignHall.CampaignTimeRankListView')?.open(data),
    );
    // The manager is passed along because the method is handed over unbound and writes to its own
    // fields. No event follows, so an open window shows new prizes at its next redraw.
    socket.addMsgListener(M_CAMPAIGN_TIME_RANK_PRIZE_CFG, manager.updateTimeRankPrizeConfMsgVo, manager);
    socket.addMsgListener(M_CAMPAIGN_TIME_RANK_LIST, (message) => {
      manager.updateTimeRankListMsgVo(message);
      this.dispatcherEvent(EventName.UPDATE_CAMPAIGN_TIME_RANk_LIST);
    });
    socket.addMsgListener(M_CAMPAIGN_TIME_RANK_STATE, (message) => {
      // The manager sends the event for the red dots within this call, so the overview refreshes
      // before the prize window hears of the new states.
      manager.updateTimeRankStateListMsgVo(message);
      this.dispatcherEvent(EventName.UPDATE_CAMPAIGN_TIME_RANk_PRIZE);
    });
  }

  sendTimeRankListCMD(rankId: number): void {
    this.socket.request(C_CAMPAIGN_TIME_RANK_LIST, { rankId });
  }

  sendTimeRankStateListCMD(): void {
    this.socket.request(C_CAMPAIGN_TIME_RANK_STATE);
  }

  onCloseTimeRankPrizePanelHandler(): void {
    PopPanelManager.closePanel('campaignHall.CampaignTimeRankPrizeView');
  }

  onCloseTimeRankPanelHandler(): void {
    PopPanelManager.closePanel('campaignHall.CampaignTimeRankView');
  }
}
