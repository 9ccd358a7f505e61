import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { DirQuakeCtrl } from './DirQuakeCtrl';
import type { QuakeData } from './QuakeConst';
import { QuakeCtrl } from './QuakeCtrl';

/** The shakes that run, by the hash code of what they shake. */
class Shakes {
  readonly jitters = new Map<number, QuakeCtrl>();
  readonly swings = new Map<number, DirQuakeCtrl>();
}

/**
 * Shakes layers, maps and panels. A new shake takes the place of the one that an object is in, with its callback;
 * the callback runs when the shake has ended.
 */
export class QuakeUtil {
  static get gQuakeDic(): Map<number, QuakeCtrl> {
    return single(Shakes).jitters;
  }

  static get gDirQuakeDic(): Map<number, DirQuakeCtrl> {
    return single(Shakes).swings;
  }

  static quake(
    target: DisplayObject,
    data?: QuakeData | null,
    callback?: (() => void) | null,
    callbackOwner?: unknown,
  ): void {
    stop(target);
    const shake = new QuakeCtrl();
    shake.setData(target, data?.intensity, data?.time, data?.speed, data?.tx, data?.ty);
    start(shake, QuakeUtil.gQuakeDic, target, callback, callbackOwner);
  }

  /** Shakes along an angle in radians. */
  static dirquake(
    target: DisplayObject,
    angle: number,
    data?: QuakeData | null,
    callback?: (() => void) | null,
    callbackOwner?: unknown,
  ): void {
    stop(target);
    const shake = new DirQuakeCtrl();
    shake.setData(target, angle, data?.intensity, data?.time, data?.speed);
    start(shake, QuakeUtil.gDirQuakeDic, target, callback, callbackOwner);
  }
}

/** Puts the object back, so that no shake takes a shaken place for the resting one. */
function stop({ hashCode }: DisplayObject): void {
  for (const shakes of [QuakeUtil.gQuakeDic, QuakeUtil.gDirQuakeDic]) {
    shakes.get(hashCode)?.stopQuake();
    shakes.delete(hashCode);
  }
}

function start<T extends QuakeCtrl | DirQuakeCtrl>(
  shake: T,
  shakes: Map<number, T>,
  { hashCode }: DisplayObject,
  callback: (() => void) | null | undefined,
  owner: unknown,
): void {
  shakes.set(hashCode, shake);
  shake.over = () => {
    shakes.delete(hashCode);
    callback?.call(owner);
  };
  shake.startQuake();
}
