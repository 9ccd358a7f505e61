import { requestArrange } from '../display/layoutPass';
import { Component } from './Component';

/** A component with a value between a minimum and a maximum. These can be set in any order. */
export class Range extends Component {
  private least: number | undefined;
  private most: number | undefined;
  private step: number | undefined;
  private current: number | undefined;
  private drawing: boolean;

  /** The default is 0. */
  get minimum(): number {
    return this.least ?? 0;
  }

  set minimum(value: number) {
    this.least = value;
    this.updateSkinLater();
  }

  /** The default is 100. */
  get maximum(): number {
    return this.most ?? 100;
  }

  set maximum(value: number) {
    this.most = value;
    this.updateSkinLater();
  }

  /** The distance between two possible values, counted from the minimum. With 0, all values are possible. */
  get snapInterval(): number {
    return this.step ?? 0;
  }

  set snapInterval(value: number) {
    this.step = value;
    this.updateSkinLater();
  }

  get value(): number {
    return this.nearestValid(this.current ?? 0);
  }

  set value(value: number) {
    this.current = value;
    this.updateSkinLater();
  }

  override arrange(): void {
    super.arrange();
    this.drawing = true;
    try {
      this.updateSkinDisplayList();
    } finally {
      this.drawing = false;
    }
    // This comes last, since a part may have a new size now, and parts in the middle have to be moved.
    super.arrange();
  }

  /**
   * While the value is being drawn, new sizes of the parts don't request another drawing, since that would never end.
   */
  override childSizeChanged(): void {
    if (this.drawing) this.parent?.childSizeChanged();
    else super.childSizeChanged();
  }

  /**
   * Shows the value in the parts of the skin. This runs once before the next frame, even if the value was set several
   * times.
   */
  protected updateSkinDisplayList(): void {}

  protected updateSkinLater(): void {
    requestArrange(this);
  }

  protected nearestValid(value: number): number {
    const { minimum, maximum, snapInterval } = this;
    const inside = Math.max(minimum, Math.min(value || 0, maximum));
    if (!(snapInterval > 0)) return inside;
    // The last step can be shorter than the others.
    return Math.min(maximum, minimum + Math.round((inside - minimum) / snapInterval) * snapInterval);
  }
}
