/*
 * Opens the calendar's windows on request and carries the rankings of its entries between server
 * and manager. `sendRankCmd` asks for the ranking of one entry, and the answer goes to
 * `updateRank`, which stores it and tells the windows.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { C_MERGE_SEASON_CALENDAR_RANK, M_MERGE_SEASON_CALENDAR_RANK } from '../messages';
import { MergeSeasonCalendarManager } from './MergeSeasonCalendarManager';

export class MergeSeasonCalendarController extends Controller {
  override listNotification(): void {
    // An event without a type opens the calendar on entry 0, the overview.
    this.addEventListener(EventName.OPEN_MERGE_SEASON_CALENDAR_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('MergeSeasonCalendarPanel')?.show(data ?? 0),
    );
    this.addEventListener(EventName.OPEN_MERGE_SEASON_CALENDAR_RANK_AWARD_PANEL, ({ data }) => {
      // Awards belong to one ranking, so without a type no window opens.
      if (data) PopPanelManager.creatPanel('MergeSeasonCalendarRankAwardPanel')?.showPanel(data);
    });
  }

  override registerMsgHandler(): void {
    const manager = MergeSeasonCalendarManager.getInstance();
    this.socket.addMsgListener(M_MERGE_SEASON_CALENDAR_RANK, manager.updateRank, manager);
  }

  sendRankCmd(type: number): void {
    this.socket.request(C_MERGE_SEASON_CALENDAR_RANK, { type });
  }
}
