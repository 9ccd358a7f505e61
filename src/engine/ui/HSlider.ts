import type { DisplayObject } from '../display/DisplayObject';
import type { Stage } from '../display/Stage';
import { EngineEvent } from '../events/EngineEvent';
import { EngineTouchEvent } from '../touch/EngineTouchEvent';
import { Range } from './Range';

/**
 * A thumb that is dragged along a track. Its parts are "track", "thumb" and perhaps "trackHighlight", which
 * reaches from the track's beginning to the thumb. `CHANGE` tells of every new `pendingValue`.
 */
export class HSlider extends Range {
  track: DisplayObject | null;
  trackHighlight: DisplayObject | null;
  thumb: DisplayObject | null;
  private pending: number | null;
  private drag: { stage: Stage; finger: number; grip: number } | null;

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

  /** Where the thumb stands; becomes the value when the finger lets go. */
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
    if (!stage || !thumb || !this.enabled || this.drag) return;
    // Whoever takes hold of the thumb keeps it where it is under the finger; the track brings it to the finger.
    const held = event.currentTarget === thumb;
    const grip = held ? this.toLocal({ x: event.stageX, y: event.stageY }).x - thumb.x : thumb.width / 2;
    this.drag = { stage, finger: event.touchPointID, grip };
    stage.addEventListener(EngineTouchEvent.TOUCH_MOVE, this.moveThumb, this);
    stage.addEventListener(EngineTouchEvent.TOUCH_END, this.letGo, this);
    stage.addEventListener(EngineTouchEvent.TOUCH_CANCEL, this.letGo, this);
    if (!held) this.moveThumb(event);
  }

  private moveThumb(event: EngineTouchEvent): void {
    const { drag, track, thumb, minimum, maximum } = this;
    if (!drag || !track || !thumb || event.touchPointID !== drag.finger) return;
    const room = track.width - thumb.width;
    if (room <= 0) return;
    const x = this.toLocal({ x: event.stageX, y: event.stageY }).x - drag.grip - track.x;
    const value = this.nearestValid(minimum + (x / room) * (maximum - minimum));
    if (value === this.pendingValue) return;
    this.pendingValue = value;
    this.dispatchEventWith(EngineEvent.CHANGE);
  }

  private letGo(event: EngineTouchEvent): void {
    if (event.touchPointID === this.drag?.finger) this.endDrag();
  }

  private endDrag(): void {
    const { stage } = this.drag ?? {};
    if (!stage) return;
    this.drag = null;
    stage.removeEventListener(EngineTouchEvent.TOUCH_MOVE, this.moveThumb, this);
    stage.removeEventListener(EngineTouchEvent.TOUCH_END, this.letGo, this);
    stage.removeEventListener(EngineTouchEvent.TOUCH_CANCEL, this.letGo, this);
    this.value = this.pendingValue;
    this.dispatchEventWith(EngineEvent.CHANGE_END);
  }
}
