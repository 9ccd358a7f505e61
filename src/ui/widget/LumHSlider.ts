import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import type { Rectangle } from '#engine/display/Rectangle';
import { EngineEvent } from '#engine/events/EngineEvent';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { HSlider } from '#engine/ui/HSlider';
import type { SimpleButton } from '../button/SimpleButton';
import { UIManager } from './UIManager';

const NO_BUTTONS = -1;
const PLUS_GAP = 17;
const MINUS_GAP = 20;
/** The thumb's picture begins this far to the left of its position. */
const THUMB_AHEAD = 8;

/**
 * A slider whose pictures are set by code, with a plus and a minus button. The thumb and the buttons only change
 * `pendingValue` and send `CHANGE`. The caller has to set `value`.
 */
export class LumHSlider extends HSlider {
  private readonly gTrack: Image;
  private readonly gLight: Image;
  private readonly gThumb: Image;
  private readonly gPlus: SimpleButton | null;
  private readonly gMinus: SimpleButton | null;
  /** The visible part of the track. */
  private readonly shown: Rectangle;

  /** `plusKind` and `minusKind` are the numbers of the buttons' pictures. −1 means no buttons. */
  constructor(width: number, height: number, plusKind = 11, minusKind = 12) {
    super();
    this.width = width;
    this.height = height;
    this.shown = { x: 0, y: 0, width, height };
    this.gTrack = this.addChild(new Image());
    this.gTrack.width = width;
    this.gTrack.mask = this.shown;
    this.gTrack.touchEnabled = true;
    this.gLight = this.addChild(new Image());
    const holder = this.addChild(new Container());
    this.gThumb = holder.addChild(new Image());
    this.gThumb.x = -THUMB_AHEAD;
    this.gThumb.touchEnabled = true;
    this.setPart('track', this.gTrack);
    this.setPart('trackHighlight', this.gLight);
    this.setPart('thumb', holder);
    this.gPlus = plusKind === NO_BUTTONS ? null : this.makeButton(plusKind, 1);
    this.gMinus = plusKind === NO_BUTTONS ? null : this.makeButton(minusKind, -1);
  }

  setAddButtonSource(source: string): void {
    if (this.gPlus) this.gPlus.source = source;
  }

  setSubstractSource(source: string): void {
    if (this.gMinus) this.gMinus.source = source;
  }

  setTrackStyle(source: string, height: number, grid: Rectangle | null = null): void {
    this.dress(this.gTrack, source, height, grid);
    this.shown.y = -this.gTrack.y;
  }

  setTracklightStyle(source: string, height: number, grid: Rectangle | null = null): void {
    this.dress(this.gLight, source, height, grid);
  }

  setThumbStyle(source: string, height: number): void {
    this.dress(this.gThumb, source, height, null);
  }

  setCusRange(minimum: number, maximum: number, step = 1): void {
    this.minimum = minimum;
    this.maximum = maximum;
    this.snapInterval = step;
  }

  /** Sets the pending value and sends `CHANGE`, even if the value is the same as before. */
  setCurValue(value: number): void {
    this.pendingValue = Math.max(this.minimum, Math.min(value, this.maximum));
    this.dispatchEventWith(EngineEvent.CHANGE);
  }

  /** Shows only the left part of the track. */
  setMaskWidth(width: number): void {
    this.shown.width = width;
  }

  protected override updateSkinDisplayList(): void {
    super.updateSkinDisplayList();
    const { gPlus, gMinus, gTrack } = this;
    if (!gPlus || !gMinus) return;
    gPlus.x = this.width + PLUS_GAP;
    gMinus.x = gTrack.x - MINUS_GAP - gMinus.width;
    for (const button of [gPlus, gMinus]) button.y = gTrack.y + (gTrack.height - button.height) / 2;
  }

  private dress(image: Image, source: string, height: number, grid: Rectangle | null): void {
    image.source = source;
    image.scale9Grid = grid;
    image.height = height;
    image.y = (this.height - height) / 2;
  }

  private makeButton(kind: number, direction: number): SimpleButton {
    const button = this.addChild(UIManager.createButton(kind));
    button.addEventListener(EngineTouchEvent.TOUCH_TAP, () => {
      const next = this.pendingValue + direction * this.snapInterval;
      if (next >= this.minimum && next <= this.maximum) this.setCurValue(next);
    });
    return button;
  }
}
