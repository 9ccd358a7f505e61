/*
 * Connects the season's payment race to the bus and the socket. Bus events become server requests
 * or open a window, and server messages go to the manager, which keeps the race's state for the
 * pages and windows. A claim runs in a circle: the box window sends an event, the request goes out
 * from here, and its answer comes back here to show the awards.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { isRefused } from '#ui/message/isRefused';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import {
  C_SEASON_SUPER_RICH_DRAW,
  C_SEASON_SUPER_RICH_RANK_LIST,
  C_SEASON_SUPER_RICH_SET_SHOW_NAME,
  M_SEASON_SUPER_RICH_CFG,
  M_SEASON_SUPER_RICH_DRAW,
  M_SEASON_SUPER_RICH_INFO,
  M_SEASON_SUPER_RICH_MY_INFO,
  M_SEASON_SUPER_RICH_RANK_LIST,
} from '../messages';
import { SeasonSuperRichManager } from './SeasonSuperRichManager';

const race = () => SeasonSuperRichManager.getInstance();

export class SeasonSuperRichController extends Controller {
  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.REQUEST_SEASON_SUPER_RICH_RANK_LIST, () =>
      socket.request(C_SEASON_SUPER_RICH_RANK_LIST),
    );
    // `data` is sent on as the body of the request; the box window passes `{ index }`.
    this.addEventListener(EventName.REQUEST_SEASON_SUPER_RICH_RANK_DRAW, ({ data }) =>
      attempt(C_SEASON_SUPER_RICH_DRAW, data).until(M_SEASON_SUPER_RICH_DRAW),
    );
    this.addEventListener(EventName.SEASON_SUPER_RICH_RANK_IS_SHOW_NAME, ({ data }) =>
      socket.request(C_SEASON_SUPER_RICH_SET_SHOW_NAME, data),
    );
    this.addEventListener(EventName.OPEN_SEASON_SUPER_RICH_RANK_GET_REWARD_VIEW, ({ data: index }) =>
      PopPanelManager.creatPanel('SeasonSuperRichGetAwardView')?.setData(index),
    );
    // Both values are read when the event arrives, so the panel gets the ranking awards and the
    // player's place as they are at that moment.
    this.addEventListener(EventName.OPEN_SEASON_SUPER_RICH_RANK_AWARD_PANEL, () =>
      PopPanelManager.creatPanel('SeasonSuperRichRankAwardPanel')?.showAwards(
        race().getRankConfVoList(),
        race().ownPlace,
      ),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    // These handlers are passed as bare methods that use `this`, so the manager has to go along as
    // the third argument.
    socket.addMsgListener(M_SEASON_SUPER_RICH_INFO, race().onTreasureRankInfoHandler, race());
    socket.addMsgListener(M_SEASON_SUPER_RICH_CFG, race().onTreasureRankConfigHandler, race());
    socket.addMsgListener(M_SEASON_SUPER_RICH_MY_INFO, race().onTreasureRankMyInfoHandler, race());
    socket.addMsgListener(M_SEASON_SUPER_RICH_RANK_LIST, race().onTreasureRankListHandler, race());
    socket.addMsgListener(M_SEASON_SUPER_RICH_DRAW, (answer) => {
      // The awards shown are those of the configured stage. A refused answer, or an index without
      // a stage, opens no reward panel.
      const stage = race().stageOf(answer.index);
      if (!isRefused(answer) && stage) GetRewardTipsPanel.show(stage.awards);
    });
  }
}
