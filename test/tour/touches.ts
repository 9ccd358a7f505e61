import type { Point } from '#engine/display/DisplayObject';
import { Engine, FRAME_TIME } from '#engine/Engine';

const DRAG_FRAMES = 6;

/** Lets the client run for this many milliseconds of game time, and waits for everything that it loads. */
export type Run = (milliseconds: number) => Promise<void>;

export async function tap({ x, y }: Point, run: Run): Promise<void> {
  const { touch } = Engine.getInstance();
  touch.touchBegin(x, y, 1);
  await run(FRAME_TIME);
  touch.touchEnd(x, y, 1);
}

export async function drag(from: Point, to: Point, run: Run, hold = 0): Promise<void> {
  const { touch } = Engine.getInstance();
  touch.touchBegin(from.x, from.y, 1);
  for (let frame = 1; frame <= DRAG_FRAMES; frame++) {
    await run(FRAME_TIME);
    const part = frame / DRAG_FRAMES;
    touch.touchMove(from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part, 1);
  }
  if (hold) await run(hold);
  touch.touchEnd(to.x, to.y, 1);
}
