import type { Image } from '#core/picture/Image';
import { wishedSize } from '#engine/display/asDisplay';
import type { Size } from '#engine/display/DisplayObject';
import { ProgressBar } from '#engine/ui/ProgressBar';
import { amountsWithin } from '../item/countText';
import { Label } from '../text/Label';
import { takePlaceOf } from './takePlaceOf';

/** The values of `textKind`: no text, or amounts such as "3/10". All other values show a percentage. */
const NO_TEXT = 0;
const AMOUNTS = 2;
const SLIDE_TIME = 300;

/** A progress bar with a background picture, which may be missing, and a picture for the filled part. */
export class UIProgressBar extends ProgressBar {
  private groove: Image;
  private textKind: number;

  /** If the background picture is already in a view, the progress bar takes its place there. */
  constructor(
    bar: Image,
    background: Image | null = null,
    textKind = NO_TEXT,
    marginX = 2,
    marginY = 2,
    textSize = 20,
    length = Number.NaN,
  ) {
    super();
    this.groove = background ?? bar;
    this.textKind = textKind;
    this.touchArea = true;
    bar.touchEnabled = false;
    takePlaceOf(this, this.groove);
    if (background) {
      const right = Number.isNaN(length) ? marginX : undefined;
      bar.anchors = { left: marginX, right, top: marginY, bottom: marginY };
      this.addChild(bar);
    }
    if (!Number.isNaN(length)) bar.width = length;
    this.setPart('thumb', bar);
    if (textKind !== NO_TEXT) this.setPart('caption', this.makeCaption(textSize));
    this.setValue(0, 0);
  }

  /** Sets the value and the total. With `animate`, the bar moves to the new value. */
  setValue(current: number, total: number, animate = false): void {
    this.slideTime = animate ? SLIDE_TIME : 0;
    this.maximum = total;
    this.value = current;
  }

  /** The bar is as large as its background. The size of the other picture doesn't matter. */
  override get contentSize(): Size {
    return this.groove ? wishedSize(this.groove) : super.contentSize;
  }

  protected override valueToLabel(value: number, maximum: number): string {
    if (this.textKind === AMOUNTS) return amountsWithin(this.width, this.caption?.size ?? 0, value, maximum);
    return `${maximum > 0 ? Math.floor((value / maximum) * 100) : 0}%`;
  }

  private makeCaption(size: number): Label {
    const caption = this.addChild(new Label());
    caption.size = size;
    caption.stroke = 1;
    caption.anchors = { horizontalCenter: 0, verticalCenter: 0 };
    return caption;
  }
}
