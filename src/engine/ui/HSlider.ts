import type { DisplayObject } from '../display/DisplayObject';
import { EngineEvent } from '../events/EngineEvent';
import { EngineTouchEvent } from '../touch/EngineTouchEvent';
import { followFinger } from '../touch/followFinger';
import { Range } from './Range';

/**
 * A slider. The skin has the parts "track" and "thumb". It can also have "trackHighlight", which reaches from the start
 * of the track to the thumb. The slider sends `CHANGE` for each new `pendingValue`.
 */
export class HSlider extends Range {
  track: DisplayObject | null;
  trackHighlight: DisplayObject | null;
  thumb: DisplayObject | null;
  private pending: number | null;
  /** Stops following the finger that drags the thumb. */
  private unfollow: (() => void) | null;

  constructor(skinName?: string) {
    super(skinName);
    this.snapInterval ||= 1;
    this.addEventListener(EngineEvent.REMOVED_FROM_STAGE, this.endDrag, this);
  }

  override get value(): number {
    return super.value;
  }

  override set value(value: number) {
    this.pending = null;
    super.value = value;
  }

  /** The value at the thumb's position. It becomes `value` when the finger is lifted. */
  get pendingValue(): number {
    return this.pending === null || this.pending === undefined ? this.value : this.nearestValid(this.pending);
  }

  set pendingValue(value: number) {
    this.pending = value;
    this.updateSkinLater();
  }

  protected override partAdded(name: string, part: DisplayObject): void {
    super.partAdded(name, part);
    if (name === 'thumb' || name === 'track') part.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.beginDrag, this);
  }

  protected override partRemoved(name: string, part: DisplayObject): void {
    super.partRemoved(name, part);
    part.removeEventListener(EngineTouchEvent.TOUCH_BEGIN, this.beginDrag, this);
  }

  protected override updateSkinDisplayList(): void {
    const { track, trackHighlight, thumb, minimum, maximum } = this;
    if (!track || !thumb) return;
    const share = maximum > minimum ? (this.pendingValue - minimum) / (maximum - minimum) : 0;
    thumb.x = track.x + share * (track.width - thumb.width);
    if (trackHighlight) trackHighlight.width = thumb.x + thumb.width / 2 - track.x;
  }

  private beginDrag(event: EngineTouchEvent): void {
    const { stage, thumb } = this;
    if (!stage || !thumb || !this.enabled || this.unfollow) return;
    // If the touch begins on the thumb, the thumb keeps its distance to the finger. If it begins on the track, the
    // thumb moves to the finger.
    const held = event.currentTarget === thumb;
    const grip = held ? this.toLocal({ x: event.stageX, y: event.stageY }).x - thumb.x : thumb.width / 2;
    const moved = (move: EngineTouchEvent) => this.moveThumb(move, grip);
    this.unfollow = followFinger(stage, event.touchPointID, () => this.endDrag(), moved);
    if (!held) moved(event);
  }

  private moveThumb(event: EngineTouchEvent, grip: number): void {
    const { track, thumb, minimum, maximum } = this;
    if (!track || !thumb) return;
    const room = track.width - thumb.width;
    if (room <= 0) return;
    const x = this.toLocal({ x: event.stageX, y: event.stageY }).x - grip - track.x;
    const value = this.nearestValid(minimum + (x / room) * (maximum - minimum));
    if (value === this.pendingValue) return;
    this.pendingValue = value;
    this.dispatchEventWith(EngineEvent.CHANGE);
  }

  private endDrag(): void {
    if (!this.unfollow) return;
    this.unfollow();
    this.unfollow = null;
    this.value = this.pendingValue;
    this.dispatchEventWith(EngineEvent.CHANGE_END);
  }
}
