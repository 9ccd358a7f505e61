import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Camera2D } from './Camera2D';

/**
 * An object that the camera moves. While it isn't on the stage it isn't updated. It gets its place when it is shown
 * again.
 */
export class CameraObject {
  /** The object's place in the scene. */
  readonly x: number;
  readonly y: number;

  constructor(
    readonly camera: Camera2D,
    readonly displayObject: DisplayObject,
  ) {
    this.x = displayObject.x;
    this.y = displayObject.y;
    // As a render group, the object is moved as a whole, and its children needn't be updated.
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

  /** Stops moving the object. It stays in its last place. */
  release(): void {
    this.displayObject.removeEventListener(EngineEvent.ADDED_TO_STAGE, this.draw, this);
  }

  /** Stops moving the object, and moves it back to its original place. */
  dispose(): void {
    this.release();
    this.displayObject.position.set(this.x, this.y);
  }
}
