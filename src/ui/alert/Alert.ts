import { EnterGameEventName } from '#core/bus/EnterGameEventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { single } from '#engine/base/single';
import { AlertBase, type Question } from './AlertBase';

/**
 * The dialog's own pictures. They are loaded before all others, since the dialog also tells the player when other
 * pictures can't be loaded.
 */
const LOOK = {
  background: 'alert_json.skin_bg_151_png',
  grid: { x: 77, y: 38, width: 437, height: 1 },
  line: 'alert_json.skin_line_1_png',
  agree: 'alert_json.alert_button_5_png',
  decline: 'alert_json.alert_button_4_png',
};

/**
 * A question with one or two answers. There is only one such dialog, so a new question replaces the one that is shown.
 */
export class Alert extends AlertBase {
  static readonly G_WIDTH = 585;

  private readonly gBtnOk = this.addChild(this.makeButton(true, this.onBtnOkTouchTapHandler));
  private readonly gBtnNo = this.makeButton(false, this.onBtnNoTouchTapHandler);
  private gQuestion: Question;
  /** Shows the message of `insist` again, if another question has replaced it. */
  private comeBack: (() => void) | null = null;

  constructor() {
    super(Alert.G_WIDTH, LOOK);
    GameDispatcher.getInstance().addEventListener(EnterGameEventName.CLEAR_GAME, this.stopInsisting, this);
  }

  static getInstance(): Alert {
    return single(Alert);
  }

  static show(question: Question): void {
    const alert = Alert.getInstance();
    alert.setData(question);
    alert.open();
  }

  /**
   * Shows a message that the player must answer to go on. If another question replaces it, it is shown again
   * afterwards.
   */
  static insist(text: string, label: string, next: () => void): void {
    const alert = Alert.getInstance();
    alert.comeBack = () =>
      Alert.show({
        text,
        yes: label,
        onYes: () => {
          alert.stopInsisting();
          next();
        },
      });
    alert.comeBack();
  }

  setData(question: Question): void {
    const { gBtnOk, gBtnNo } = this;
    this.gQuestion = question;
    this.gOnTick = question.onTick;
    gBtnOk.label = question.yes;
    if (question.no) {
      gBtnNo.label = question.no;
      this.addChild(gBtnNo);
    } else gBtnNo.removeFromParent();
    this.layOut(question.text, question.tick, question.no ? [gBtnNo, gBtnOk] : [gBtnOk]);
  }

  protected override answer(callback?: () => void): void {
    try {
      super.answer(callback);
    } finally {
      if (!this.parent) this.comeBack?.();
    }
  }

  private stopInsisting(): void {
    this.comeBack = null;
  }

  private onBtnOkTouchTapHandler(): void {
    this.answer(this.gQuestion.onYes);
  }

  private onBtnNoTouchTapHandler(): void {
    this.answer(this.gQuestion.onNo);
  }

  protected override get mayBeDeclined(): boolean {
    return this.gBtnNo.parent !== null;
  }

  /** A tap beside the dialog means No. If there is only one answer, it does nothing. */
  protected override onBgMaskTouchHandler(): void {
    if (this.mayBeDeclined) this.onBtnNoTouchTapHandler();
  }
}
