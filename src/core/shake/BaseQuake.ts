import type { DisplayObject } from '#engine/display/DisplayObject';
import { FRAME_TIME } from '#engine/Engine';
import { FrameTimer } from '../time/FrameTimer';

const SECOND = 1000 / FRAME_TIME;

/** Moves an object about its resting place for a while and puts it back. */
export abstract class BaseQuake {
  /** Runs once, when the shake has come to its end by itself. */
  over: (() => void) | null = null;
  protected target: DisplayObject;
  protected gOX = 0;
  protected gOY = 0;
  private gSeconds = 1;
  /** Frames from step to step. */
  private gSpeed = 1;
  private gIsInit = false;
  private gIsShaking = false;
  private update: (() => void) | null = null;
  private updateOwner: unknown = null;

  /** Nothing happens before the shake has its data, or while it runs. */
  startQuake(): void {
    if (!this.gIsInit || this.gIsShaking) return;
    this.gIsShaking = true;
    // With none at all the timer would never stop.
    const steps = Math.max(1, Math.floor((SECOND * this.gSeconds) / this.gSpeed + 0.001));
    FrameTimer.getInstance().add(this.gSpeed, steps, this, this.quake, this.finish);
  }

  /** One step. */
  quake(): void {
    this.move();
    this.update?.call(this.updateOwner);
  }

  stopQuake(): void {
    if (!this.gIsShaking) return;
    this.gIsShaking = false;
    this.target.position.set(this.gOX, this.gOY);
    FrameTimer.getInstance().remove(this, this.quake);
  }

  protected abstract move(): void;

  /** Where the object is now is where it will be put back. */
  protected init(
    target: DisplayObject,
    seconds: number,
    speed: number,
    update: (() => void) | null,
    updateOwner: unknown,
  ): void {
    this.target = target;
    this.gOX = target.x;
    this.gOY = target.y;
    this.gSeconds = seconds;
    this.gSpeed = speed;
    this.update = update;
    this.updateOwner = updateOwner;
    this.gIsInit = true;
  }

  private finish(): void {
    this.stopQuake();
    this.over?.();
  }
}
