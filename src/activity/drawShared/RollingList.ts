import { FrameTimer } from '#core/time/FrameTimer';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { CellSource } from '#engine/list/List';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { followFinger } from '#engine/touch/followFinger';
import { LumScroller } from '#ui/list/LumScroller';

interface Way {
  readonly width: number;
  readonly height: number;
  /** The distance from one cell to the next. */
  readonly pitch: number;
  /** True: the list runs to the left, and a finger can hold and drag it. False: it runs upwards. */
  readonly sideways?: boolean;
}

/** A list that scrolls by itself in an endless loop while it is on the stage. */
export class RollingList extends LumScroller {
  /** Pixels per frame. */
  speed = 1;
  /** The length of all cells together, after which the list repeats. */
  private round = 0;
  /** The list starts this far in, so that a finger can also drag it back. */
  private start = 0;
  private isHeld = false;

  constructor(
    Cell: CellSource,
    private readonly way: Way,
  ) {
    super(Cell, way.width, way.height);
    this.isDeActiveClear = false;
    this.bounces = false;
    this.scrollPolicyV = 'off';
    if (way.sideways) this.setOrientation('columns');
    else this.scrollPolicyH = 'off';
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, () => FrameTimer.add(1, 0, this, this.step));
    this.addEventListener(EngineEvent.REMOVED_FROM_STAGE, () => FrameTimer.remove(this));
    this.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.hold, this);
  }

  /** Repeats the records until the visible area stays full at every position. */
  roll(records: readonly unknown[]): void {
    const { pitch, width, height, sideways } = this.way;
    const { length } = records;
    const seen = Math.ceil((sideways ? width : height) / pitch) + 1;
    const before = sideways && length ? Math.ceil(seen / length) * length : 0;
    this.round = length * pitch;
    this.start = before * pitch;
    this.updateData(Array.from({ length: length && before + length + seen }, (_, at) => records[at % length]));
  }

  private hold({ touchPointID }: EngineTouchEvent): void {
    if (!this.way.sideways || !this.stage) return;
    this.isHeld = true;
    followFinger(this.stage, touchPointID, () => {
      this.isHeld = false;
    });
  }

  private step(): void {
    if (this.isHeld || !this.round) return;
    const { sideways } = this.way;
    const at = this.start + (((sideways ? this.scrollH : this.scrollV) + this.speed) % this.round);
    if (sideways) this.scrollH = at;
    else this.scrollV = at;
  }
}
