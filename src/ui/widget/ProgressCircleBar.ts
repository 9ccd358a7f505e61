import type { Sector } from '#engine/display/Clip';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { ProgressBar } from '#engine/ui/ProgressBar';

const FULL_CIRCLE = 360;

/**
 * A progress bar in the shape of a disc. It shows a part of the picture that is called "thumb" in the skin, and this
 * part grows clockwise.
 */
export class ProgressCircleBar extends ProgressBar {
  private mCircle: Sector;
  private mMaxAngle: number | undefined;

  /** The angle of the full bar, in degrees. */
  get maxAngle(): number {
    return this.mMaxAngle ?? FULL_CIRCLE;
  }

  set maxAngle(value: number) {
    this.mMaxAngle = Math.max(0, Math.min(value ?? FULL_CIRCLE, FULL_CIRCLE));
    this.updateSkinLater();
  }

  protected override partAdded(name: string, part: DisplayObject): void {
    super.partAdded(name, part);
    if (part !== this.thumb) return;
    this.mCircle ??= { x: 0, y: 0, radius: 0, start: 0, end: 0 };
    part.mask = this.mCircle;
  }

  protected override partRemoved(name: string, part: DisplayObject): void {
    super.partRemoved(name, part);
    if (part === this.thumb) part.mask = null;
  }

  protected override updateSkinDisplayList(): void {
    const { thumb, caption, mCircle, shownValue, maximum, maxAngle } = this;
    if (thumb) {
      const { width, height } = thumb;
      mCircle.x = Math.floor(width / 2);
      mCircle.y = Math.floor(height / 2);
      mCircle.radius = Math.floor(Math.max(width, height) / 2) + 1;
      mCircle.end = maximum > 0 ? Math.floor((shownValue / maximum) * maxAngle) : 0;
    }
    if (caption) caption.text = this.valueToLabel(Math.round(shownValue), maximum);
  }
}
