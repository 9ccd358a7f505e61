import { Container } from '#engine/display/Container';
import { Group } from '#engine/layout/Group';
import { Scroller } from '#engine/list/Scroller';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { Rect } from '#engine/ui/Rect';
import { SimpleButton } from '../button/SimpleButton';
import type { ExtendBtnData } from './ExtendBtnData';
import { ExtendBtnType } from './ExtendBtnType';

/** The dark brown of dialogs. */
const SHADE = 0x2e241c;
/** A longer list scrolls. Half an entry at its end shows that there are more. */
const MOST_ROWS = 7.5;

/** A drop-down list: a button with the selected entry, which opens a list with the others. */
export class ExtendBtnGroup<Value = number> extends Container {
  /** Sent when the list was opened or closed. If an entry was chosen, it is already selected. */
  static readonly EXTEND_STATE_CHANGE = 'EXTEND_STATE_CHANGE';
  /** Sent when the player has chosen an entry. */
  static readonly SELECT = 'SELECT';

  private readonly gBtn: SimpleButton;
  private readonly gRows = new Group();
  private readonly gList = new Scroller(this.gRows);
  /** A background, so that nothing behind the list can be seen between the entries. */
  private readonly gShade = this.gRows.addChild(new Rect(SHADE));
  private rows: readonly SimpleButton[] = [];
  private data: readonly ExtendBtnData<Value>[] = [];
  private chosen = 0;
  /** The x of the texts. As long as it isn't set, they are centred. */
  private labelX = Number.NaN;

  /** `_kind` isn't used. `skin` is the number of the picture behind each entry. */
  constructor(
    _kind: number,
    private readonly type: ExtendBtnType,
    private readonly skin: number,
    private readonly rowWidth: number,
    private readonly rowHeight: number,
    private readonly fontSize: number,
  ) {
    super();
    this.gBtn = this.addChild(this.makeButton());
    this.gBtn.addEventListener(EngineTouchEvent.TOUCH_TAP, () => {
      this.extend = !this.extend;
    });
  }

  setBtnList(data: readonly ExtendBtnData<Value>[]): void {
    this.data = data;
    for (const row of this.rows) {
      row.removeFromParent();
      row.dispose();
    }
    this.rows = data.map((choice, i) => {
      const row = this.gRows.addChild(this.makeButton());
      row.y = i * this.rowHeight;
      this.write(row, choice);
      row.addEventListener(EngineTouchEvent.TOUCH_TAP, () => this.choose(i));
      return row;
    });
    this.gShade.width = this.gList.width = this.rowWidth;
    this.gShade.height = data.length * this.rowHeight;
    this.gList.height = Math.min(data.length, MOST_ROWS) * this.rowHeight;
    this.gList.y = this.type === ExtendBtnType.UP ? -this.gList.height : this.rowHeight;
    this.setIndex(0);
  }

  /** Selects an entry without sending an event. */
  setIndex(index: number): void {
    this.chosen = index;
    this.write(this.gBtn, this.data[index]);
  }

  get index(): number {
    return this.chosen;
  }

  /** The value of the selected entry. */
  get page(): Value | undefined {
    return this.data[this.chosen]?.value;
  }

  /** Whether the list is open. */
  get extend(): boolean {
    return this.gList.parent !== null;
  }

  set extend(value: boolean) {
    if (value === this.extend) return;
    if (value) this.addChild(this.gList);
    else this.gList.removeFromParent();
    this.dispatchEventWith(ExtendBtnGroup.EXTEND_STATE_CHANGE);
  }

  /** Sets the x of the texts, which are centred otherwise. */
  setBtnLabelX(x: number): void {
    this.labelX = x;
    for (const button of [this.gBtn, ...this.rows]) this.placeLabel(button);
  }

  /** Sets the size of the button with the selected entry. */
  setImgBtnSize(width: number, height: number): void {
    this.gBtn.width = width;
    this.gBtn.height = height;
  }

  private choose(index: number): void {
    this.setIndex(index);
    this.extend = false;
    this.dispatchEventWith(ExtendBtnGroup.SELECT);
  }

  private makeButton(): SimpleButton {
    const button = new SimpleButton();
    button.source = `skin_bg_json.skin_bg_${this.skin}_png`;
    button.scale9Grid = { x: 20, y: 20, width: 10, height: 10 };
    button.width = this.rowWidth;
    button.height = this.rowHeight;
    this.placeLabel(button);
    return button;
  }

  private placeLabel(button: SimpleButton): void {
    const across = Number.isNaN(this.labelX) ? { horizontalCenter: 0 } : { left: this.labelX };
    button.txtLabel.anchors = { ...across, verticalCenter: 0 };
  }

  private write(button: SimpleButton, choice?: ExtendBtnData<Value>): void {
    button.label = choice?.label ?? '';
    button.labelSize = this.fontSize;
    if (choice) button.labelColor = choice.color;
  }
}
