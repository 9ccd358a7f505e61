/*
 * Animates one experience icon that fades in, rises, drops a little and fades out, then reports
 * where it ended so that it can fly on. The owner takes an item from the shared pool, adds it to a
 * parent, calls playMovie for each run and ends with reset, which detaches the item and returns
 * it.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Image } from '#core/picture/Image';
import { GameUtil } from '#core/util/GameUtil';
import { single } from '#engine/base/single';
import { Container } from '#engine/display/Container';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { iconUrlOf } from '#items/prop/propOf';
import { AgingPool } from '#ui/item/AgingPool';
import { MapManager } from '../campaign/data/MapManager';
import { EXPERIENCE, fullTime } from './incomeRules';

const SIZE = 86;
const LEAST_RISE = 65;
const FALL = 20;

class Idle {
  /**
   * The item is made inside a function, so the class declared below is needed only when the pool
   * first makes one.
   */
  readonly pool = new AgingPool(() => new CityExpMovieItem());
}

/** A picture of experience that rises from a conquered city. It alternates between the two kinds of experience. */
export class CityExpMovieItem extends Container {
  private readonly icon = this.addChild(new Image());
  private phase = Math.round(Math.random());

  constructor() {
    super();
    this.width = SIZE;
    this.height = SIZE;
    this.touchChildren = false;
    this.icon.scale.set(0.8);
    this.icon.alpha = 0;
  }

  static getCityExpMovieItem(): CityExpMovieItem {
    return single(Idle).pool.take();
  }

  playMovie(): void {
    // Returning before the phase changes keeps the alternation intact over a pause.
    if (GameUtil.gameIsPauseStatus) return;
    const { icon } = this;
    this.phase = 1 - this.phase;
    const url = iconUrlOf(EXPERIENCE[this.phase]);
    // The start lies between -43 and 43, around the item's origin.
    const start = Math.floor((0.5 - Math.random()) * SIZE);
    // The start cancels out, so the top always lies 65 to 129 above the origin. With a random
    // value of 0.5, a start of 20 gives 20 - 117 = -97, and a start of -43 gives -43 - 54 = -97.
    const top = start - Math.floor(LEAST_RISE * (1 + Math.random()) + start);
    stopTweens(icon);
    icon.loadByURL(url);
    icon.alpha = 0;
    icon.y = start;
    // This fade and the movement below run side by side and both last 1000 ms, so the icon is
    // invisible again when flyOn is called.
    tween(icon).to({ alpha: 1 }, 200).wait(600).to({ alpha: 0 }, 200);
    tween(icon)
      .to({ y: top }, 800, ease.quad.out)
      .to({ y: top + FALL }, 200, ease.quad.in)
      .call(() => this.flyOn(url));
  }

  reset(): void {
    // The tweens must end before the item goes back, or they would go on moving a pooled icon and
    // still call flyOn.
    stopTweens(this.icon);
    this.icon.alpha = 0;
    this.removeFromParent();
    single(Idle).pool.giveBack(this);
  }

  private flyOn(url: string): void {
    // The end time less the full time is the server second at which gathering began. While the end
    // time is still 0 the difference isn't positive, and nothing is sent.
    if (MapManager.getInstance().getLoopAwardEndTime() - fullTime() > 0)
      GameDispatcher.send(EventName.EVENT_FLY_EXP_ICON, { url, point: this.icon.toGlobal({ x: 0, y: 0 }) });
  }
}
