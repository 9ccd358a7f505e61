/*
 * Shows the settings window with its switches, the links to the agreements, and the buttons for
 * logging out and for feedback. Each switch is an object that can read its state and change it, so
 * that taps and drawing work the same way for all of them. A tap turns a switch to the opposite of
 * what `isOn` reads, and `updateView` then draws all the buttons anew. The sound flags are saved
 * locally, while the other switches go through the server.
 */
import { backToLogin } from '#boot/connection/backToLogin';
import { platform_Id } from '#boot/host/platform_Id';
import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { AgreementType } from '#boot/login/AgreementType';
import { ConfigManager } from '#boot/login/ConfigManager';
import { EventName } from '#core/bus/EventName';
import { SoundManager } from '#core/sound/SoundManager';
import { SoundUtil } from '#core/sound/SoundUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { RoleMsgManager } from '../looks/RoleMsgManager';
import { RoleManager } from '../role/RoleManager';
import { M_VIP_DATA } from '../vip/messages';
import { SettingsController } from './SettingsController';

const TEXT_REALLY_LEAVE = 7606021;
const WIDTH = 588;
const HEIGHT = 560;
const LINKS_HEIGHT = 50;

interface Switch {
  readonly button: SimpleButton;
  isOn(): boolean;
  turn(isOn: boolean): void;
}

/**
 * A switch whose value the server keeps. The manager holds 0 or 1, which `isOn` makes a boolean.
 * `change` sets the manager at once, so the redraw right after the tap already shows the new
 * state.
 */
const serverSwitch = (button: SimpleButton, setting: 'isShowEffect' | 'isShowFightDataView'): Switch => ({
  button,
  isOn: () => !!RoleMsgManager.getInstance()[setting],
  turn: (isOn) => SettingsController.getInstance().change(setting, isOn),
});

const soundSwitch = (button: SimpleButton, flag: 'canPlayEffectSound' | 'canPlayMusicSound'): Switch => ({
  button,
  isOn: () => SoundUtil[flag],
  turn(isOn) {
    // Set before saving, so that the new value is the one that is saved.
    SoundUtil[flag] = isOn;
    SoundManager.getInstance().saveLocalSetting();
  },
});

export class MainRoleSettingView extends PopPanel {
  gBtnWarning: SimpleButton;
  gBtnSound: SimpleButton;
  gBtnMusic: SimpleButton;
  gBtnFightData: SimpleButton;
  gBtnVip: SimpleButton;
  gBtnLogout: SimpleButton;
  gBtnFeedback: SimpleButton;
  gLinks: Group;
  gTxtAgreement: Label;
  gTxtPrivacy: Label;
  private gSwitches: Switch[];

  constructor() {
    super('skins.mainRoleSettingView', Frame.DIALOG_NO_STRIP);
    // The window is 560 high, or 610 with the links. This relies on `configUI` having decided by
    // now whether the links are visible.
    this.setSize(WIDTH, HEIGHT + (this.gLinks.visible ? LINKS_HEIGHT : 0));
    this.setSubImgTitle(7606002);
  }

  protected override configUI(): void {
    this.gSwitches = [
      serverSwitch(this.gBtnWarning, 'isShowEffect'),
      soundSwitch(this.gBtnSound, 'canPlayEffectSound'),
      soundSwitch(this.gBtnMusic, 'canPlayMusicSound'),
      serverSwitch(this.gBtnFightData, 'isShowFightDataView'),
      {
        button: this.gBtnVip,
        // `isShowVIP` is 1 while the level is hidden, despite its name.
        isOn: () => !RoleManager.selfPlayerVo.isShowVIP,
        // Turning the switch on sends `isShow` 0, as the flag means hidden. The state is read from
        // the player's record, so the redraw right after the tap can still show the old one. The
        // redraw after `M_VIP_DATA` corrects that.
        turn: (isOn) =>
          attempt(EventName.CHANGE_IS_SHOW_VIP, { isShow: Number(!isOn) })
            .until(M_VIP_DATA)
            .done(() => this.updateView()),
      },
    ];
    for (const { button, isOn, turn } of this.gSwitches) {
      this.onTap(button, () => {
        turn(!isOn());
        this.updateView();
      });
    }

    this.gLinks.visible = WebInterfaceUtil.isSettingViewShowProtocol();
    this.link(this.gTxtAgreement, AgreementType.USER);
    this.link(this.gTxtPrivacy, AgreementType.PRIVACY);
    // On these platforms the button leaves the window. The handler that it still gets below then
    // has nothing to react to.
    if (ConfigManager.pf_id === platform_Id.ZJTD || ConfigManager.isQQOrWXPf()) this.gBtnLogout.removeFromParent();
    this.onTap(this.gBtnLogout, () => AlertII.ask(LanguageUtil.getLanguage(TEXT_REALLY_LEAVE), () => backToLogin()));
    this.onTap(this.gBtnFeedback, () => this.appDispatcher(EventName.OPEN_PROBLEM_FEEDBACK_PANEL));
  }

  /**
   * The settings can change while the window is closed, for example through `M_CLIENT_CONFIG`, so
   * they are read again here.
   */
  override active(): void {
    super.active();
    this.updateView();
  }

  updateView(): void {
    for (const { button, isOn } of this.gSwitches)
      button.source = isOn() ? 'settings_json.switch_on_png' : 'settings_json.switch_off_png';
  }

  /**
   * Underlines the text that the label already has, and opens the agreement of this type on a tap.
   */
  private link(label: Label, type: AgreementType): void {
    label.htmlText = HtmlUtil.u(label.text);
    this.onTap(label, () => this.appDispatcher(EventName.OPEN_AGREEMENT_PANEL, type));
  }
}
