import type { DisplayObject } from '#engine/display/DisplayObject';
import { FRAME_TIME } from '#engine/Engine';
import { FrameTimer } from '../time/FrameTimer';

const SECOND = 1000 / FRAME_TIME;

/** The base of all shakes. Moves an object around its place for a while, and then puts it back. */
export abstract class BaseQuake {
  /** Runs once when the shake has ended by itself. */
  over: (() => void) | null = null;
  protected target: DisplayObject;
  protected gOX = 0;
  protected gOY = 0;
  private gSeconds = 1;
  /** The number of frames between two steps. */
  private gSpeed = 1;
  private gIsInit = false;
  private gIsShaking = false;
  private update: (() => void) | null = null;
  private updateOwner: unknown = null;

  /** Starts the shake. Nothing happens if it has no data yet or is running. */
  startQuake(): void {
    if (!this.gIsInit || this.gIsShaking) return;
    this.gIsShaking = true;
    // There is at least one step, since with 0 the timer would never stop.
    const steps = Math.max(1, Math.floor((SECOND * this.gSeconds) / this.gSpeed + 0.001));
    FrameTimer.getInstance().add(this.gSpeed, steps, this, this.quake, this.finish);
  }

  /** Makes one step. */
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

  /** Prepares the shake. The object's present place is the one to which it returns. */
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
