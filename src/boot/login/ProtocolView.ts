/*
 * Shows links to both agreements and passes the player's answer to the host. Consent is also
 * announced by AGREE_PROTOCOL, while a refusal leaves the view open, so the player can still
 * agree.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { StageView } from '#ui/base/StageView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { platform_Id } from '../host/platform_Id';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { LoadingBg } from '../loading/LoadingBg';
import { AgreementType } from './AgreementType';
import { ConfigManager } from './ConfigManager';

const TEXT_NEEDED = 91;

/** Asks for the consent to both agreements, once for each account. */
export class ProtocolView extends StageView {
  /**
   * Sent after the host has been told of the consent. It carries no data.
   */
  static readonly AGREE_PROTOCOL = 'AGREE_PROTOCOL';

  gTxtAgreement: Label;
  gTxtPrivacy: Label;
  gBtnRefuse: SimpleButton;
  gBtnAgree: SimpleButton;

  constructor() {
    super('skins.protocolView');
  }

  protected override configUI(): void {
    this.touchArea = true;
    this.addChildAt(new LoadingBg(LoadingBg.LOGIN), 0);
    this.gTxtAgreement.htmlText = HtmlUtil.u('用户协议');
    this.gTxtPrivacy.htmlText = HtmlUtil.u('隐私政策');
    this.gTxtAgreement.addEventListener(EngineTouchEvent.TOUCH_TAP, () => this.read(AgreementType.USER));
    this.gTxtPrivacy.addEventListener(EngineTouchEvent.TOUCH_TAP, () => this.read(AgreementType.PRIVACY));
    this.gBtnRefuse.addEventListener(EngineTouchEvent.TOUCH_TAP, this.refuse, this);
    this.gBtnAgree.addEventListener(EngineTouchEvent.TOUCH_TAP, this.agree, this);
  }

  /**
   * Only sends the request with the type of agreement; this view doesn't hold the panel that shows
   * the text.
   */
  private read(type: AgreementType): void {
    this.appDispatcher(EventName.OPEN_AGREEMENT_PANEL, type);
  }

  private refuse(): void {
    // This one platform gets an exit call first; the refusal is reported on every platform.
    if (ConfigManager.pf_id === platform_Id.QUICK_QZT) WebInterfaceUtil.callNativeExit('');
    WebInterfaceUtil.callRefuseProtocol('');
    // If the host can't close the game, the player is told why he can't go on.
    Message.show(LanguageUtil.getStaticLanguage(TEXT_NEEDED));
  }

  private agree(): void {
    // Blocks both buttons and links from here on, so a second tap can't report the consent twice
    // or refuse it afterwards. Nothing in this class turns them on again.
    this.touchChildren = false;
    WebInterfaceUtil.callAgreeProtocol(JSON.stringify({ user_id: ConfigManager.accname }));
    this.dispatchEventWith(ProtocolView.AGREE_PROTOCOL);
  }
}
