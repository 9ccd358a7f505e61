/*
 * Lets the king type a player's name and sends it with an office's id as `ORDER_OFFICAL`. The base
 * class owns the input and remembers the office; its subclasses choose the texts and decide in
 * `onNamed` what happens to the name. Appointing waits for the server's answer, while abdicating
 * may first ask for confirmation. `ask` must run before `orderFor`, which reads the office stored
 * there.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_OK } from '#core/text/words';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { escapeMarkup } from '#engine/text/markup';
import type { TextInput } from '#engine/text/TextInput';
import { offerPaste } from '#player/profile/PasteBubble';
import { RoleMesController } from '#player/profile/RoleMesController';
import { AlertII } from '#ui/alert/AlertII';
import { AlertType } from '#ui/alert/AlertType';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { fillWithInput } from '#ui/window/fillWith';
import { PopPanel } from '#ui/window/PopPanel';
import { CountryManager } from '../nation/CountryManager';
import { KING, OrderState } from '../nation/constants';
import { M_ORDER_OFFICIAL } from '../nation/messages';
import type { OfficalInfoVo } from '../nation/OfficalInfoVo';
import { insigniaOf } from './officePictures';

const TITLES = { order: 79, abdication: 224 };
const TEXT_WHOM = 1000394;
const TEXT_APPOINT = 1000117;
const TEXT_HEIR = 1000388;
const TEXT_ABDICATE = 1000114;
const TEXT_PASTE = 61012;
const TEXT_NO_NAME = 61014;
const TEXT_SELF = 1000115;
const TEXT_HOLDS_OFFICE = 1000573;
const TEXT_KEEP_THRONE = 32605;
const MOST_CHARS = 20;
export const OFFICE_COLOUR = '#e2c243';

/** The base for dialogs in which the king types the name of a player for an office. */
abstract class NamingPanel extends PopPanel {
  gImgTitleOfOffice: Image;
  gTxtTip: Label;
  gInputPlace: Group;
  gBtnOk: SimpleButton;
  private gInput: TextInput;
  private office: OfficalInfoVo;

  constructor(title: number) {
    super('skin.officalOrderPanel', Frame.DIALOG);
    this.setSize(588, 418);
    this.setSubImgTitle(title);
  }

  protected override configUI(): void {
    this.gInput = fillWithInput(this.gInputPlace, 26, MOST_CHARS);
    offerPaste(this.gInput);
    // An empty input ends here with a message, so `onNamed` only ever gets a name with at least
    // one character.
    this.onTap(this.gBtnOk, () => (this.gInput.text ? this.onNamed(this.gInput.text) : Message.say(TEXT_NO_NAME)));
  }

  protected abstract onNamed(name: string): void;

  /**
   * Prepares the dialog for an office and then opens it. The input is cleared so that a name typed
   * for an earlier office can't be sent for this one.
   */
  protected ask(office: OfficalInfoVo, questionId: number, buttonTextId: number): void {
    this.office = office;
    this.gImgTitleOfOffice.source = insigniaOf(office.offId);
    this.gTxtTip.htmlText = LanguageUtil.getLanguage(questionId, HtmlUtil.color(office.offName, OFFICE_COLOUR));
    this.gBtnOk.textId = buttonTextId;
    this.gInput.text = '';
    // The prompt suggests pasting only if `otherName` is set, so that there is a name to paste.
    this.gInput.prompt = LanguageUtil.getLanguage(
      RoleMesController.getInstance().otherName ? TEXT_PASTE : TEXT_NO_NAME,
    );
    // This is `PopPanel`'s `open`, not the override in a subclass, which itself calls `ask` and
    // would loop.
    super.open();
  }

  /**
   * For an abdication the id is that of `KING`, which makes the order a handover of the throne.
   */
  protected orderFor(name: string): { id: number; name: string } {
    return { id: this.office.offId, name };
  }
}

/** The dialog stays open until the server accepts the name, so that the king can correct it. */
export class OfficalOrderPanel extends NamingPanel {
  constructor() {
    super(TITLES.order);
  }

  override open(office: OfficalInfoVo): void {
    this.ask(office, TEXT_WHOM, TEXT_APPOINT);
  }

  protected onNamed(name: string): void {
    // One message settles both outcomes: `OrderState.DONE` completes the attempt, and any other
    // state makes it fail.
    this.closeAfter(
      attempt(EventName.ORDER_OFFICAL, this.orderFor(name))
        .unless(M_ORDER_OFFICIAL, ({ state }) => state.value !== OrderState.DONE)
        .until(M_ORDER_OFFICIAL),
    );
  }
}

/**
 * Unlike `OfficalOrderPanel`, this dialog doesn't examine the server's answer before it closes.
 */
export class OfficalAbdicationPanel extends NamingPanel {
  constructor() {
    super(TITLES.abdication);
  }

  override open(): void {
    // Takes no office from the caller but looks up the king's; if there is no record of it, the
    // dialog doesn't open.
    const throne = CountryManager.getInstance().getCurOfficeConfigVo(KING);
    if (throne) this.ask(throne, TEXT_HEIR, TEXT_ABDICATE);
  }

  protected onNamed(name: string): void {
    const held = CountryManager.getInstance().getOfficeConfigVoByPlayerName(name);
    // Keeps the name as it was when OK was tapped, even if it runs only after the question below
    // is answered.
    const handOver = () => this.closeIfSent(() => this.appDispatcher(EventName.ORDER_OFFICAL, this.orderFor(name)));
    // Three cases: a player without an office is sent at once, the king's own name is turned down,
    // and a holder of another office needs a confirmation first.
    if (!held) handOver();
    else if (held.offId === KING) Message.say(TEXT_SELF);
    else {
      const { getLanguage } = LanguageUtil;
      const question = getLanguage(TEXT_HOLDS_OFFICE, escapeMarkup(name), held.offName);
      const labels = [getLanguage(TEXT_KEEP_THRONE), getLanguage(TEXT_OK)];
      // Labels and types are paired by position: the first label belongs to `NO`, the second to
      // `YES`. Reordering just one of the arrays would swap the meaning of the buttons.
      AlertII.show(question, null, labels, [AlertType.NO, AlertType.YES], (answer) => {
        if (answer === AlertType.YES) handOver();
      });
    }
  }
}
