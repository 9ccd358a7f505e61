import type { Image } from '#core/picture/Image';
import { wishedSize } from '#engine/display/asDisplay';
import type { Sector } from '#engine/display/Clip';
import type { Size } from '#engine/display/DisplayObject';
import { Component } from '#engine/ui/Component';
import { takePlaceOf } from './takePlaceOf';

/** The ring has a gap at its lower side, between these angles. */
const RIGHT_END = 55;
const LEFT_END = 123;

/**
 * A progress bar in the shape of a ring. While the value grows, the ring gets shorter from its left end. When the total
 * is reached, it is a full circle.
 */
export class CirProgressBar extends Component {
  private readonly ring: Image;
  private readonly background: Image | null;
  private readonly shown: Sector;

  /** If the background picture is already in a view, the progress bar takes its place there. */
  constructor(progress: Image, background: Image | null = null, offsetX = 2, offsetY = 2, radius = 41) {
    super();
    this.ring = progress;
    this.background = background;
    if (background) takePlaceOf(this, background);
    this.addChild(progress);
    progress.anchors = null;
    progress.position.set(offsetX, offsetY);
    this.shown = { x: radius, y: radius, radius, start: LEFT_END, end: RIGHT_END + 360 };
    progress.mask = this.shown;
  }

  setValue(current: number, total: number): void {
    const whole = Math.max(0, total);
    const ratio = whole ? Math.min(Math.max(0, current), whole) / whole : 0;
    const start = LEFT_END + (RIGHT_END + 360 - LEFT_END) * ratio;
    this.shown.start = start;
    this.shown.end = ratio === 1 ? start + 360 : RIGHT_END + 360;
  }

  override get contentSize(): Size {
    return this.background ? wishedSize(this.background) : (this.ring?.contentSize ?? super.contentSize);
  }
}
