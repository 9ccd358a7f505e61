import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { ColorMatrix } from '#engine/display/Filter';
import type { Callback } from '#engine/time/guarded';
import { stopTweens, tween } from '#engine/time/tween';

const BRIGHTEST = 1.8;

/** The flash of one object. */
class Flash {
  private readonly matrix = [1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0];
  readonly filter: ColorMatrix = { matrix: this.matrix };

  get brightness(): number {
    return this.matrix[0];
  }

  set brightness(value: number) {
    for (const place of [0, 6, 12]) this.matrix[place] = value;
  }
}

class Flashes {
  readonly running = new Map<number, Flash>();
}

/** Effects that draw the player's attention to an object. */
export class HintUtil {
  /** The current flashes, by the hash code of their object. */
  static get LightDic(): Map<number, Flash> {
    return single(Flashes).running;
  }

  /**
   * Lets an object flash several times. `duration` is the time of one flash in milliseconds. If the object is already
   * flashing, the new flash replaces the old one and its callback.
   */
  static light(
    target: DisplayObject,
    duration = 200,
    times = 3,
    callback?: Callback | null,
    owner?: unknown,
    args: readonly unknown[] = [],
  ): void {
    HintUtil.end(target);
    const flash = new Flash();
    HintUtil.LightDic.set(target.hashCode, flash);
    target.filters = [...(target.filters ?? []), flash.filter];
    const run = tween(flash);
    for (let i = 0; i < times; i++) run.to({ brightness: BRIGHTEST }, duration / 2).to({ brightness: 1 }, duration / 2);
    run.call(() => {
      HintUtil.end(target);
      callback?.apply(owner, args);
    });
  }

  private static end(target: DisplayObject): void {
    const flash = HintUtil.LightDic.get(target.hashCode);
    if (!flash) return;
    stopTweens(flash);
    HintUtil.LightDic.delete(target.hashCode);
    target.filters = (target.filters ?? []).filter((filter) => filter !== flash.filter);
  }
}
