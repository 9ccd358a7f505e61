import { LayerManager } from '#core/app/LayerManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { followStage } from '#core/util/followStage';
import { GameUtil } from '#core/util/GameUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Camera2D } from './Camera2D';
import { CameraDragComponent, type CameraDragData, type MoveCallback } from './CameraDragComponent';
import { CameraDragTouchEventHander } from './CameraDragTouchEventHander';
import { ScreenRect2D } from './ScreenRect2D';

/** The camera's speed in pixels per second, for movements without a given duration. */
const CAMERA_SPEED = 3600;
const ENTER_TIME = 400;

/** Handles `MOUSEWHEEL_SCALE`. A factor above 1 zooms in. */
export type WheelHandler = (event: { data?: number | null }) => void;

/** A scene that the camera moves. The camera calls these functions if the scene has them. */
interface CameraScene extends DisplayObject {
  setCameraFov?(fov: number, redraw: boolean): void;
  /** The arguments are in view coordinates. */
  updateCameraPos?(x: number, y: number): void;
  setMouseWheelScaleCallback?(callback: WheelHandler, receiver: unknown): void;
}

/** Keeps the camera. There is only one, which the city and the contest's map use in turn. */
export class MainCitySceneController extends Controller {
  readonly camera = new Camera2D(GameUtil.stageWidth, GameUtil.stageHeight);
  private readonly gScreenRect = new ScreenRect2D(GameUtil.stageWidth, GameUtil.stageHeight);
  private readonly gCameraDrag = new CameraDragComponent();
  private gDisplayObj: CameraScene | null = null;
  /** The values that the scene was given last. */
  private readonly told = { x: 0, y: 0, fov: 0 };

  /** The scene that uses the camera now. */
  get displayObject(): CameraScene | null {
    return this.gDisplayObj;
  }

  override init(): void {
    super.init();
    this.gCameraDrag.setCamera2D(this.camera);
    followStage(this.gCameraDrag, () => {
      this.gCameraDrag.fitStage();
      this.tellScene();
    });
    LayerManager.sceneDragLayer.addChildAt(this.gCameraDrag, 0);
    // No reference is needed, since the object listens to the component.
    new CameraDragTouchEventHander(LayerManager.sceneLayer, this.gCameraDrag);
  }

  override listNotification(): void {
    // These listeners have priority, since others may ask what is on the screen now.
    this.addEventListener(EventName.CAMERA_DRAG_MOVE, this.followCamera, this, false, 1);
    this.addEventListener(EventName.CAMERA_DRAG_END, this.followCamera, this, false, 1);
  }

  override clear(): void {
    this.gCameraDrag.abandon();
  }

  /** Gives the camera to a scene. The position is in view coordinates, the size in the scene's. */
  setCamera2D(
    scene: CameraScene,
    x: number,
    y: number,
    fovA: number,
    fovB: number,
    fov: number,
    dragWidth: number,
    dragHeight: number,
  ): void {
    const { camera, gCameraDrag } = this;
    this.gDisplayObj = scene;
    // A glide of the last scene must not go on in this one.
    gCameraDrag.stop();
    gCameraDrag.setDragRectSize(dragWidth, dragHeight);
    camera.addDisplayObject(scene);
    camera.setFovInfo(fovA, fovB);
    camera.setFov(fov, false);
    camera.setPos(x, y);
    this.tellScene();
    scene.setMouseWheelScaleCallback?.(this.onMouseWheelScale, this);
  }

  /** Makes the camera move another object together with the scene. */
  addCamera2D(display: DisplayObject): void {
    this.camera.addDisplayObject(display);
  }

  removeCamera2D(display: DisplayObject): void {
    this.camera.removeDisplayObject(display);
    if (display === this.gDisplayObj) this.gDisplayObj = null;
  }

  /** Whether a point is on the screen. Point and margin are in the scene's coordinates. */
  isInScreen(x: number, y: number, margin = 0): boolean {
    return this.gScreenRect.isIn(x, y, margin);
  }

  /**
   * Moves the camera so that a point of the scene is in the middle of the screen. Returns the duration in milliseconds.
   */
  cameraMoveTo<Argument>(
    x: number,
    y: number,
    duration = 0,
    callback: MoveCallback<Argument> = null,
    receiver: unknown = null,
    argument?: Argument,
  ): number {
    const { camera } = this;
    const fov = camera.getFov();
    // The distance is measured on the screen, so that the speed looks the same at every zoom.
    const time = duration > 0 ? duration : (1000 * Math.hypot(x / fov - camera.x, y / fov - camera.y)) / CAMERA_SPEED;
    this.gCameraDrag.moveTo(x, y, time, callback, receiver, argument);
    return time;
  }

  cameraFovTo(fov: number, duration?: number): void {
    this.gCameraDrag.cameraFovTo(fov, duration);
  }

  /** Zooms in or out about the middle of the screen. */
  playEnterSceneEffect(_x: number, _y: number, fov: number): void {
    this.cameraFovTo(fov, ENTER_TIME);
  }

  stop(): void {
    this.gCameraDrag.stop();
  }

  onMouseWheelScale({ data: factor }: Parameters<WheelHandler>[0]): void {
    if (!factor || factor < 0) return;
    const { camera } = this;
    const before = camera.getFov();
    this.gCameraDrag.updateCameraFov(before / factor);
    const fov = camera.getFov();
    if (fov === before) return;
    const data: CameraDragData = { isDragMove: true, x: camera.x, y: camera.y, fov };
    this.dispatcherEvent(EventName.CAMERA_DRAG_MOVE, data);
  }

  /**
   * Updates the scene, but only if the camera has moved. For a second after each tap, events come even if the camera
   * stands still.
   */
  private followCamera(): void {
    const { camera, told } = this;
    if (camera.x !== told.x || camera.y !== told.y || camera.getFov() !== told.fov) this.tellScene();
  }

  private tellScene(): void {
    const { camera, told, gDisplayObj: scene } = this;
    told.x = camera.x;
    told.y = camera.y;
    told.fov = camera.getFov();
    this.gScreenRect.updateByCamera2D(camera);
    scene?.setCameraFov?.(told.fov, false);
    scene?.updateCameraPos?.(told.x, told.y);
  }
}
