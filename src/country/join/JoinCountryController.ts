/*
 * Opens the window for choosing a nation when an event asks for it. Once the server confirms the
 * choice, it closes that window and opens the panel with the emblem of the nation in the message.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { M_JOIN_CAMP } from './messages';

export class JoinCountryController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_CHOOSE_COUNTRY_PANEL, () =>
      PopPanelManager.creatPanel('country.ChooseCountryPanel')?.open(),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_JOIN_CAMP, ({ camp }) => {
      PopPanelManager.closePanel('country.ChooseCountryPanel');
      PopPanelManager.creatPanel('country.CoutryTipPanel')?.open(camp.value);
    });
  }
}
