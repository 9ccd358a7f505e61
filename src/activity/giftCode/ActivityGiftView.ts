/*
 * Lets the player type a gift code and sends it as GET_GIFT. The button and the input's own submit
 * both lead to `redeem`. The answer is handled elsewhere, so this page keeps no state of the
 * request.
 */
import { ConfigManager } from '#boot/login/ConfigManager';
import { EventName } from '#core/bus/EventName';
import { listParam } from '#core/config/param';
import { FontManager } from '#core/text/FontManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { TextInput } from '#engine/text/TextInput';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { BaseHallTabView } from '../hall/BaseHallTabView';

const TEXT_PROMPT = 33012;
const TEXT_PLATFORM_HINT = 1020263;
const PARAM_PLATFORM_HINTS = 1270;
const CODE_LENGTH = 30;

/** The page on which the player enters a gift code. */
export class ActivityGiftView extends BaseHallTabView {
  gField: Group;
  gBtn_get: SimpleButton;
  gTxt1: Label;
  private gInput: TextInput;

  constructor() {
    super('skin.ActivityGiftView', true);
  }

  protected override configUI(): void {
    // The input is built in code and takes its size from `gField`, the skin's place for it.
    const input = this.gField.addChild(new TextInput());
    input.fontFamily = FontManager.getInstance().fontName;
    input.size = 26;
    input.textColor = 0xffffff;
    input.textAlign = 'center';
    input.verticalAlign = 'middle';
    input.width = this.gField.width;
    input.height = this.gField.height;
    // Stops the typing at 30 characters.
    input.maxChars = CODE_LENGTH;
    input.prompt = LanguageUtil.getLanguage(TEXT_PROMPT);
    input.promptColor = 0x9d8b71;
    input.addEventListener(TextInput.SUBMIT, this.redeem, this);
    this.gInput = input;
    this.onTap(this.gBtn_get, this.redeem);
  }

  override active(): void {
    super.active();
    const hints = listParam<[platform: number, value: number]>(PARAM_PLATFORM_HINTS);
    // The parameter lists pairs of platform and value. The Map finds the value of the platform in
    // use, and if a platform is listed twice, the last pair counts.
    const value = new Map(hints).get(ConfigManager.pf_id);
    // Compared with undefined, so that a value of 0 still shows the hint. A platform without a
    // pair gets an empty line.
    this.gTxt1.htmlText = value === undefined ? '' : LanguageUtil.getLanguage(TEXT_PLATFORM_HINT, value);
  }

  private redeem(): void {
    // An empty field sends nothing and shows the prompt as a message. The text isn't trimmed, so a
    // lone space would be sent.
    if (this.gInput.text) this.appDispatcher(EventName.GET_GIFT, this.gInput.text);
    else Message.say(TEXT_PROMPT);
  }
}
