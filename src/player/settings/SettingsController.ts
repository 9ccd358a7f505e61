/*
 * Carries the client's settings and the player's feedback between the windows and the server. When
 * the game starts, it asks for the saved settings, and the answer fills `RoleMsgManager`. A change
 * by the player goes the other way: it is written to the manager first and then sent to be saved.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { RoleMsgManager } from '../looks/RoleMsgManager';
import {
  C_CLIENT_CONFIG,
  C_SAVE_CLIENT_CONFIG,
  C_SUBMIT_FEEDBACK,
  M_CLIENT_CONFIG,
  M_SUBMIT_FEEDBACK,
} from './messages';

const TEXT_THANKS = 7606022;

export class SettingsController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_PROBLEM_FEEDBACK_PANEL, () =>
      PopPanelManager.creatPanel('ProblemFeedbackPanel', true),
    );
    this.addEventListener(EventName.REQUEST_CLIENT_CONFIG, () => this.socket.request(C_CLIENT_CONFIG));
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_CLIENT_CONFIG, (config) => {
      const settings = RoleMsgManager.getInstance();
      settings.isShowEffect = config.isShowEffect.value;
      settings.isShowFightDataView = config.isShowFightDataView.value;
      this.dispatcherEvent(EventName.IS_SHOW_MAINCITY_EFFECT);
    });
    this.socket.addMsgListener(M_SUBMIT_FEEDBACK, () => {
      Message.say(TEXT_THANKS);
      // The feedback panel empties its form on this event, so the text stays there until the
      // server has answered.
      this.dispatcherEvent(EventName.SUBMIT_FEEDBACK_SUCCESS);
    });
  }

  override gameStartCallBack(): void {
    this.dispatcherEvent(EventName.REQUEST_CLIENT_CONFIG);
  }

  /** The change takes effect at once. The server only saves it for the next login. */
  change(setting: 'isShowEffect' | 'isShowFightDataView', isOn: boolean): void {
    const settings = RoleMsgManager.getInstance();
    settings[setting] = Number(isOn);
    // The command holds both settings, so the one that hasn't changed must be sent along with the
    // other.
    const { isShowEffect, isShowFightDataView } = settings;
    this.socket.request(C_SAVE_CLIENT_CONFIG, { isShowEffect, isShowFightDataView });
    this.dispatcherEvent(EventName.IS_SHOW_MAINCITY_EFFECT);
  }

  sendSubmitFeedbackCmd(type: number, content: string): void {
    this.socket.request(C_SUBMIT_FEEDBACK, { type, content });
  }
}
