import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import type { Callback } from '#engine/time/guarded';
import { type PropLike, PropRow } from '../item/PropRow';
import { AlertBase, prepared } from './AlertBase';
import { Silenced } from './Silenced';

const TEXT_CANCEL = 2101;
const WIDTH = 585;
const BUTTON_WIDTH = 120;
const CELLS_A_LINE = 4;
const PITCH = 124;
/** The pictures begin within their cells. */
const CELL_SIZE = 112;
const LINE_HEIGHT = 150;

/** The question that shows items: what something costs, or what is to be given away. */
export class AlertProp extends AlertBase {
  private readonly items = this.addChild(new PropRow());
  private readonly gBtnOk = this.addChild(this.makeButton(true, BUTTON_WIDTH, () => this.answer(this.gOkCB)));
  private readonly gBtnNo = this.addChild(this.makeButton(false, BUTTON_WIDTH, () => this.answer(this.gNoCB)));
  private gOkCB = prepared();
  private gNoCB = prepared();

  constructor() {
    super(WIDTH);
    this.items.named = true;
    this.items.perLine = CELLS_A_LINE;
    this.items.pitchX = PITCH;
    this.items.pitchY = LINE_HEIGHT;
    const gap = (WIDTH - 2 * BUTTON_WIDTH) / 3;
    this.gBtnNo.x = gap;
    this.gBtnOk.x = 2 * gap + BUTTON_WIDTH;
  }

  static getInstance(): AlertProp {
    return single(AlertProp);
  }

  /**
   * Asks the player. With a `NoAlertType` and a text for the box, who ticks it and agrees isn't asked again today:
   * the callback runs at once.
   */
  static show(
    text: string,
    items: readonly PropLike[],
    okLabel: string,
    okCallback?: Callback | null,
    noAlertType?: number | null,
    okThis?: unknown,
    okArgs?: readonly unknown[] | null,
    noLabel?: string | null,
    noCallback?: Callback | null,
    noThis?: unknown,
    noArgs?: readonly unknown[] | null,
    checkLabel?: string | null,
    checkCallback?: Callback | null,
    checkThis?: unknown,
  ): void {
    const agreed = prepared(okCallback, okThis, okArgs);
    if (noAlertType != null && Silenced.getInstance().has(noAlertType)) {
      agreed();
      return;
    }
    const alert = AlertProp.getInstance();
    alert.gOkCB = () => {
      if (noAlertType != null && alert.gCB.parent && alert.gCB.selected) Silenced.getInstance().add(noAlertType);
      agreed();
    };
    alert.gNoCB = prepared(noCallback, noThis, noArgs);
    alert.gCBCB = prepared(checkCallback, checkThis);
    alert.gBtnOk.label = okLabel;
    alert.gBtnNo.label = noLabel || LanguageUtil.getLanguage(TEXT_CANCEL);
    alert.items.show(items);
    alert.layOut(text, checkLabel, [alert.gBtnNo, alert.gBtnOk]);
    alert.open();
  }

  protected override layOutContent(y: number): number {
    const count = this.items.cells.length;
    const across = Math.min(count, CELLS_A_LINE);
    this.items.position.set((WIDTH - (across - 1) * PITCH - CELL_SIZE) / 2, y - 20);
    return y + Math.ceil(count / CELLS_A_LINE) * LINE_HEIGHT;
  }

  /** Beside the dialog is No. */
  protected override onBgMaskTouchHandler(): void {
    this.answer(this.gNoCB);
  }
}
