import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { DirQuakeCtrl } from './DirQuakeCtrl';
import type { QuakeData } from './QuakeConst';
import { QuakeCtrl } from './QuakeCtrl';

/** The running shakes, by the hash code of their object. */
class Shakes {
  readonly jitters = new Map<number, QuakeCtrl>();
  readonly swings = new Map<number, DirQuakeCtrl>();
}

/**
 * Shakes layers, maps and windows. A new shake replaces the running one of the same object, together with its callback.
 * The callback runs when the shake has ended.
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

  /** Shakes an object along an angle in radians. */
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

/**
 * Stops an object's shakes and puts it back. Otherwise the next shake would take a moved place for the original one.
 */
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
