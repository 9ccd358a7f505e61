import { Clock } from '#engine/time/Clock';
import { ease } from '#engine/time/ease';

/**
 * Moves one value of the camera to another. It doesn't run by itself: the camera asks for the value in each frame, so
 * that several values change together.
 */
export class CameraMoveToTween {
  isRun = false;
  /** The fov for which both values are given, since view coordinates depend on it. */
  fov = 1;
  private from = 0;
  private to = 0;
  private duration = 0;
  private startTime = 0;

  setInfo(from: number, to: number, duration: number, fov = 1): void {
    this.from = from;
    this.to = to;
    this.duration = duration;
    this.fov = fov || 1;
    this.startTime = Clock.getInstance().ran;
    this.isRun = true;
  }

  /** The value at the time `now` of the engine's clock. At the end, this call also stops the tween. */
  getValue(now: number): number {
    const passed = now - this.startTime;
    if (passed < 0) return this.from;
    if (passed < this.duration) return this.from + (this.to - this.from) * ease.quart.out(passed / this.duration);
    this.isRun = false;
    return this.to;
  }
}
