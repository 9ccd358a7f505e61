/*
 * Opens the window of the plays and fetches their remaining attempts. The counts that arrive go to
 * GamePlayManager, which stores them and tells the open window to redraw.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { mayUse } from '#guide/functionOpen/mayUse';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { GamePlayManager } from './GamePlayManager';
import { C_ACTIVITY_NOTICE_INFO, M_ACTIVITY_NOTICE_INFO } from './messages';

export class GamePlayController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_GAMEPLAY_VIEW, this.openView, this);
    // A new level may open another play, which may have something to claim. So the red dot is worked out again.
    this.addEventListener(EventName.MAIN_CITY_UPGRADE_LEVEL, () =>
      MainCityManager.getInstance().updatePlayHallRedBubble(),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_ACTIVITY_NOTICE_INFO, ({ gamePlayArr }) =>
      GamePlayManager.getInstance().updateData(gamePlayArr),
    );
  }

  private openView(): void {
    // The event may come from anywhere, so the right to use the window is checked here and not
    // left to the sender.
    if (!mayUse(SystemIconID.GAME_PLAY)) return;
    PopPanelManager.creatPanel('gamePlay.GamePlayPanel')?.open();
    // The window opens at once with the counts known so far, and is redrawn when the answer comes.
    this.askForCounts();
  }

  /**
   * Also called by the panel when it is uncovered.
   */
  askForCounts(): void {
    this.socket.request(C_ACTIVITY_NOTICE_INFO);
  }
}
