/*
 * Moves and fades units by tweening a single number on a driver and passing each step on to the
 * unit. The walker turns the number into a point between two places and calls back on arrival; the
 * fader hands it on as alpha. Both stop their own running tween before they start another, and
 * both jump straight to the end if the time is 0 or less.
 */
import { ModelAction } from '#core/model/ModelAction';
import { ModelConst } from '#core/model/ModelConst';
import type { ModelDir } from '#core/model/ModelDir';
import { stopTweens, tween } from '#engine/time/tween';

interface Walker {
  setPos(x: number, y: number): void;
  setModelDir(dir: ModelDir): void;
  playAction(action: ModelAction): void;
}

/** Walks a unit from one point to another, or back. */
export class ZhengbaCityBattleFormationMoveTo {
  forward = false;
  duration = 0;
  /** The unit's place on the way: 0 at the start point and 1 at the target, whichever way it walks. */
  along = 0;
  private from = { x: 0, y: 0 };
  private to = { x: 0, y: 0 };

  constructor(
    private readonly unit: Walker,
    private readonly callBack: () => void,
  ) {}

  setParam(toX: number, toY: number, fromX: number, fromY: number, time: number): this {
    this.to = { x: toX, y: toY };
    this.from = { x: fromX, y: fromY };
    this.duration = time;
    return this;
  }

  play(forward = true): void {
    const [start, end] = forward ? [this.from, this.to] : [this.to, this.from];
    // Two equal points give no direction, so the unit keeps the one it has.
    if (start.x !== end.x || start.y !== end.y) {
      this.forward = forward;
      this.unit.setModelDir(ModelConst.getWorldModelDir(start.x, start.y, end.x, end.y));
    }
    this.unit.playAction(ModelAction.MOVE);
    // Forward runs from 0 to 1 and back from 1 to 0, while from and to stay as they were set.
    this.doMoveAction(Number(forward), Number(!forward), this.duration);
  }

  stopAnim(): void {
    stopTweens(this);
  }

  private doMoveAction(target: number, start: number, time: number): void {
    this.stopAnim();
    this.along = time > 0 ? start : target;
    // Places the unit at once, so that it doesn't stay at its old position until the first step of
    // the tween.
    this.place();
    // Without time, the callback runs before play returns.
    if (time <= 0) this.callBack();
    else
      tween<ZhengbaCityBattleFormationMoveTo>(this, { onStep: this.place, owner: this })
        .to({ along: target }, time)
        .call(this.callBack);
  }

  /**
   * Goes in a straight line: from x 100 to x 300, along 0.25 gives 150.
   */
  private place(): void {
    const { from, to, along } = this;
    this.unit.setPos(from.x + (to.x - from.x) * along, from.y + (to.y - from.y) * along);
  }
}

/** Fades a unit that is made of several display objects. */
export class ZhengbaCityBattleFormationAlpha {
  private value = 1;

  constructor(private readonly unit: { setAlpha(alpha: number): void }) {}

  get alpha(): number {
    return this.value;
  }

  /**
   * The tween writes through this setter, which is how each step reaches the unit.
   */
  set alpha(value: number) {
    this.value = value;
    this.unit.setAlpha(value);
  }

  /**
   * During the delay the unit already has the alpha `from`. Without time, the delay is ignored
   * too.
   */
  play(to: number, from: number, time: number, delay = 0): void {
    this.stopAnim();
    this.alpha = time > 0 ? from : to;
    if (time > 0) tween<ZhengbaCityBattleFormationAlpha>(this).wait(delay).to({ alpha: to }, time);
  }

  stopAnim(): void {
    stopTweens(this);
  }
}
