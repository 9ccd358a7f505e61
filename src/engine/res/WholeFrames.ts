import type { Stage } from '../display/Stage';
import { lacksPictures } from './lacksPictures';
import { Uploads } from './Uploads';

/** Milliseconds for which the screen may stand still; then a picture that has gaps is better than none. */
const PATIENCE = 2000;

/**
 * A scene that comes back has lost pictures to the one that was shown meanwhile, and after a phone has emptied its
 * graphics card all are gone. The screen keeps its last picture then until the next one has no holes.
 */
export class WholeFrames {
  /** When the screen began to wait; 0 while it doesn't. */
  private since = 0;

  /** Much has come onto the stage, or gone from the card. */
  expect(): void {
    this.since ||= performance.now();
  }

  /** Whether the stage can be drawn now. */
  isDue(stage: Stage): boolean {
    if (!this.since) return true;
    const { covers } = Uploads.getInstance();
    covers.delete(this);
    const now = performance.now();
    // What hides the game mustn't itself stand still.
    if (covers.size) this.since = now;
    else if (lacksPictures(stage)) {
      // The missing pictures matter more than smooth frames.
      covers.add(this);
      return now - this.since > PATIENCE;
    } else this.since = 0;
    return true;
  }
}
