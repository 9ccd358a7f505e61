import { Clock } from '#engine/time/Clock';
import { ease } from '#engine/time/ease';

/** One number of the camera on its way to another. It has no frames of its own, so that several make one step. */
export class CameraMoveToTween {
  isRun = false;
  /** The fov in whose view coordinates both ends are meant. */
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

  /** `now` is the time that the engine's clock has run. Asking at the end stops the tween. */
  getValue(now: number): number {
    const passed = now - this.startTime;
    if (passed < 0) return this.from;
    if (passed < this.duration) return this.from + (this.to - this.from) * ease.quart.out(passed / this.duration);
    this.isRun = false;
    return this.to;
  }
}
