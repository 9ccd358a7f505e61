/** Making so many objects, as a window does, takes a phone about as long as drawing them for the first time. */
export const MANY = 80;
/** What brings as many in frame after frame must not halve the frames that the player sees. */
const DRAWN_BETWEEN = 2;

/** Says which frames are drawn: one that was busy with making a window leaves that to the next. */
export class DrawingTurns {
  private drawn = DRAWN_BETWEEN;

  /** To be asked once a frame, with the number of objects that have come onto the stage since the last one. */
  isDue(newcomers: number): boolean {
    const waits = newcomers >= MANY && this.drawn >= DRAWN_BETWEEN;
    this.drawn = waits ? 0 : this.drawn + 1;
    return !waits;
  }
}
