/*
 * Asks the server for captives once the map has settled, opens the window in which the player
 * decides on them and sends each verdict. The answers go to `CityHeroManager`, whose
 * `isNeedOpenView` tells whether a window is due and whose `isShow` tells whether it is up. If the
 * window closes while one is still due, a timer brings it back.
 */
import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { FrameTimer } from '#core/time/FrameTimer';
import { attempt } from '#core/wire/Attempt';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MapManager } from '../campaign/data/MapManager';
import { CityHeroManager } from './CityHeroManager';
import type { Verdict } from './events';
import { C_CAPTURES_SUBMIT, C_DUP_CAPTURES_LIST, M_CAPTURES_UPDATE, M_DUP_CAPTURES_LIST } from './messages';

/**
 * Goes into the window's `delayGCTime`, since it may be closed and opened again several times.
 */
const KEPT_FOR = 100_000;
const FRAMES_BETWEEN_LOOKS = 5;

export class CaptivesController extends Controller {
  private readonly manager = CityHeroManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.CITY_MAP_SETTLED, this.askForCaptives, this);
    this.addEventListener(EventName.OPEN_CITYHERO_CAPITALATE_PANEL, this.openView, this);
    this.addEventListener(EventName.CITYHERO_CAPITALATE_OPRERATE, ({ data }) => this.submit(data));
    this.addEventListener(EventName.CITYHERO_CAPITALATE_PANEL_CLOSE, this.onViewClosed, this);
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_DUP_CAPTURES_LIST, ({ list }) => this.manager.setCityHeroStatusArr(list));
    this.socket.addMsgListener(M_CAPTURES_UPDATE, this.manager.updateCityHeroStatus, this.manager);
  }

  /** Asks again after a reconnection, since the answer may have been lost. */
  override gameStartCallBack(): void {
    if (MapManager.getInstance().capitalateViewIsShow) this.askForCaptives();
  }

  override clear(): void {
    FrameTimer.remove(this);
  }

  private askForCaptives(): void {
    this.socket.request(C_DUP_CAPTURES_LIST);
  }

  private openView(): void {
    // Makes a repeated event harmless: the flag is taken back below, so a second call opens
    // nothing until it is set again.
    if (!this.manager.isNeedOpenView) return;
    const view = PopPanelManager.creatPanel('map.CityHeroCapitalateView');
    if (view) view.delayGCTime = KEPT_FOR;
    view?.open();
    this.manager.isNeedOpenView = false;
    this.manager.isShow = true;
  }

  /** If captives still wait, the view has only been closed for another hero's window, and opens again later. */
  private onViewClosed(): void {
    this.manager.isShow = false;
    // The check repeats until `comeBack` removes it.
    if (this.manager.isNeedOpenView) FrameTimer.add(FRAMES_BETWEEN_LOOKS, 0, this, this.comeBack);
  }

  private comeBack(): void {
    // Another window is still open, so the timer is left running for the next look.
    if (PopPanelManager.hasOpenView()) return;
    FrameTimer.remove(this);
    // If the player has left the map by now, the timer ends without opening anything.
    if (SceneManager.getInstance().sceneId === Scene_Type.COPYCITY_MAP) this.openView();
  }

  private submit({ heroId, operate, chanceId = 0, chanceCount = 0, secondId = 0 }: Verdict): void {
    // Without a count the id is dropped too: a `chanceId` of 5 with a `chanceCount` of 0 is sent
    // as 0 and 0.
    const wine = { chanceId: chanceCount ? chanceId : 0, chanceCount };
    // The attempt lasts until the server's update of the captives arrives, which the listener
    // above passes to the manager.
    attempt(C_CAPTURES_SUBMIT, { heroId, heroStatus: operate, secondId, ...wine }).until(M_CAPTURES_UPDATE);
  }
}
