import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CANCEL } from '#core/text/words';
import { single } from '#engine/base/single';
import { AlertBase, type Question } from './AlertBase';

interface Answer {
  readonly label: string;
  readonly onChosen?: () => void;
}

/**
 * A question with several ways to agree and one to refuse. There is only one such dialog, so a new question replaces
 * the one that is shown.
 */
export class AlertMultiple extends AlertBase {
  static readonly VIEW_WIDTH = 585;

  private readonly gBtnNo = this.addChild(this.makeButton(false, () => this.answer(this.gOnNo)));
  private gOnNo?: () => void;

  constructor() {
    super(AlertMultiple.VIEW_WIDTH);
  }

  static getInstance(): AlertMultiple {
    return single(AlertMultiple);
  }

  /** Shows a question. If `no` is missing, the last button says "cancel". */
  static show(question: Omit<Question, 'yes' | 'onYes'>, answers: readonly Answer[]): void {
    const alert = AlertMultiple.getInstance();
    alert.setData(question, answers);
    alert.open();
  }

  setData({ text, no, onNo, tick, onTick }: Omit<Question, 'yes' | 'onYes'>, answers: readonly Answer[]): void {
    const { gBtnNo } = this;
    this.gOnNo = onNo;
    this.gOnTick = onTick;
    gBtnNo.label = no || LanguageUtil.getLanguage(TEXT_CANCEL);
    this.removeOkButtons();
    this.gBtnOkArr = answers.map(({ label, onChosen }, at) => {
      const button = this.addChild(this.makeButton(at === answers.length - 1, () => this.answer(onChosen)));
      button.label = label;
      return button;
    });
    this.layOut(text, tick, [gBtnNo, ...this.gBtnOkArr]);
  }

  /** Unlike the other dialogs, this one has the same place on screens of any height. */
  protected override get freeHeight(): number {
    return 974;
  }
}
