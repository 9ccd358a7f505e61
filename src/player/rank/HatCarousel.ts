import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { MilitaryRankManager } from './MilitaryRankManager';

const REST_X = 170;
/** The distance at which a hat that slides away has become invisible. */
const WAY = 370;
/** A drag of this length turns to the next hat. */
const TURN = 120;
/** Shorter movements count as a tap and not as a drag. */
const SLACK = 10;
/** How far the first and the last hat can be dragged towards the side where no other follows. */
const GIVE = 100;
const BUTTON_TIME = 300;
const SWIPE_TIME = 200;

/** Shows the hat of a rank. The player can drag it aside to see that of the next or the previous rank. */
export class HatCarousel {
  rank = 1;
  private readonly hat: Image;
  private readonly incoming: Image;
  private isMoving = false;
  /** The x position at which the drag began; null if there is none. */
  private startX: number | null = null;
  /** Which neighbour the drag shows: −1 for the previous rank, 1 for the next one, 0 before the finger has moved. */
  private step = 0;

  constructor(
    area: Group,
    private readonly onTurned: () => void,
  ) {
    this.hat = area.addChild(new Image());
    this.incoming = area.addChild(new Image());
  }

  /** Stops all animations and shows this rank's hat in the middle. */
  rest(rank = this.rank): void {
    const { hat, incoming } = this;
    stopTweens(hat);
    stopTweens(incoming);
    this.rank = rank;
    this.isMoving = false;
    this.startX = null;
    this.step = 0;
    hat.source = UrlManager.getMilitaryRankHatUrl(rank);
    hat.x = REST_X;
    hat.alpha = 1;
    incoming.alpha = 0;
  }

  has(step: number): boolean {
    const rank = this.rank + step;
    return rank >= 1 && rank <= MilitaryRankManager.getInstance().maxMilitaryRankLvl;
  }

  turn(step: number): void {
    if (this.isMoving || !this.has(step)) return;
    this.bringIn(step, 0);
    this.slide(step, BUTTON_TIME);
  }

  press(x: number): void {
    if (!this.isMoving) this.startX = x;
  }

  drag(x: number): void {
    if (this.startX === null) return;
    const dx = x - this.startX;
    const far = Math.abs(dx);
    if (!this.step && far < SLACK) return;
    const step = dx < 0 ? 1 : -1;
    this.step = step;
    this.hat.x = REST_X + (far > TURN && !this.has(step) ? -step * GIVE : dx);
    this.hat.alpha = 1 - Math.min(far, TURN) / WAY;
    this.incoming.alpha = 0;
    if (!this.has(step)) return;
    this.bringIn(step, dx);
    if (far > TURN) this.slide(step, SWIPE_TIME);
  }

  release(): void {
    if (this.startX === null) return;
    this.startX = null;
    if (!this.step) return;
    this.isMoving = true;
    tween(this.incoming).to({ x: REST_X + this.step * WAY, alpha: 0 }, SWIPE_TIME);
    tween(this.hat)
      .to({ x: REST_X, alpha: 1 }, SWIPE_TIME)
      .call(() => this.rest());
  }

  private bringIn(step: number, dx: number): void {
    const { incoming } = this;
    incoming.source = UrlManager.getMilitaryRankHatUrl(this.rank + step);
    incoming.x = REST_X + step * WAY + dx;
    incoming.alpha = Math.min(1, Math.abs(dx) / GIVE);
  }

  private slide(step: number, time: number): void {
    this.isMoving = true;
    this.startX = null;
    tween(this.hat).to({ x: REST_X - step * WAY, alpha: 0 }, time);
    tween(this.incoming)
      .to({ x: REST_X, alpha: 1 }, time)
      .call(() => {
        this.rest(this.rank + step);
        this.onTurned();
      });
  }
}
