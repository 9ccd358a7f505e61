/*
 * Asks for a new name for one saved queue and sends it if it passes the checks. The queue's id
 * comes in through open and is kept until the player confirms. A name that fails leaves the window
 * open with a message, and one that passes is sent and the window closes without waiting for an
 * answer.
 */
import { FilterDirtyUtil } from '#core/filter/FilterDirtyUtil';
import { StringRegFilterUtil } from '#core/filter/StringRegFilterUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { TextInput } from '#engine/text/TextInput';
import { Clock } from '#engine/time/Clock';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { addInput } from '#ui/text/addInput';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PetController } from '../PetController';
import { PetManager } from '../PetManager';

const TITLE = 114;
const TEXT_PROMPT = 14351;
const TEXT_TOO_SOON = 14352;
const TEXT_EMPTY = 59077;
const TEXT_BAD_SIGNS = 59079;
const TEXT_DIRTY = 33203;

export class PetQueueRenameView extends PopPanel {
  gGroupInput: Group;
  gBtnSure: SimpleButton;
  gBtnCancel: SimpleButton;
  private readonly gInput: TextInput;
  private queueId = 0;
  /**
   * Minus infinity makes the first wait negative, so the first request isn't held back.
   */
  private sentAt = Number.NEGATIVE_INFINITY;

  constructor() {
    super('skins.petRenamePanelSkin', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
    this.gInput = addInput(this.gGroupInput, {
      maxChars: 6,
      textAlign: 'center',
      prompt: LanguageUtil.getLanguage(TEXT_PROMPT),
    });
    this.onTap(this.gBtnSure, this.confirm);
    this.onTap(this.gBtnCancel, () => this.close());
  }

  override open(queueId = 0): void {
    this.queueId = queueId;
    this.gInput.text = '';
    super.open();
  }

  private confirm(): void {
    const { now } = Clock.getInstance();
    // The milliseconds left before another rename may be sent. With a pause of 10 seconds, a
    // request at 50000 and a tap at 53500, this is 50000 + 10000 - 53500 = 6500, which the message
    // rounds up to 7 seconds.
    const wait = this.sentAt + 1000 * PetManager.getInstance().queueChangNameDownTime - now;
    const name = this.gInput.text;
    if (wait > 0) Message.say(TEXT_TOO_SOON, Math.ceil(wait / 1000));
    else if (!name) Message.say(TEXT_EMPTY);
    else if (StringRegFilterUtil.checkName(name) !== 0) Message.say(TEXT_BAD_SIGNS);
    else if (FilterDirtyUtil.filterDirty(name) !== name) {
      Message.say(TEXT_DIRTY);
      this.gInput.text = '';
    } else {
      // The pause counts from the sending, whatever the answer is.
      this.sentAt = now;
      PetController.getInstance().onSendPetQueueRenameHandler(this.queueId, name);
      this.close();
    }
  }
}
