/*
 * Receives the offline income and decides when its window opens. The message is stored and a flag
 * is set; the window opens at once if the city is on screen, otherwise when the city's map is
 * complete. `OutLinePanel` clears the flag when it is deactivated, so later visits to the city
 * don't open it again.
 */
import { SceneManager } from '#core/app/SceneManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { GameManager } from '#core/state/GameManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { M_PRODUCE_RES_OFFLINE } from './messages';
import { OutLineManager } from './OutLineManager';

/** Opens the window with the offline income only when the city is shown, since entering the city closes all windows. */
export class OutLineController extends Controller {
  private readonly manager = OutLineManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.SHOW_MAINCITY_MAP_COMPLETE, this.show, this);
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_PRODUCE_RES_OFFLINE, (message) => {
      // The data comes first, because setting the flag sends an event whose listeners may read it.
      this.manager.setData(message);
      this.manager.outLinePanelIsShow = true;
      if (GameManager.getInstance().isOpenMainCityMap && SceneManager.getInstance().inMainCityMap()) this.show();
    });
  }

  private show(): void {
    if (this.manager.outLinePanelIsShow) PopPanelManager.creatPanel('outLine.OutLinePanel')?.open();
  }
}
