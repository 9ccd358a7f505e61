import { Image } from '#core/picture/Image';
import { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { SimpleButton } from './SimpleButton';

/**
 * Where the tabs are. In a window they lie on a bar, and have only words with lines between them. In a page there is no
 * bar, so each tab has its own background.
 */
export type TabLook = 'window' | 'page';

const LABEL_SIZE = 26;
const UP_COLOUR = 0xc9b592;
const SELECTED_COLOUR = 0xffe9b8;
/** The height of a tab's background. The button itself may be higher, so that it is easier to tap. */
const PLATE_HEIGHT = 58;
const PLATE_GRID = { x: 20, y: 14, width: 134, height: 34 };
const CHOSEN = 'skin_button_json.skin_button_tab_on_png';
const OTHERS: Readonly<Record<TabLook, string | null>> = {
  window: null,
  page: 'skin_button_json.skin_button_tab_off_png',
};
const LINE = { source: 'skin_line_json.skin_line_2_png', width: 3, y: 5 };

/** A button that can be selected, such as a tab. A tap only sends `SELECT`, and the owner then sets `selecte`. */
export class StateButton extends SimpleButton {
  /** Sent when the player taps a button that isn't selected. */
  static readonly SELECT = 'SELECT';
  /** Sent when the player taps a disabled button. */
  static readonly BUTTON_LOCK = 'BUTTON_LOCK';

  private gSelecte: boolean;
  /** The lowest layer of the button, with its background. */
  private readonly gTouchSp: Group;
  private readonly gBtnImage: Image;
  private gImgLine: Image | null;
  private gLabelUpColor: number;
  private gLabelSelectColor: number;

  constructor(private readonly look: TabLook) {
    super();
    this.gSelecte = false;
    this.gImgLine = null;
    this.gLabelUpColor = UP_COLOUR;
    this.gLabelSelectColor = SELECTED_COLOUR;
    this.labelSize = LABEL_SIZE;
    this.gTouchSp = this.gMc.addChildAt(new Group(), 0);
    this.gBtnImage = this.gTouchSp.addChild(new Image());
    this.gBtnImage.scale9Grid = PLATE_GRID;
    this.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onMyTouchTapHandler, this);
    this.updateLook();
  }

  get selecte(): boolean {
    return this.gSelecte;
  }

  set selecte(value: boolean) {
    this.gSelecte = value;
    this.updateLook();
  }

  /** Sets the size of the button. Its background is as wide, but not always as high. */
  setSize(width: number, height: number): void {
    this.width = width;
    this.height = height;
    this.gBtnImage.width = width;
    this.gBtnImage.height = Math.min(height, PLATE_HEIGHT);
  }

  /** Shows or hides a line in the middle of the gap to the next button. */
  separate(isApart: boolean, gap: number): void {
    if (isApart && this.look === 'window') {
      this.gImgLine ??= this.gTouchSp.addChild(new Image(LINE.source));
      this.gImgLine.position.set(Math.round(this.width + (gap - LINE.width) / 2), LINE.y);
    }
    if (this.gImgLine) this.gImgLine.visible = isApart;
  }

  setLabelColors(up: number, selected = up): void {
    this.gLabelUpColor = up;
    this.gLabelSelectColor = selected;
    this.updateLook();
  }

  protected onMyTouchTapHandler(): void {
    if (!this.enabled) this.dispatchEventWith(StateButton.BUTTON_LOCK);
    else if (!this.selecte) this.dispatchEventWith(StateButton.SELECT);
  }

  private updateLook(): void {
    this.gBtnImage.source = this.gSelecte ? CHOSEN : OTHERS[this.look];
    this.labelColor = this.gSelecte ? this.gLabelSelectColor : this.gLabelUpColor;
  }
}
