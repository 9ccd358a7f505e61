import { EnterGameEventName } from '#core/bus/EnterGameEventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { single } from '#engine/base/single';
import { AlertBase, type Question } from './AlertBase';

/** Pictures of its own, which are there before any others: it tells when these can't be loaded. */
const LOOK = {
  background: 'alert_json.skin_bg_151_png',
  grid: { x: 77, y: 38, width: 437, height: 1 },
  line: 'alert_json.skin_line_1_png',
  agree: 'alert_json.alert_button_5_png',
  decline: 'alert_json.alert_button_4_png',
};

/** The question with one or two answers. There is one dialog; showing it again replaces what it asked before. */
export class Alert extends AlertBase {
  static readonly G_WIDTH = 585;

  private readonly gBtnOk = this.addChild(this.makeButton(true, this.onBtnOkTouchTapHandler));
  private readonly gBtnNo = this.makeButton(false, this.onBtnNoTouchTapHandler);
  private gQuestion: Question;
  /** Shows again what the player has yet to answer. */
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

  /** For the dialog that is the player's only way on: it comes back after any that replaces it, until he taps it. */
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

  /** Beside the dialog is No; what has only one answer waits for that. */
  protected override onBgMaskTouchHandler(): void {
    if (this.mayBeDeclined) this.onBtnNoTouchTapHandler();
  }
}
