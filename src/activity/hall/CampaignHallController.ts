/*
 * Opens and closes the hall windows and takes in the server's data about their entries. Events and
 * icon taps are matched against the table DOORS and end in `openHall`, which also picks the page.
 * Messages go to CampaignHallManager, which holds the entries, the dots and a running check that
 * `clear` stops.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { CampaignType } from '#core/const/CampaignType';
import { SystemIconID } from '#core/const/SystemIconID';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { TEXT_EVENT_OVER } from '#core/text/words';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { CampaignHallManager } from './CampaignHallManager';
import { hallQuestions } from './hallQuestions';
import { C_CAMPAIGN_HALL_INFO, M_CAMPAIGN_HALL_DATA, M_CAMPAIGN_HALL_UPDATE } from './messages';

const PARAM_RED_PACKET_DAYS = 837;

/**
 * One row for each hall: its window, its icon and the events that open and close it. A null means
 * that there is no such event; the fund hall, for example, opens just by its icon. `as const`
 * keeps the names literal, so that `EventName[open]` and the parameter of `openHall` are
 * type-checked.
 */
const DOORS = [
  {
    name: 'hall.CampaignHallView',
    icon: SystemIconID.ACTIVITY_ICON,
    open: 'OPEN_CAMPAIGNHALL_VIEW',
    close: 'CLOSE_CAMPAIGNHALL_VIEW',
  },
  {
    name: 'hall.WelfareHallView',
    icon: SystemIconID.WELFARE_ICON,
    open: 'OPEN_WELFARE_HALL',
    close: 'CLOSE_WELFARE_HALL',
  },
  {
    name: 'hall.OpenServerActivityView',
    icon: SystemIconID.OPEN_SERVER_ACTIVITY_ICON,
    open: 'OPEN_SERVER_ACTVITY',
    close: null,
  },
  {
    name: 'hall.KingdomCelebrationView',
    icon: SystemIconID.KINGDOM_CELEBRATION_ICON,
    open: 'OPEN_KINGDOM_CELEBRATION_PANEL',
    close: 'CLOSE_KINGDOM_CELEBRATION_PANEL',
  },
  {
    name: 'hall.SeasonActivityView',
    icon: SystemIconID.SEASON_ACTIVITY,
    open: 'OPEN_SEASON_ACTIVITY_PANEL',
    close: 'CLOSE_SEASON_ACTIVITY_PANEL',
  },
  {
    name: 'hall.FundActvityView',
    icon: SystemIconID.OVER_BALANCE_FUND,
    open: null,
    close: 'CLOSE_FUND_ACTIVITY_PANEL',
  },
] as const;

const manager = () => CampaignHallManager.getInstance();

export class CampaignHallController extends Controller {
  override listNotification(): void {
    for (const { name, open, close } of DOORS) {
      // The event's data is the page to show.
      if (open) this.addEventListener(EventName[open], ({ data }) => this.openHall(name, data));
      if (close) this.addEventListener(EventName[close], () => PopPanelManager.closePanel(name));
    }
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => this.onIconTap(data));
    // An icon can be added after its dot was set, so the dots are repeated for it.
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data }) => manager().dots.repeat(data));
    // The city's level decides whether some entries are listed.
    this.addEventListener(EventName.MAIN_CITY_UPGRADE_LEVEL, () => manager().setCampHallIconState());
    this.addEventListener(EventName.GET_CAMPAIGNHALL_INFO, () => this.socket.request(C_CAMPAIGN_HALL_INFO));
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_CAMPAIGN_HALL_DATA, this.onHallData, this);
    this.socket.addMsgListener(M_CAMPAIGN_HALL_UPDATE, (message) => manager().parseCampaignStatus(message), this);
  }

  /**
   * Without this the manager's check would go on after the controller is cleared.
   */
  override clear(): void {
    manager().stopCheck();
  }

  private onHallData({ openServerTime, mergeServerTime, campaignArr }: M_CAMPAIGN_HALL_DATA): void {
    const game = GameManager.getInstance();
    // Both times are stored before the entries are parsed and before MERGE_TIME_GET_COMPLETE, so
    // whoever reacts to those finds them set.
    manager().openServerTime = openServerTime;
    game.mergeServerTime = mergeServerTime;
    manager().parseMsgVoArr(campaignArr);
    // The icon goes once the server has been open for more days than the parameter. With a
    // parameter of 7 it would stay on day 7 and go on day 8.
    if (TimeUtil.getOPenDay(game.serverSec, openServerTime) > param(PARAM_RED_PACKET_DAYS))
      this.dispatcherEvent(EventName.REMOVE_RIGHT_TOP_ICON, SystemIconID.WECHAT_RED_PACKET_VIEW);
    this.dispatcherEvent(EventName.MERGE_TIME_GET_COMPLETE);
  }

  private onIconTap(icon: number): void {
    // A tap on an icon names no page, so `openHall` passes 0 to the window.
    const door = DOORS.find((door) => door.icon === icon);
    if (door) this.openHall(door.name);
    else if (icon === SystemIconID.OVER_BALANCE_GIFT)
      this.dispatcherEvent(EventName.OPEN_WELFARE_HALL, CampaignType.NEW_PLAYER_DISCOUNT);
  }

  private openHall(name: (typeof DOORS)[number]['name'], wanted?: number): void {
    // When the dragon race has no time left, the whole celebration hall stays shut, whichever page
    // was wanted, and the player is told that the event is over. `hallQuestions` supplies the
    // time, so the hall needn't import the race.
    if (name === 'hall.KingdomCelebrationView' && hallQuestions.findDragonLeft() === 0) Message.say(TEXT_EVENT_OVER);
    else PopPanelManager.creatPanel(name)?.showTabView(wanted ?? 0);
  }
}
