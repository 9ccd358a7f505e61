import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { Timer } from '#core/time/Timer';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Label } from './Label';

/** Shows how long something lasts, second by second while it is on the stage. */
export class CountdownLabel extends Label {
  private end = 0;
  private write: (seconds: number) => string = TimeUtil.getTimeStrBySeconds;
  private over: (() => void) | null = null;

  constructor() {
    super();
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, this.run, this);
    this.addEventListener(EngineEvent.REMOVED_FROM_STAGE, this.rest, this);
  }

  /** Counts down to a moment in the server's seconds; the text may be marked up. Calls back once when time is up. */
  countTo(end: number, write: (seconds: number) => string = TimeUtil.getTimeStrBySeconds, over?: () => void): void {
    this.end = end;
    this.write = write;
    this.over = over ?? null;
    if (this.stage) this.run();
    else this.tick();
  }

  /** Stops where it is. */
  stop(): void {
    this.end = 0;
    this.over = null;
    this.rest();
  }

  override dispose(): void {
    this.stop();
  }

  private run(): void {
    if (!this.end) return;
    // Half seconds, or the numbers would come at uneven intervals.
    Timer.add(1, 0, this, this.tick);
    this.tick();
  }

  private rest(): void {
    Timer.remove(this, this.tick);
  }

  private tick(): void {
    const left = Math.max(0, Math.ceil(this.end - GameManager.getInstance().clientTime));
    this.htmlText = this.write(left);
    if (left > 0) return;
    const { over } = this;
    this.stop();
    over?.();
  }
}
