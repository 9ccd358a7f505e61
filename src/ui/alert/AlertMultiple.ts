import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import type { Callback } from '#engine/time/guarded';
import { AlertBase, prepared } from './AlertBase';

const BUTTON_WIDTH = 120;
const TEXT_CANCEL = 2101;

/** The question with several ways to agree, and one to decline. There is one dialog, as with `Alert`. */
export class AlertMultiple extends AlertBase {
  static readonly VIEW_WIDTH = 585;

  private readonly gBtnNo = this.addChild(this.makeButton(false, BUTTON_WIDTH, () => this.answer(this.gNoCB)));
  private gNoCB = prepared();

  constructor() {
    super(AlertMultiple.VIEW_WIDTH);
  }

  static getInstance(): AlertMultiple {
    return single(AlertMultiple);
  }

  /** Asks the player; the lists belong together by their order. Without a label the last button says "cancel". */
  static show(...data: Parameters<AlertMultiple['setData']>): void {
    const alert = AlertMultiple.getInstance();
    alert.setData(...data);
    alert.open();
  }

  setData(
    text: string,
    okLabels: readonly string[],
    okCallbacks: readonly (Callback | null)[] = [],
    okThisList: readonly unknown[] = [],
    okArgsList: readonly (readonly unknown[] | null)[] = [],
    noLabel?: string | null,
    noCallback?: Callback | null,
    noThis?: unknown,
    noArgs?: readonly unknown[] | null,
    checkLabel?: string | null,
    checkCallback?: Callback | null,
    checkThis?: unknown,
    checkArgs?: readonly unknown[] | null,
  ): void {
    const { gBtnNo } = this;
    const count = okLabels.length;
    const gap = (AlertMultiple.VIEW_WIDTH - BUTTON_WIDTH * (count + 1)) / (count + 2);
    this.gNoCB = prepared(noCallback, noThis, noArgs);
    this.gCBCB = prepared(checkCallback, checkThis, checkArgs);
    gBtnNo.label = noLabel || LanguageUtil.getLanguage(TEXT_CANCEL);
    gBtnNo.x = gap;
    this.removeOkButtons();
    this.gBtnOkArr = okLabels.map((label, i) => {
      const callback = prepared(okCallbacks[i], okThisList[i], okArgsList[i]);
      const button = this.addChild(this.makeButton(true, BUTTON_WIDTH, () => this.answer(callback)));
      button.label = label;
      button.x = (gap + BUTTON_WIDTH) * (i + 1) + gap;
      return button;
    });
    this.layOut(text, checkLabel, [gBtnNo, ...this.gBtnOkArr]);
  }

  /** The same on every screen, unlike the other dialogs. */
  protected override get freeHeight(): number {
    return 974;
  }
}
