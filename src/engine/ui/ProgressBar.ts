import type { DisplayObject } from '../display/DisplayObject';
import type { TextField } from '../text/TextField';
import { stopTweens, tween } from '../time/tween';
import { EngineImage } from './EngineImage';
import { Range } from './Range';

/**
 * Shows how much of `maximum` the value is. Its skin has a picture "thumb", placed and sized as the full bar,
 * and perhaps a label "caption".
 */
export class ProgressBar extends Range {
  thumb: DisplayObject | null;
  caption: TextField | null;
  /** Milliseconds that the bar takes to run to a new value; it jumps unless they are set. */
  slideTime: number;
  private slide: { value: number } | null;
  /** The width of the full bar; null until the thumb has got its place. */
  private fullWidth: (() => number) | null;

  override get value(): number {
    return super.value;
  }

  override set value(value: number) {
    const from = this.shownValue;
    super.value = value;
    this.endSlide();
    if (this.slideTime > 0 && this.stage && this.value !== from) {
      this.slide = { value: from };
      const options = { onStep: this.updateSkinLater, owner: this };
      tween(this.slide, options).to({ value: this.value }, this.slideTime).call(this.endSlide, this);
    }
  }

  /** Where the bar stands now: on its way while it runs to a new value, else at the value. */
  protected get shownValue(): number {
    return this.slide?.value ?? this.value;
  }

  /** What the caption says. */
  protected valueToLabel(value: number, maximum: number): string {
    return `${value}/${maximum}`;
  }

  protected override partAdded(name: string, part: DisplayObject): void {
    super.partAdded(name, part);
    if (part === this.thumb) this.fullWidth = null;
  }

  protected override updateSkinDisplayList(): void {
    const { minimum, maximum, shownValue, thumb, caption } = this;
    const share = maximum > minimum ? (shownValue - minimum) / (maximum - minimum) : 0;
    if (thumb instanceof EngineImage && !thumb.scale9Grid) thumb.crop = { x: 0, y: 0, width: share, height: 1 };
    else if (thumb) {
      // This one gets narrower, so that both of its ends stay whole.
      // A picture that is still being loaded has no width yet.
      if (!this.fullWidth && thumb.width) this.fullWidth = this.takeWidth(thumb);
      if (this.fullWidth) thumb.width = share * this.fullWidth();
    }
    if (caption) caption.text = this.valueToLabel(this.slide ? Math.round(shownValue) : shownValue, maximum);
  }

  /** From now on the bar says how wide the thumb is: the layout, if it did before, would stretch it again. */
  private takeWidth(thumb: DisplayObject): () => number {
    const { width, anchors } = thumb;
    if (anchors?.right === undefined && anchors?.percentWidth === undefined) return () => width;
    const margin = this.width - width;
    thumb.anchors = { ...anchors, left: undefined, right: undefined, percentWidth: undefined };
    return () => this.width - margin;
  }

  private endSlide(): void {
    if (this.slide) stopTweens(this.slide);
    this.slide = null;
    this.updateSkinLater();
  }
}
