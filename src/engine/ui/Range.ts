import { requestArrange } from '../display/layoutPass';
import { Component } from './Component';

/** A component with a value between two bounds. They may be set in any order. */
export class Range extends Component {
  private least: number | undefined;
  private most: number | undefined;
  private step: number | undefined;
  private current: number | undefined;
  private drawing: boolean;

  /** 0 unless set. */
  get minimum(): number {
    return this.least ?? 0;
  }

  set minimum(value: number) {
    this.least = value;
    this.updateSkinLater();
  }

  /** 100 unless set. */
  get maximum(): number {
    return this.most ?? 100;
  }

  set maximum(value: number) {
    this.most = value;
    this.updateSkinLater();
  }

  /** The value is the minimum and whole steps of this size; with 0 it is whatever was set. */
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
    // Drawing may have given a part another size, and those that are centred have to follow it.
    super.arrange();
  }

  /** What the drawing itself changes is no reason to draw again: shapes change their size each time. */
  override childSizeChanged(): void {
    if (this.drawing) this.parent?.childSizeChanged();
    else super.childSizeChanged();
  }

  /** Draws the value into the skin's parts. Runs before the next frame, however many values were set. */
  protected updateSkinDisplayList(): void {}

  protected updateSkinLater(): void {
    requestArrange(this);
  }

  protected nearestValid(value: number): number {
    const { minimum, maximum, snapInterval } = this;
    const inside = Math.max(minimum, Math.min(value || 0, maximum));
    if (!(snapInterval > 0)) return inside;
    // The last step may be a short one.
    return Math.min(maximum, minimum + Math.round((inside - minimum) / snapInterval) * snapInterval);
  }
}
