/*
 * Moves an effect along a list of points, with one arc for each pair of neighbours. A caller takes
 * a flight with `pop`, fills in `path`, the callbacks and the effect, and then calls `play`. From
 * there `flyOn` and `land` alternate: a tween drives `factor` from 0 to 1, its setter places and
 * turns the effect, and the landing starts the next leg until the points run out. `push` wipes a
 * flight before it goes back to the shared pool.
 */
import { GameUtil } from '#core/util/GameUtil';
import { single } from '#engine/base/single';
import type { Point } from '#engine/display/DisplayObject';
import { stopTweens, tween } from '#engine/time/tween';
import type { Effect } from '#ui/effect/Effect';
import { ZhengbaConst } from '../data/ZhengbaConst';
import { mapLayers } from '../map/mapLayers';

/** The height of an arc, as a share of its width. */
const BULGE = 0.7;

class Spare {
  readonly flights: ZhengbaPlayerCurveEffect[] = [];
}

/** An effect that flies from point to point in arcs. */
export class ZhengbaPlayerCurveEffect {
  path: readonly Point[] = [];
  /** Runs at each point that the effect reaches. */
  onLand: ((point: Point) => void) | null = null;
  onComplete: (() => void) | null = null;
  private effect: Effect | null = null;
  private index = 0;
  private progress = 0;

  static pop(): ZhengbaPlayerCurveEffect {
    return single(Spare).flights.pop() ?? new ZhengbaPlayerCurveEffect();
  }

  static push(flight: ZhengbaPlayerCurveEffect): void {
    flight.reset();
    single(Spare).flights.push(flight);
  }

  get factor(): number {
    return this.progress;
  }

  set factor(t: number) {
    const { effect } = this;
    const from = this.path[this.index - 1];
    const to = this.path[this.index];
    this.progress = t;
    if (!effect || !to) return;
    // The height of the curve's control point, of which the arc reaches only half: from (0, 0) to
    // (100, 0) it is -70, and at t = 0.5 the effect is at y = -35.
    const top = Math.min(from.y, to.y) - BULGE * Math.abs(to.x - from.x);
    effect.x = from.x + (to.x - from.x) * t;
    effect.y = (1 - t) ** 2 * from.y + 2 * t * (1 - t) * top + t ** 2 * to.y;
    effect.angle = (Math.atan2(2 * ((1 - t) * (top - from.y) + t * (to.y - top)), to.x - from.x) * 180) / Math.PI;
  }

  setEffect(effect: Effect): void {
    this.effect = effect;
  }

  play(): void {
    if (this.path.length < 2) return;
    this.effect?.showEffect(this.path[0].x, this.path[0].y, mapLayers().sceneTroopEffectLayer);
    this.index = 0;
    this.flyOn();
  }

  reset(): void {
    stopTweens(this);
    if (this.effect) this.effect.angle = 0;
    this.effect?.reset();
    this.effect = this.onLand = this.onComplete = null;
    // The fresh array is what tells `land` that the flight was given back; emptying the old one in
    // place would leave its comparison true.
    this.path = [];
  }

  private flyOn(): void {
    const from = this.path[this.index++];
    const to = this.path[this.index];
    if (!to) {
      this.onComplete?.();
      return;
    }
    this.factor = 0;
    tween<ZhengbaPlayerCurveEffect>(this)
      .to({ factor: 1 }, Math.hypot(to.x - from.x, to.y - from.y) / ZhengbaConst.getMoveSpeed(GameUtil.stageWidth))
      .call(this.land, this, to);
  }

  private land(point: Point): void {
    const { path } = this;
    this.onLand?.(point);
    // The callback may have given this object back to its pool, and then it must not go on.
    if (this.path === path) this.flyOn();
  }
}
