import type { Stage } from '../display/Stage';
import { lacksPictures } from './lacksPictures';
import { Uploads } from './Uploads';

/**
 * The longest time in milliseconds that the screen waits for missing pictures. After that, it is drawn without them.
 */
const PATIENCE = 2000;

/**
 * Prevents frames with missing pictures. When a scene is shown again, some of its pictures may have been removed from
 * the graphics card, and a phone can also empty the card completely. Then the screen keeps showing the last frame until
 * all pictures are there.
 */
export class WholeFrames {
  /** When the screen began to wait. 0 if it doesn't wait. */
  private since = 0;

  /** Call this when many objects have come onto the stage, or when the graphics card was emptied. */
  expect(): void {
    this.since ||= performance.now();
  }

  /** Whether the stage can be drawn now. */
  isDue(stage: Stage): boolean {
    if (!this.since) return true;
    const { covers } = Uploads.getInstance();
    covers.delete(this);
    const now = performance.now();
    // While a loading screen hides the game, nobody sees that pictures are missing. So all frames are drawn, and the
    // wait begins only when the loading screen has gone.
    if (covers.size) this.since = now;
    else if (lacksPictures(stage)) {
      // As long as something covers the game, the missing pictures get more of each frame's time.
      covers.add(this);
      return now - this.since > PATIENCE;
    } else this.since = 0;
    return true;
  }
}
