/*
 * Connects the Monarch Road to the bus and the socket. Events from the page and the box popup
 * become requests, and the server's messages go to the manager, which holds the state and tells
 * the views. It also opens the road's page from its icon and has the red dots worked out again
 * when the day or the hall's entries change.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { CampaignType } from '#core/const/CampaignType';
import { SystemIconID } from '#core/const/SystemIconID';
import { TEXT_EVENT_OVER } from '#core/text/words';
import { attempt } from '#core/wire/Attempt';
import { isRefused } from '#ui/message/isRefused';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { MonarchRoadManager } from './MonarchRoadManager';
import {
  C_ACTIVITY_KING_ROAD_GET,
  C_ACTIVITY_KING_ROAD_GET_BOX,
  M_ACTIVITY_KING_ROAD_CFG,
  M_ACTIVITY_KING_ROAD_GET,
  M_ACTIVITY_KING_ROAD_GET_BOX,
  M_ACTIVITY_KING_ROAD_INFO,
  M_ACTIVITY_KING_ROAD_UPDATE,
} from './messages';

const manager = () => MonarchRoadManager.getInstance();

export class MonarchRoadController extends Controller {
  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.KING_ROAD_DAILY_AWARD, ({ data: actId }) =>
      socket.request(C_ACTIVITY_KING_ROAD_GET, { actId }),
    );
    // Only an answer with the same box id settles the attempt, so an answer about another box
    // isn't taken for this one.
    this.addEventListener(EventName.REQUEST_KING_ROAD_BOX_AWARD, ({ data: id }) =>
      attempt(C_ACTIVITY_KING_ROAD_GET_BOX, { id }).until(
        M_ACTIVITY_KING_ROAD_GET_BOX,
        (answer) => answer.id.value === id,
      ),
    );
    this.addEventListener(EventName.OPEN_KING_ROAD_BOX_AWARD, ({ data: id }) =>
      PopPanelManager.creatPanel('monarchRoad.MonarchRoadBox')?.setData(id),
    );
    // The event carries the id of whichever icon was tapped, so others have to be ignored.
    this.addEventListener(
      EventName.RIGHT_TOP_ICON_CLICK,
      ({ data }) => data === SystemIconID.MONARCH && this.openRoad(),
    );
    // The red dots depend on the road's current day, which is known only once the hall's entries have arrived.
    for (const news of [EventName.UPDATE_CAMPAIGNHALL_INFO, EventName.NEW_DAY] as const)
      this.addEventListener(news, () => manager().upDateRedPoint());
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    // The configuration has to come before the info. It replaces the tasks with unfinished ones
    // and empties the list of opened boxes, so states that arrived earlier would be lost.
    socket.addMsgListener(M_ACTIVITY_KING_ROAD_CFG, (message) => manager().parseMonarCfgMsg(message));
    socket.addMsgListener(M_ACTIVITY_KING_ROAD_INFO, (message) => manager().parseMonarInfoMsg(message));
    // Updates bring the counts and task states but no opened boxes; those change only through the
    // info and the answer below.
    socket.addMsgListener(M_ACTIVITY_KING_ROAD_UPDATE, (message) => manager().paresUpDailyActInfo(message));
    socket.addMsgListener(M_ACTIVITY_KING_ROAD_GET, (message) => manager().parseMonarDailyState(message));
    socket.addMsgListener(M_ACTIVITY_KING_ROAD_GET_BOX, (message) => {
      manager().parseMonarBoxState(message);
      // The answer names only the box, so the awards to show are taken from the configuration.
      if (!isRefused(message)) GetRewardTipsPanel.show(manager().getBoxFromId(message.id.value)?.boxAward ?? []);
    });
  }

  private openRoad(): void {
    const entry = CampaignHallManager.getInstance().getCampaignHallVo(CampaignType.MONARCH);
    // The hall is opened by the entry's id. That isn't always `CampaignType.MONARCH`, since later editions of the road
    // have other ids.
    if (entry) this.dispatcherEvent(EventName.OPEN_CAMPAIGNHALL_VIEW, entry.id);
    else Message.say(TEXT_EVENT_OVER);
  }
}
