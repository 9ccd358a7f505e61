import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';

const GROWTH = 0.1;

type Look = Pick<DisplayObject, 'x' | 'y' | 'scaleX' | 'scaleY'>;

/** The looks of the pressed objects before they were pressed. */
const pressed = new WeakMap<DisplayObject, Look>();

const RELEASES = [
  EngineTouchEvent.TOUCH_END,
  EngineTouchEvent.TOUCH_CANCEL,
  EngineTouchEvent.TOUCH_RELEASE_OUTSIDE,
  // An object that is removed while it is pressed gets no end of the touch. It may be reused from a pool, so it has to
  // be reset.
  EngineEvent.REMOVED_FROM_STAGE,
];

/** Makes pictures react to touches like buttons. */
export class TouchUtil {
  static readonly PRESS_SOUND = 2004;
  /** Plays a sound effect by its id. The module with the sounds sets this function. */
  static playSound: (id: number) => void = () => {};

  /** Makes the object grow a little while it is pressed, and play a sound. */
  static scaleStyle(object: DisplayObject): void {
    object.addEventListener(EngineTouchEvent.TOUCH_BEGIN, TouchUtil.press, TouchUtil);
    for (const type of RELEASES) object.addEventListener(type, TouchUtil.release, TouchUtil);
  }

  private static press({ currentTarget }: EngineEvent): void {
    const object = currentTarget as DisplayObject;
    if (pressed.has(object)) return;
    const { x, y, scaleX, scaleY, width, height } = object;
    pressed.set(object, { x, y, scaleX, scaleY });
    const [growthX, growthY] = [scaleX < 0 ? -GROWTH : GROWTH, scaleY < 0 ? -GROWTH : GROWTH];
    object.scaleX = scaleX + growthX;
    object.scaleY = scaleY + growthY;
    object.x = x - Math.floor(width * growthX * 0.5);
    object.y = y - Math.floor(height * growthY * 0.5);
    TouchUtil.playSound(TouchUtil.PRESS_SOUND);
  }

  private static release({ currentTarget }: EngineEvent): void {
    const object = currentTarget as DisplayObject;
    const look = pressed.get(object);
    if (!look) return;
    pressed.delete(object);
    Object.assign(object, look);
  }
}
