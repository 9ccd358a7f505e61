/*
 * Opens the royal battle's windows when their events arrive on the bus. Each listener asks
 * `PopPanelManager` for a window by its registered name and shows it only if one is returned.
 * Windows that need fresh data from the server are opened first and the request follows, so they
 * must cope with being shown before the answer arrives.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { C_CAPITAL_TREASURY_INFO, C_ROYAL_RANK } from './messages';

export class RoyalWindowsController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_ROYAL_FIGHT_PANEL, () => {
      // The window of awards also leads here, so it closes first. The battle's window may be open below it.
      PopPanelManager.closePanel('warMap.ReachAwardPanel');
      PopPanelManager.creatPanel('warMap.RoyalBattleMainView')?.open();
    });
    this.addEventListener(EventName.OPEN_ROYAL_BATTLE_PANEL, () =>
      PopPanelManager.creatPanel('warMap.RoyalBattlePanel')?.open(),
    );
    this.addEventListener(EventName.OPEN_ROYAL_REACH_AWARD_PANEL, () =>
      PopPanelManager.creatPanel('warMap.ReachAwardPanel')?.showPanel(0),
    );
    this.addEventListener(EventName.OPEN_ROYAL_AWARD_PANEL, () => {
      PopPanelManager.creatPanel('warMap.RoyalDayAwardPanel')?.open();
      // This goes over the bus instead of straight to the socket, so another listener has to turn
      // it into a request.
      this.dispatcherEvent(EventName.REQUEST_ROYAL_KING_DATA);
    });
    this.addEventListener(EventName.OPEN_ROYAL_BATTLE_RANK, () => {
      PopPanelManager.creatPanel('warMap.RoyalBattleRankPanel')?.showPanel();
      this.socket.request(C_ROYAL_RANK);
    });
    this.addEventListener(EventName.OPEN_ROYAL_STORE_PANEL, () => {
      PopPanelManager.creatPanel('warMap.RoyalStorePanel')?.open();
      this.socket.request(C_CAPITAL_TREASURY_INFO);
    });
    this.addEventListener(EventName.OPEN_ROYAL_STROE_BUY_VIEW, ({ data }) => {
      const view = PopPanelManager.creatPanel('warMap.RoyalStoreBuyView');
      // The view gets its goods before it opens, so that opening can already rely on them.
      view?.setBasicData(data);
      view?.open();
    });
  }
}
