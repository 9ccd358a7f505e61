/*
 * Takes a text of up to 100 characters and its kind from the player, and passes both to
 * `SettingsController`. The check boxes work as a group in which one is ticked at a time. When
 * `SUBMIT_FEEDBACK_SUCCESS` reports the server's answer, the form is emptied. The pause of ten
 * seconds runs from the sending, not from that answer.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { TextInput } from '#engine/text/TextInput';
import { Clock } from '#engine/time/Clock';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { addInput } from '#ui/text/addInput';
import { CheckBox } from '#ui/widget/CheckBox';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { SettingsController } from './SettingsController';

const TYPE_TEXTS = [33505, 33506, 33507];
const TEXT_PROMPT = 33508;
const TEXT_WAIT = 33509;
const TEXT_EMPTY = 33510;
const MOST_CHARACTERS = 100;
const PAUSE = 10_000;

export class ProblemFeedbackPanel extends PopPanel {
  gField: Group;
  gTypes: Group;
  gBtnSubmit: SimpleButton;
  private gInput: TextInput;
  private gBoxes: CheckBox[];
  /** When the player can send the next feedback, by the engine's clock. */
  private gNextAllowed: number;

  constructor() {
    super('skins.problemFeedbackPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(322);
  }

  protected override configUI(): void {
    const prompt = LanguageUtil.getLanguage(TEXT_PROMPT);
    this.gInput = addInput(this.gField, { maxChars: MOST_CHARACTERS, prompt, multiline: true });
    this.gNextAllowed = 0;
    this.gBoxes = this.gTypes.children as CheckBox[];
    for (const [at, box] of this.gBoxes.entries()) {
      // Boxes and texts are matched by position, so `TYPE_TEXTS` needs one entry per box, in the
      // skin's order.
      box.label = LanguageUtil.getLanguage(TYPE_TEXTS[at]);
      box.addEventListener(CheckBox.CHANGE, () => this.tick(at));
    }
    this.onTap(this.gBtnSubmit, this.submit);
  }

  override active(): void {
    super.active();
    this.listen(EventName.SUBMIT_FEEDBACK_SUCCESS, this.empty);
    this.empty();
  }

  private empty(): void {
    this.gInput.text = '';
    this.tick(0);
  }

  /**
   * Sets all the boxes anew, so a tap on the ticked box leaves it ticked and one kind is always
   * chosen.
   */
  private tick(index: number): void {
    for (const [at, box] of this.gBoxes.entries()) box.onlySelectShow = at === index;
  }

  private submit(): void {
    const { now } = Clock.getInstance();
    const { text } = this.gInput;
    // Rounded up, so that the message never says 0: with 2500 ms left it says 3 seconds.
    if (now < this.gNextAllowed) Message.say(TEXT_WAIT, Math.ceil((this.gNextAllowed - now) / 1000));
    else if (!text) Message.say(TEXT_EMPTY);
    else {
      // The command counts the kinds from 1, so the second box, at index 1, is sent as 2.
      SettingsController.getInstance().sendSubmitFeedbackCmd(this.gBoxes.findIndex((box) => box.selected) + 1, text);
      this.gNextAllowed = now + PAUSE;
    }
  }
}
