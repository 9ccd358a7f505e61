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

/** Pixels a second, for moves that aren't given a time. */
const CAMERA_SPEED = 3600;
const ENTER_TIME = 400;

/** Takes `MOUSEWHEEL_SCALE`; a factor above 1 comes closer. */
export type WheelHandler = (event: { data?: number | null }) => void;

/** A scene that the camera moves; it may want to hear of that. */
interface CameraScene extends DisplayObject {
  setCameraFov?(fov: number, redraw: boolean): void;
  /** In view coordinates. */
  updateCameraPos?(x: number, y: number): void;
  setMouseWheelScaleCallback?(callback: WheelHandler, receiver: unknown): void;
}

/** Has the one camera, which the scenes that are dragged and pinched take in turns. */
export class MainCitySceneController extends Controller {
  readonly camera = new Camera2D(GameUtil.stageWidth, GameUtil.stageHeight);
  private readonly gScreenRect = new ScreenRect2D(GameUtil.stageWidth, GameUtil.stageHeight);
  private readonly gCameraDrag = new CameraDragComponent();
  private gDisplayObj: CameraScene | null = null;
  /** What the scene has been told last. */
  private readonly told = { x: 0, y: 0, fov: 0 };

  /** The scene that has the camera. */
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
    // It lives on as a listener of the component.
    new CameraDragTouchEventHander(LayerManager.sceneLayer, this.gCameraDrag);
  }

  override listNotification(): void {
    // Before the others, who may ask what is on the screen now.
    this.addEventListener(EventName.CAMERA_DRAG_MOVE, this.followCamera, this, false, 1);
    this.addEventListener(EventName.CAMERA_DRAG_END, this.followCamera, this, false, 1);
  }

  override clear(): void {
    this.gCameraDrag.abandon();
  }

  /** Gives the camera to a scene. The position is in view coordinates, the size in those of the scene. */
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
    // The glide of the scene before is none of this one's.
    gCameraDrag.stop();
    gCameraDrag.setDragRectSize(dragWidth, dragHeight);
    camera.addDisplayObject(scene);
    camera.setFovInfo(fovA, fovB);
    camera.setFov(fov, false);
    camera.setPos(x, y);
    this.tellScene();
    scene.setMouseWheelScaleCallback?.(this.onMouseWheelScale, this);
  }

  /** Has the camera move something else along with the scene. */
  addCamera2D(display: DisplayObject): void {
    this.camera.addDisplayObject(display);
  }

  removeCamera2D(display: DisplayObject): void {
    this.camera.removeDisplayObject(display);
    if (display === this.gDisplayObj) this.gDisplayObj = null;
  }

  /** Point and margin are in the scene's coordinates. */
  isInScreen(x: number, y: number, margin = 0): boolean {
    return this.gScreenRect.isIn(x, y, margin);
  }

  /** Brings a point of the scene to the middle of the screen; returns the milliseconds that this takes. */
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
    // Measured on the screen, so that the speed looks the same at every zoom.
    const time = duration > 0 ? duration : (1000 * Math.hypot(x / fov - camera.x, y / fov - camera.y)) / CAMERA_SPEED;
    this.gCameraDrag.moveTo(x, y, time, callback, receiver, argument);
    return time;
  }

  cameraFovTo(fov: number, duration?: number): void {
    this.gCameraDrag.cameraFovTo(fov, duration);
  }

  /** Zooms about the middle of the screen, wherever that is. */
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

  /** Each tap is followed by a second of events in which nothing moves. */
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
