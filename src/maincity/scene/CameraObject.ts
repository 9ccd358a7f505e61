import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Camera2D } from './Camera2D';

/** A display object as a camera sees it. One that isn't shown rests, and catches up when it comes back. */
export class CameraObject {
  /** Where the object lies in the scene. */
  readonly x: number;
  readonly y: number;

  constructor(
    readonly camera: Camera2D,
    readonly displayObject: DisplayObject,
  ) {
    this.x = displayObject.x;
    this.y = displayObject.y;
    // The graphics card then moves it as a whole, and nothing inside has to be placed anew.
    displayObject.isRenderGroup = true;
    displayObject.addEventListener(EngineEvent.ADDED_TO_STAGE, this.draw, this);
  }

  draw(): void {
    const { camera, displayObject } = this;
    if (!displayObject.stage) return;
    const scale = 1 / camera.getFov();
    displayObject.scale.set(scale);
    displayObject.position.set(
      this.x * scale - camera.x + camera.viewportHalfWidth,
      this.y * scale - camera.y + camera.viewportHalfHeight,
    );
  }

  /** Leaves the object where it was drawn last. */
  release(): void {
    this.displayObject.removeEventListener(EngineEvent.ADDED_TO_STAGE, this.draw, this);
  }

  /** Puts the object back where it was found. */
  dispose(): void {
    this.release();
    this.displayObject.position.set(this.x, this.y);
  }
}
