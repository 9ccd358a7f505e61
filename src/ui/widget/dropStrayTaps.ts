import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Engine } from '#engine/Engine';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';

/** What follows so soon and so near is the second half of a double tap. */
export const DOUBLE_TAP = { time: 250, distance: 30 };

/** Tells whether a tap would be the second half of a double tap, whose first has changed what lies there. */
export class LastTap {
  private x = 0;
  private y = 0;
  private time = Number.NEGATIVE_INFINITY;
  private target: DisplayObject | null = null;

  constructor(private readonly engine: Pick<Engine, 'touch' | 'clock'>) {}

  keep(x: number, y: number): void {
    Object.assign(this, { x, y, time: this.engine.clock.now, target: this.engine.touch.findTarget(x, y) });
  }

  isOvertaken(x: number, y: number): boolean {
    const { touch, clock } = this.engine;
    return (
      clock.now - this.time < DOUBLE_TAP.time &&
      Math.hypot(x - this.x, y - this.y) < DOUBLE_TAP.distance &&
      touch.findTarget(this.x, this.y) !== this.target
    );
  }
}

/**
 * Whoever taps twice means what he saw at first. Where that has closed a window or moved a row away, the second half
 * would press whatever came to light below.
 */
export function dropStrayTaps(engine: Engine): void {
  const last = new LastTap(engine);
  const begin = { x: 0, y: 0 };
  const onBegin = ({ stageX, stageY }: EngineTouchEvent) => {
    begin.x = stageX;
    begin.y = stageY;
  };
  const onTap = (event: EngineTouchEvent) => {
    // The end of a drag, after which nobody taps a second time; to look for what lies there takes long.
    if (Math.hypot(event.stageX - begin.x, event.stageY - begin.y) > DOUBLE_TAP.distance) return;
    if (last.isOvertaken(event.stageX, event.stageY)) event.stopImmediatePropagation();
    else last.keep(event.stageX, event.stageY);
  };
  engine.stage.addEventListener(EngineTouchEvent.TOUCH_BEGIN, onBegin, null, true);
  engine.stage.addEventListener(EngineTouchEvent.TOUCH_TAP, onTap, null, true);
}
