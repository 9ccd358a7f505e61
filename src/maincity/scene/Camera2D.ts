import type { DisplayObject } from '#engine/display/DisplayObject';
import { CameraObject } from './CameraObject';

/**
 * The camera for a scene that is larger than the screen. A larger `fov` shows more of it. The position is in view
 * coordinates, which are the scene's coordinates divided by the fov. So the middle of the screen shows the scene's
 * point position × fov.
 */
export class Camera2D {
  private gX = 0;
  private gY = 0;
  private gFov = 1;
  private gMinFov = 1;
  private gMaxFov = 1;
  private gCameraObjects: CameraObject[] = [];

  constructor(
    public viewportWidth: number,
    public viewportHeight: number,
  ) {}

  get viewportHalfWidth(): number {
    return this.viewportWidth / 2;
  }

  get viewportHalfHeight(): number {
    return this.viewportHeight / 2;
  }

  get x(): number {
    return this.gX;
  }

  get y(): number {
    return this.gY;
  }

  /** Whether any object that the camera moves is on the stage. */
  get isShown(): boolean {
    return this.gCameraObjects.some(({ displayObject }) => displayObject.stage);
  }

  addDisplayObject(display: DisplayObject): void {
    if (!this.checkHas(display)) this.gCameraObjects.push(new CameraObject(this, display));
  }

  removeDisplayObject(display: DisplayObject): void {
    const at = this.gCameraObjects.findIndex(({ displayObject }) => displayObject === display);
    if (at >= 0) this.gCameraObjects.splice(at, 1)[0].release();
  }

  checkHas(display: DisplayObject): boolean {
    return this.gCameraObjects.some(({ displayObject }) => displayObject === display);
  }

  /** Sets the limits of the fov, in any order. They are applied by the next `setFov`. */
  setFovInfo(a: number, b: number): void {
    this.gMinFov = Math.min(a, b);
    this.gMaxFov = Math.max(a, b);
  }

  setFov(fov: number, redraw = true): void {
    const allowed = Math.min(this.gMaxFov, Math.max(this.gMinFov, fov));
    if (allowed === this.gFov) return;
    this.gFov = allowed;
    if (redraw) this.draw();
  }

  getFov(): number {
    return this.gFov;
  }

  /** Sets the position without any check, so the screen may reach beyond the scene. */
  setPos(x: number, y: number): void {
    this.gX = x;
    this.gY = y;
    this.draw();
  }

  /** The nearest x at which the screen doesn't reach beyond the scene. By default for the present fov. */
  ckeckInRectX(x: number, sceneWidth: number, fov = 0): number {
    return this.checkRctPos(x, sceneWidth, this.viewportWidth, this.viewportHalfWidth, fov);
  }

  ckeckInRectY(y: number, sceneHeight: number, fov = 0): number {
    return this.checkRctPos(y, sceneHeight, this.viewportHeight, this.viewportHalfHeight, fov);
  }

  /**
   * The nearest position at which the screen doesn't reach beyond the scene, along one axis. A scene smaller than the
   * screen is aligned to the left or top.
   */
  checkRctPos(position: number, sceneSize: number, viewportSize: number, halfViewport: number, fov = 0): number {
    const extent = sceneSize / (fov > 0 ? fov : this.gFov);
    if (position < halfViewport || viewportSize > extent) return halfViewport;
    return Math.min(position, extent - halfViewport);
  }

  dispose(): void {
    for (const object of this.gCameraObjects) object.dispose();
    this.gCameraObjects = [];
  }

  private draw(): void {
    for (const object of this.gCameraObjects) object.draw();
  }
}
