import { EventName } from '#core/bus/EventName';
import { ChannelType } from '#core/const/ChannelType';
import { FontManager } from '#core/text/FontManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { TextInput } from '#engine/text/TextInput';
import { Clock } from '#engine/time/Clock';
import { offerPaste } from '#player/profile/PasteBubble';
import { RoleMesController } from '#player/profile/RoleMesController';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';

const { getLanguage } = LanguageUtil;
const TEXT_HINT = 61013;
const TEXT_PASTE_HINT = 60019;
const TEXT_EMPTY = 61006;
const TEXT_TOO_SOON = 61005;
const TEXT_NOTHING_LEFT = 1000057;
const MOST_CHARACTERS = 36;

/** The bar for writing a line, 640 × 72: a text input, and buttons for expressions and for sending. */
export class ChatInputBar extends BaseContainer {
  gGroupInput: Group;
  gBtnExpression: SimpleButton;
  gBtnSend: SimpleButton;
  gInputTxt: TextInput;
  /** How many seconds the player has to wait between two lines. */
  pause: number;
  /** Called before a line is sent. Returns false if the player may not write now, and tells him why. */
  maySend?: () => boolean;
  onSend?: (content: string) => void;
  /** When the player can send the next line, by the engine's clock. */
  private sendsAgainAt: number;

  constructor() {
    super('skins.ChatInputBar');
  }

  protected override configUI(): void {
    this.pause = 10;
    this.sendsAgainAt = 0;
    const input = this.gGroupInput.addChild(new TextInput());
    this.gInputTxt = input;
    input.width = this.gGroupInput.width;
    input.height = this.gGroupInput.height;
    input.fontFamily = FontManager.getInstance().fontName;
    input.size = 22;
    input.textColor = 0xede2d1;
    input.promptColor = 0x9a8a70;
    input.verticalAlign = 'middle';
    input.maxChars = MOST_CHARACTERS;
    input.addEventListener(TextInput.SUBMIT, this.send, this);
    offerPaste(input);
    this.onTap(this.gBtnSend, this.send);
  }

  override active(): void {
    super.active();
    // A player's card can open over the chat. The name that is copied there can be pasted here.
    this.listen(EventName.COPY_OTHER_PLAYER_NAME, this.showHint);
    this.showHint();
  }

  showHint(): void {
    this.gInputTxt.prompt = getLanguage(RoleMesController.getInstance().otherName ? TEXT_PASTE_HINT : TEXT_HINT);
  }

  /** Adds an expression at the end of the text, unless its whole code wouldn't fit. */
  addExpression(code: string): void {
    const text = this.gInputTxt.text + code;
    if ([...text].length <= MOST_CHARACTERS) this.gInputTxt.text = text;
  }

  private send(): void {
    if (this.maySend?.() === false) return;
    const { now } = Clock.getInstance();
    const { text } = this.gInputTxt;
    const content = [...text].filter(ChannelType.isLegal).join('');
    if (!text) Message.say(TEXT_EMPTY);
    else if (now < this.sendsAgainAt) Message.say(TEXT_TOO_SOON, Math.ceil((this.sendsAgainAt - now) / 1000));
    else {
      this.sendsAgainAt = now + this.pause * 1000;
      if (content) this.hand(content);
      else Message.say(TEXT_NOTHING_LEFT);
    }
  }

  private hand(content: string): void {
    this.gInputTxt.text = '';
    this.onSend?.(content);
  }
}
