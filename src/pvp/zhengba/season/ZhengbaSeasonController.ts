/*
 * Links the season's events and server messages with ZhengbaSeasonManager and the windows.
 * listNotification turns events from the views into windows and requests, and registerMsgHandler
 * passes the answers to the manager or to the handlers here. The views never touch the socket:
 * they send an event, the answer changes the manager, and another event makes them redraw. Sign-up
 * and claims change nothing locally until the server has replied.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import * as wire from './messages';
import { ZhengbaSeasonStage } from './stages';
import { ZhengbaSeasonManager } from './ZhengbaSeasonManager';

const TEXT_NOT_BEGUN = 1020026;
const TEXT_NOT_SIGNED_UP = 1020027;
const TEXT_SIGNED_UP = 1020028;
const TEXT_JOINED_LATE = 1020029;

export class ZhengbaSeasonController extends Controller {
  private readonly season = ZhengbaSeasonManager.getInstance();

  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.OPEN_ZHENGBA_SEASON_PANEL, () =>
      PopPanelManager.creatPanel('ZhengbaSeasonPanel', true),
    );
    this.addEventListener(EventName.CLOSE_ZHENGBA_SEASON_PANEL, () => PopPanelManager.closePanel('ZhengbaSeasonPanel'));
    this.addEventListener(EventName.OPEN_ZHENGBA_SEASON_AWARD_PANEL, () =>
      PopPanelManager.creatPanel('ZhengbaAwardPanel', true),
    );
    this.addEventListener(EventName.OPEN_ZHENGBA_SEASON_SHOP_PANEL, () =>
      PopPanelManager.creatPanel('ZhengbaShopPanel', true),
    );
    this.addEventListener(EventName.OPEN_ZHENGBA_SEASON_MEMBERS_PANEL, this.onOpenMembersPanelHandler, this);
    // The window is created before the request goes out, so it is already there when the answer's
    // event is sent. The reports and the member list follow the same order.
    this.addEventListener(EventName.OPEN_ZHENGBA_SEASON_RANK_PANEL, () => {
      PopPanelManager.creatPanel('ZhengbaSeasonRankPanel', true);
      socket.request(wire.C_ZHENGBA_SEASON_RANK);
    });
    this.addEventListener(EventName.OPEN_ZHENGBA_SEASON_FIGHT_LOG_PANEL, () => {
      PopPanelManager.creatPanel('ZhengbaFightLogPanel', true);
      socket.request(wire.C_ZHENGBA_SEASON_REPORT_LIST);
    });
    // The event's data is one of the SignUpType values. attempt is told which message answers the
    // request; the two claims below work the same way.
    this.addEventListener(EventName.SEND_ZHENGBA_SEASON_SIGN_UP, ({ data: type }) =>
      attempt(wire.C_ZHENGBA_SEASON_SIGN_UP, { type }).until(wire.M_ZHENGBA_SEASON_SIGN_UP),
    );
    this.addEventListener(EventName.SEND_ZHENGBA_SEASON_GET_TASK_AWARD, ({ data: id }) =>
      attempt(wire.C_ZHENGBA_SEASON_GET_STAGE_AWARD, { id }).until(wire.M_ZHENGBA_SEASON_GET_STAGE_AWARD),
    );
    this.addEventListener(EventName.SEND_ZHENGBA_SEASON_GET_SEASON_AWARD, () =>
      attempt(wire.C_ZHENGBA_SEASON_GET_SEASON_AWARD).until(wire.M_ZHENGBA_SEASON_GET_SEASON_AWARD),
    );
  }

  override registerMsgHandler(): void {
    const { socket, season } = this;
    // The manager's methods use this, so the manager is passed along as the context.
    socket.addMsgListener(wire.M_ZHENGBA_SEASON_INFO, season.updateSeasonInfo, season);
    socket.addMsgListener(wire.M_ZHENGBA_SEASON_SIGN_UP, this.onSeasonSignUpMsgHandler, this);
    socket.addMsgListener(wire.M_ZHENGBA_SEASON_MEMBER_LIST, season.updateMemberList, season);
    socket.addMsgListener(wire.M_ZHENGBA_SEASON_RANK, season.updateRank, season);
    // The answer to a claim and the separate update message both carry the list of claimed ids and
    // the score, so one method serves both.
    socket.addMsgListener(wire.M_ZHENGBA_SEASON_GET_STAGE_AWARD, season.updateStageAward, season);
    socket.addMsgListener(wire.M_ZHENGBA_SEASON_STAGE_AWARD_UPDATE, season.updateStageAward, season);
    socket.addMsgListener(wire.M_ZHENGBA_SEASON_REPORT_LIST, ({ list }) => {
      season.reportList = list;
      this.dispatcherEvent(EventName.ZHENGBA_SEASON_REPORT_LIST_UPDATE);
    });
    // A result other than 0 is the id of a text that tells why the claim failed, and the state
    // stays as it was. With 0 the box is marked as taken before the event goes out, so that the
    // views redraw with the new flag.
    socket.addMsgListener(wire.M_ZHENGBA_SEASON_GET_SEASON_AWARD, ({ result }) => {
      if (result) return Message.say(result);
      season.hasGotSeasonAwards = true;
      GetRewardTipsPanel.show(season.seasonAwards);
      this.dispatcherEvent(EventName.ZHENGBA_SEASON_INFO_UPDATE);
    });
  }

  /**
   * Ends the timer that updateSeasonInfo started; otherwise the manager would go on following the
   * clock and sending events.
   */
  override clear(): void {
    this.season.stopTick();
  }

  /**
   * The stage is tested first, so even a player who has signed up is told during SIGN_UP that it
   * hasn't begun. The list is requested only when the window really opens.
   */
  private onOpenMembersPanelHandler(): void {
    if (this.season.stage === ZhengbaSeasonStage.SIGN_UP) Message.say(TEXT_NOT_BEGUN);
    else if (!this.season.isSignUp) Message.say(TEXT_NOT_SIGNED_UP);
    else {
      PopPanelManager.creatPanel('ZhengbaMembersPanel', true);
      this.socket.request(wire.C_ZHENGBA_SEASON_MEMBER_LIST);
    }
  }

  /**
   * Someone who signs up in time stays in the season's window, which redraws itself. For a late
   * entry that window is closed and the map is shown.
   */
  private onSeasonSignUpMsgHandler({ result, type }: wire.M_ZHENGBA_SEASON_SIGN_UP): void {
    const isLate = type.value === wire.SignUpType.LATE;
    // A result other than 0 is itself the text to show and takes precedence over both success
    // texts.
    Message.say(result || (isLate ? TEXT_JOINED_LATE : TEXT_SIGNED_UP));
    if (result) return;
    this.season.isSignUp = true;
    this.dispatcherEvent(EventName.ZHENGBA_SEASON_INFO_UPDATE);
    if (!isLate) return;
    this.dispatcherEvent(EventName.CLOSE_ZHENGBA_SEASON_PANEL);
    this.dispatcherEvent(EventName.SHOW_ZHENGBA);
  }
}
