import type { DisplayObject } from '../display/DisplayObject';
import type { TextField } from '../text/TextField';
import { stopTweens, tween } from '../time/tween';
import { EngineImage } from './EngineImage';
import { Range } from './Range';

/**
 * A progress bar. Its skin has a picture "thumb", with the place and size of the full bar, and can have a label
 * "caption".
 */
export class ProgressBar extends Range {
  thumb: DisplayObject | null;
  caption: TextField | null;
  /** The time in milliseconds in which the bar moves to a new value. Without it, the bar jumps. */
  slideTime: number;
  private slide: { value: number } | null;
  /** Returns the width of the full bar. Null until the thumb has its size. */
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

  /** The value that the bar shows now. While the bar moves, it differs from `value`. */
  protected get shownValue(): number {
    return this.slide?.value ?? this.value;
  }

  /** The text of the caption. */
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
      // A nine-sliced picture gets narrower, so that both its ends stay visible. While it is being loaded, it has no
      // width yet.
      if (!this.fullWidth && thumb.width) this.fullWidth = this.takeWidth(thumb);
      if (this.fullWidth) thumb.width = share * this.fullWidth();
    }
    if (caption) caption.text = this.valueToLabel(this.slide ? Math.round(shownValue) : shownValue, maximum);
  }

  /**
   * Returns a function for the width of the full bar. If anchors have stretched the thumb, they are removed, since the
   * bar sets its width from now on.
   */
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
