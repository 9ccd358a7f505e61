import type { Image } from '#core/picture/Image';
import { wishedSize } from '#engine/display/asDisplay';
import type { Size } from '#engine/display/DisplayObject';
import { ProgressBar } from '#engine/ui/ProgressBar';
import { amountsWithin } from '../item/countText';
import { Label } from '../text/Label';
import { takePlaceOf } from './takePlaceOf';

/** What stands on the bar, by the number that callers pass: nothing, "3/10", else a percentage. */
const NO_TEXT = 0;
const AMOUNTS = 2;
const SLIDE_TIME = 300;

/** A bar made of two pictures: the groove, which may be missing, and what fills it up to its margins. */
export class UIProgressBar extends ProgressBar {
  private groove: Image;
  private textKind: number;

  /** Takes the place of the groove, which may already hang in a skin. */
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

  /** Shows how much of the total there is; the bar can run there instead of jumping. */
  setValue(current: number, total: number, animate = false): void {
    this.slideTime = animate ? SLIDE_TIME : 0;
    this.maximum = total;
    this.value = current;
  }

  /** As large as the groove, however large the picture of the bar is. */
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
