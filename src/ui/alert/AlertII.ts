import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CANCEL, TEXT_OK } from '#core/text/words';
import { single } from '#engine/base/single';
import { AlertBase, BUTTON_HEIGHT } from './AlertBase';
import { AlertType } from './AlertType';
import { Silenced } from './Silenced';

/** A question whose callback gets the answer. The player can choose not to be asked again today. */
export class AlertII extends AlertBase {
  static readonly G_WIDTH = 540;
  static readonly G_BTN_HEIGHT = BUTTON_HEIGHT;

  private decline: (() => void) | null = null;

  constructor() {
    super(AlertII.G_WIDTH);
  }

  static getInstance(): AlertII {
    return single(AlertII);
  }

  /**
   * Shows a question. `labels` has the texts of the buttons, and `answers` what each of them means. If a `NoAlertType`
   * is given, the player can tick a box to agree for the rest of the day. Then the callback gets `YES` at once, without
   * a dialog. If the answer costs something that the screen doesn't show, also give the `price`. When it is higher than
   * the price that the player has agreed to, he is asked again.
   */
  static show(
    text: string,
    noAlertType: number | null | undefined,
    labels: readonly string[],
    answers: readonly AlertType[],
    callback?: ((answer: AlertType) => void) | null,
    owner?: unknown,
    price = 0,
  ): void {
    if (noAlertType != null && Silenced.getInstance().has(noAlertType, price)) {
      callback?.call(owner, AlertType.YES);
      return;
    }
    const choose = (answer: AlertType, silence: boolean) => {
      if (silence && noAlertType != null && answer === AlertType.YES) Silenced.getInstance().add(noAlertType, price);
      callback?.call(owner, answer);
    };
    const alert = AlertII.getInstance();
    alert.setData(text, noAlertType != null, labels, answers, choose);
    alert.open();
  }

  /**
   * Asks a question with the answers "cancel" and "OK". The callback runs if the player agrees, or if he has agreed for
   * the whole day. `price` is the same as in `show`.
   */
  static ask(text: string, onYes: () => void, owner?: unknown, noAlertType?: number, price = 0): void {
    const labels = [LanguageUtil.getLanguage(TEXT_CANCEL), LanguageUtil.getLanguage(TEXT_OK)];
    const choose = (answer: AlertType) => {
      if (answer === AlertType.YES) onYes.call(owner);
    };
    AlertII.show(text, noAlertType, labels, [AlertType.NO, AlertType.YES], choose, null, price);
  }

  /** Whether the player has chosen not to be asked this question again today. */
  static getNoAlertIsByType(type: number): boolean {
    return Silenced.getInstance().has(type);
  }

  protected override get mayBeDeclined(): boolean {
    return this.decline !== null;
  }

  /** A tap beside the dialog means No, if that is one of the answers. */
  protected override onBgMaskTouchHandler(): void {
    this.decline?.();
  }

  private setData(
    text: string,
    canSilence: boolean,
    labels: readonly string[],
    answers: readonly AlertType[],
    choose: (answer: AlertType, silence: boolean) => void,
  ): void {
    const tap = (answer: AlertType) => () => this.answer(() => choose(answer, this.gCB.selected));
    this.removeOkButtons();
    this.gBtnOkArr = labels.map((label, i) => {
      const button = this.addChild(this.makeButton(answers[i] === AlertType.YES, tap(answers[i])));
      button.label = label;
      return button;
    });
    this.decline = answers.includes(AlertType.NO) ? tap(AlertType.NO) : null;
    this.layOut(text, canSilence ? LanguageUtil.getLanguage(Silenced.TEXT) : null, this.gBtnOkArr);
  }
}
