import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CANCEL } from '#core/text/words';
import { single } from '#engine/base/single';
import { type PropLike, PropRow } from '../item/PropRow';
import { AlertBase, type Question } from './AlertBase';
import { Silenced } from './Silenced';

const WIDTH = 585;
const CELLS_A_LINE = 4;
const PITCH = 124;
const LINE_HEIGHT = 150;

interface ItemQuestion extends Question {
  readonly items: readonly PropLike[];
  readonly noAlertType?: number;
}

/** A question that also shows items, such as a price or the items that the player gives away. */
export class AlertProp extends AlertBase {
  private readonly items = this.addChild(new PropRow());
  private readonly gBtnOk = this.addChild(this.makeButton(true, () => this.answer(this.gOnYes)));
  private readonly gBtnNo = this.addChild(this.makeButton(false, () => this.answer(this.gOnNo)));
  private gOnYes?: () => void;
  private gOnNo?: () => void;

  constructor() {
    super(WIDTH);
    this.items.named = true;
    this.items.perLine = CELLS_A_LINE;
    this.items.pitchX = PITCH;
    this.items.pitchY = LINE_HEIGHT;
  }

  static getInstance(): AlertProp {
    return single(AlertProp);
  }

  /**
   * Shows a question. If it has a `NoAlertType` and a label for the check box, the player can agree for the rest of the
   * day. Then the callback runs at once, without a dialog.
   */
  static show(question: ItemQuestion): void {
    const { text, items, yes, onYes, no, onNo, tick, onTick, noAlertType } = question;
    if (noAlertType != null && Silenced.getInstance().has(noAlertType)) {
      onYes?.();
      return;
    }
    const alert = AlertProp.getInstance();
    alert.gOnYes = () => {
      if (noAlertType != null && alert.gCB.parent && alert.gCB.selected) Silenced.getInstance().add(noAlertType);
      onYes?.();
    };
    alert.gOnNo = onNo;
    alert.gOnTick = onTick;
    alert.gBtnOk.label = yes;
    alert.gBtnNo.label = no || LanguageUtil.getLanguage(TEXT_CANCEL);
    alert.items.show(items);
    alert.layOut(text, tick, [alert.gBtnNo, alert.gBtnOk]);
    alert.open();
  }

  protected override layOutContent(y: number): number {
    const count = this.items.cells.length;
    this.items.position.set((WIDTH - this.items.width) / 2, y - 20);
    return y + Math.ceil(count / CELLS_A_LINE) * LINE_HEIGHT;
  }

  /** A tap beside the dialog means No. */
  protected override onBgMaskTouchHandler(): void {
    this.answer(this.gOnNo);
  }
}
