import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Clock } from '#engine/time/Clock';
import type { MapPoint } from '../tile/MapConst';

/** Pixels that the view moves before the server is asked again. */
const STEP_X = 360;
const STEP_Y = 300;
/** Milliseconds from a move to its request, and between two requests. */
const DELAY = 100;
const PAUSE = 500;

interface View {
  readonly centre: MapPoint;
  /** Nothing more would be known of what it shows if its centre were asked for. */
  isKnown(): boolean;
}

/** Asks for the tiles around the view, but not for each step of a drag. */
export class TileRequests {
  private askedAt: MapPoint | null = null;
  private sentTime = Number.NEGATIVE_INFINITY;
  private timer = 0;

  constructor(private readonly view: View) {}

  /** Far out on a long screen the corners lie beyond what is known before the view has moved a step. */
  follow(scrollH: number, scrollV: number): void {
    const { askedAt } = this;
    const isNear = askedAt && Math.abs(scrollH - askedAt.x) < STEP_X && Math.abs(scrollV - askedAt.y) < STEP_Y;
    if (isNear && (this.timer || this.view.isKnown())) return;
    const clock = Clock.getInstance();
    this.askedAt = { x: scrollH, y: scrollV };
    clock.clearTimeout(this.timer);
    this.timer = clock.setTimeout(this.send, this, Math.max(DELAY, PAUSE - (clock.ran - this.sentTime)));
  }

  /** The next move asks, however small it is. */
  reset(): void {
    Clock.getInstance().clearTimeout(this.timer);
    this.timer = 0;
    this.askedAt = null;
  }

  /** For where the view is by now, since it may rest there. */
  private send(): void {
    this.timer = 0;
    this.sentTime = Clock.getInstance().ran;
    GameDispatcher.send(EventName.MAP_CENTER_CHANGE, this.view.centre);
  }
}
