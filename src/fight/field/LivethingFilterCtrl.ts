import type { DisplayObject } from '#engine/display/DisplayObject';
import { Clock } from '#engine/time/Clock';

const PLAIN = 0xffffff;

interface Entry {
  readonly sign: string;
  readonly tint: number;
  /** By the engine's clock, so that a flash can be seen at any speed; 0: until it is removed. */
  readonly time: number;
}

/** A unit's colours, of which the latest shows. They are tints, since a filter would cost a pass for every squad. */
export class LivethingFilterCtrl {
  private entries: Entry[] = [];

  constructor(private readonly views: readonly DisplayObject[]) {}

  addColorTransform(sign: string, tint: number, duration = 0): void {
    const time = duration && Clock.getInstance().now + duration;
    this.keep([...this.entries.filter((entry) => entry.sign !== sign), { sign, tint, time }]);
  }

  removeColorTransform(sign: string): void {
    this.keep(this.entries.filter((entry) => entry.sign !== sign));
  }

  update(): void {
    if (this.entries.some(isOver)) this.keep(this.entries.filter((entry) => !isOver(entry)));
  }

  reset(): void {
    this.keep([]);
  }

  private keep(entries: Entry[]): void {
    this.entries = entries;
    for (const view of this.views) view.tint = entries[entries.length - 1]?.tint ?? PLAIN;
  }
}

function isOver({ time }: Entry): boolean {
  return time !== 0 && time <= Clock.getInstance().now;
}
