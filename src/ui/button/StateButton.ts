import { Image } from '#core/picture/Image';
import { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { SimpleButton } from './SimpleButton';

/** In the bar of a window tabs are words with lines between them; in a page each is a plate, since no bar lies below. */
export type TabLook = 'window' | 'page';

const LABEL_SIZE = 26;
const UP_COLOUR = 0xc9b592;
const SELECTED_COLOUR = 0xffe9b8;
/** Of the plates; a button may be higher, for the finger. */
const PLATE_HEIGHT = 58;
const PLATE_GRID = { x: 20, y: 14, width: 134, height: 34 };
const CHOSEN = 'skin_button_json.skin_button_tab_on_png';
const OTHERS: Readonly<Record<TabLook, string | null>> = {
  window: null,
  page: 'skin_button_json.skin_button_tab_off_png',
};
const LINE = { source: 'skin_line_json.skin_line_2_png', width: 3, y: 5 };

/** A button that is selected or not, as in a row of tabs. The tap alone changes nothing: its owner decides. */
export class StateButton extends SimpleButton {
  /** The player wants this one. */
  static readonly SELECT = 'SELECT';
  /** The player has tapped a button that isn't enabled. */
  static readonly BUTTON_LOCK = 'BUTTON_LOCK';

  private gSelecte: boolean;
  /** Under everything, as large as the button. */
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

  /** The area that takes touches; the plate is as wide. */
  setSize(width: number, height: number): void {
    this.width = width;
    this.height = height;
    this.gBtnImage.width = width;
    this.gBtnImage.height = Math.min(height, PLATE_HEIGHT);
  }

  /** Draws a line in the middle of the gap to the next button, or takes it away. */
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
