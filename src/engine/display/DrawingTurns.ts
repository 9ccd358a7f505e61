/**
 * When this many objects come onto the stage at once, for example with a new window, a phone needs about a whole frame
 * to create them, and another one to draw them for the first time.
 */
export const MANY = 80;
/**
 * The smallest number of frames that are drawn between two skipped ones. Otherwise half of all frames could be skipped
 * while many objects keep coming.
 */
const DRAWN_BETWEEN = 2;

/** Decides which frames are drawn. If many objects were created in a frame, they are drawn only in the next one. */
export class DrawingTurns {
  private drawn = DRAWN_BETWEEN;

  /**
   * Whether this frame is drawn. Call this once a frame, with the number of objects that have come onto the stage since
   * the last frame.
   */
  isDue(newcomers: number): boolean {
    const waits = newcomers >= MANY && this.drawn >= DRAWN_BETWEEN;
    this.drawn = waits ? 0 : this.drawn + 1;
    return !waits;
  }
}
