import { Image } from '#core/picture/Image';
import type { Size } from '#engine/display/DisplayObject';
import { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { SimpleButton } from './SimpleButton';
import { type Look, MARK_WIDTH, SEPARATOR, unselectedLook } from './stateLooks';

const LABEL_SIZE = 26;
const UP_COLOUR = 0xc9b592;
const SELECTED_COLOUR = 0xffe9b8;
/** The style whose label stands higher. */
const RAISED_LABEL = { style: 16, y: 22 };
/** The style that shows a mark in both states. */
const PATTERN = { style: 47, source: 'skin_bg_json.skin_bg_7_png', x: 32, y: 46 };

/** A button that is selected or not, as in a row of tabs. The tap alone changes nothing: its owner decides. */
export class StateButton extends SimpleButton {
  /** The player wants this one. */
  static readonly SELECT = 'SELECT';
  /** The player has tapped a button that isn't enabled. */
  static readonly BUTTON_LOCK = 'BUTTON_LOCK';

  private readonly gStyel: number;
  private gSelecte: boolean;
  private gIsLast: boolean;
  /** Under everything, as large as the button. */
  private readonly gTouchSp: Group;
  private readonly gBtnImage: Image;
  private gImgPattern: Image | null;
  private gLabelUpColor: number;
  private gLabelSelectColor: number;
  private pictureSize: Size | null;

  constructor(style: number) {
    super();
    this.gStyel = style;
    this.gSelecte = false;
    this.gIsLast = false;
    this.gImgPattern = null;
    this.gLabelUpColor = UP_COLOUR;
    this.gLabelSelectColor = SELECTED_COLOUR;
    this.pictureSize = null;
    this.labelSize = LABEL_SIZE;
    this.gTouchSp = this.gMc.addChildAt(new Group(), 0);
    this.gBtnImage = this.gTouchSp.addChild(new Image());
    this.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onMyTouchTapHandler, this);
    this.updateBtnImage();
    this.updateLabelColor();
  }

  get selecte(): boolean {
    return this.gSelecte;
  }

  set selecte(value: boolean) {
    this.gSelecte = value;
    this.updateBtnImage();
    this.updateLabelColor();
  }

  /** The last button of a row has no separator behind it. */
  set isLast(value: boolean) {
    this.gIsLast = value;
    this.updateBtnImage();
  }

  /** The area that takes touches. */
  setSize(width: number, height: number): void {
    this.width = width;
    this.height = height;
  }

  /** Stretches the pictures of the two states; separators and marks stay as they are. */
  setBtnImageSize(width: number, height: number): void {
    this.pictureSize = { width, height };
    this.updateBtnImage();
  }

  setLabelColors(up: number, selected = up): void {
    this.gLabelUpColor = up;
    this.gLabelSelectColor = selected;
    this.updateLabelColor();
  }

  protected onMyTouchTapHandler(): void {
    if (!this.enabled) this.dispatchEventWith(StateButton.BUTTON_LOCK);
    else if (!this.selecte) this.dispatchEventWith(StateButton.SELECT);
  }

  protected updateBtnImage(): void {
    const { gBtnImage, gStyel, gSelecte, pictureSize } = this;
    const look: Look = gSelecte ? { source: selectedPicture(gStyel) } : unselectedLook(gStyel);
    const { source, x = 0, y = 0, scale = 1, fixed = false } = look;
    gBtnImage.source = source === SEPARATOR && this.gIsLast ? null : source;
    // On a tab narrower than its style, the separator or the mark would cross the next one's label.
    const room = (fixed && pictureSize?.width) || Number.POSITIVE_INFINITY;
    gBtnImage.position.set(Math.min(x, source === SEPARATOR ? room : (room - MARK_WIDTH * scale) / 2), y);
    gBtnImage.scale.set(scale, scale);
    gBtnImage.width = fixed ? Number.NaN : (pictureSize?.width ?? Number.NaN);
    gBtnImage.height = fixed ? Number.NaN : (pictureSize?.height ?? Number.NaN);
    if (gStyel === RAISED_LABEL.style) this.setLabelY(RAISED_LABEL.y);
    if (gStyel === PATTERN.style) this.gImgPattern ??= this.addPattern();
  }

  protected updateLabelColor(): void {
    this.labelColor = this.gSelecte ? this.gLabelSelectColor : this.gLabelUpColor;
  }

  private addPattern(): Image {
    const pattern = this.gTouchSp.addChild(new Image(PATTERN.source));
    pattern.position.set(PATTERN.x, PATTERN.y);
    return pattern;
  }
}

function selectedPicture(style: number): string {
  return `skin_button_json.skin_button_${style}_selected_png`;
}
