import type { DisplayObject } from '#engine/display/DisplayObject';
import { Clock } from '#engine/time/Clock';

const PLAIN = 0xffffff;

interface Entry {
  readonly sign: string;
  readonly tint: number;
  /**
   * When the colour ends, by the engine's clock and not the fight's, so that a flash is visible at any speed. 0 if it
   * stays until it is removed.
   */
  readonly time: number;
}

/**
 * The colours of a unit, of which the latest is shown. They are tints, since a filter would need a drawing pass for
 * each squad.
 */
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
