/*
 * Opens the entrance window on request and keeps the red dots of the city's buildings current. The
 * dots are checked when the city reports a change and when the set of running periods changes. The
 * timer for the latter runs from the game's start until `clear`.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { Timer } from '#core/time/Timer';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { checkMainCityBuildBubble, runningPeriods } from './pvpModes';

export class ArenaEntranceController extends Controller {
  /**
   * The periods found at the last change, kept as a string so that `===` compares their content.
   */
  private running = '';

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_ARENA_ENTRANCE_PANEL, () =>
      PopPanelManager.creatPanel('arenaEntrance.ArenaEntrancePanel')?.open(),
    );
    MainCityPanelManager.getInstance().addEventListener(
      MainCityPanelManager.MAIN_CITY_UPGRADE_SHOW_STATE_CHANGE,
      checkMainCityBuildBubble,
    );
  }

  override gameStartCallBack(): void {
    Timer.add(2, 0, this, this.followPeriods);
  }

  override clear(): void {
    // Needs the same owner and method as `Timer.add`, or the timer would go on.
    Timer.remove(this, this.followPeriods);
  }

  /** Updates the red dots when a mode's period begins or ends. The server sends no message then. */
  private followPeriods(): void {
    // The comparison keeps the timer from checking the dots again on each tick.
    const running = runningPeriods();
    if (running === this.running) return;
    this.running = running;
    checkMainCityBuildBubble();
  }
}
