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
  /**
   * Returns false if a request for the tiles around the view's centre would bring visible tiles that the client doesn't
   * know yet.
   */
  isKnown(): boolean;
}

/** Asks for the tiles around the view, but not for each step of a drag. */
export class TileRequests {
  private askedAt: MapPoint | null = null;
  private sentTime = Number.NEGATIVE_INFINITY;
  private timer = 0;

  constructor(private readonly view: View) {}

  /**
   * Asks the server once the view has moved by a step, or earlier if it shows unknown tiles. On a long screen, that
   * happens when the map is zoomed out.
   */
  follow(scrollH: number, scrollV: number): void {
    const { askedAt } = this;
    const isNear = askedAt && Math.abs(scrollH - askedAt.x) < STEP_X && Math.abs(scrollV - askedAt.y) < STEP_Y;
    if (isNear && (this.timer || this.view.isKnown())) return;
    const clock = Clock.getInstance();
    this.askedAt = { x: scrollH, y: scrollV };
    clock.clearTimeout(this.timer);
    this.timer = clock.setTimeout(this.send, this, Math.max(DELAY, PAUSE - (clock.ran - this.sentTime)));
  }

  /** Makes the next move ask the server, however small it is. */
  reset(): void {
    Clock.getInstance().clearTimeout(this.timer);
    this.timer = 0;
    this.askedAt = null;
  }

  /**
   * Asks for the view's present place and not for the one at which the request was planned, since the view may stay
   * here.
   */
  private send(): void {
    this.timer = 0;
    this.sentTime = Clock.getInstance().ran;
    GameDispatcher.send(EventName.MAP_CENTER_CHANGE, this.view.centre);
  }
}
