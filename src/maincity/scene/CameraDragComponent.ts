import { type BusEvent, EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameUtil } from '#core/util/GameUtil';
import { Container } from '#engine/display/Container';
import { Engine } from '#engine/Engine';
import { Clock } from '#engine/time/Clock';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { Camera2D } from './Camera2D';
import { CameraMoveToTween } from './CameraMoveToTween';
import { DragSpeed } from './DragSpeed';

const { TOUCH_BEGIN, TOUCH_MOVE, TOUCH_END, TOUCH_CANCEL, TOUCH_RELEASE_OUTSIDE } = EngineTouchEvent;

/** How much the fov changes per pixel when two fingers move apart. */
const PINCH = 0.002;
/**
 * After a quick drag the map glides on. It moves as far as the finger would have in `GLIDE_REACH` milliseconds, but
 * takes `GLIDE_TIME`.
 */
const GLIDE_REACH = 500;
const GLIDE_TIME = 1000;
const USUAL_TIME = 200;

/** The data of the camera's events. The position is in view coordinates. */
export interface CameraDragData {
  x: number;
  y: number;
  fov: number;
  /** Set in `CAMERA_DRAG_MOVE` if the player drags with one finger or turns the mouse wheel. */
  isDragMove?: boolean;
}

export type MoveCallback<Argument = never> = ((argument: Argument) => void) | null;

interface TouchPointInfo {
  readonly touchPointID: number;
  stageX: number;
  stageY: number;
}

/**
 * Lies above the scene and moves the camera, by drags, by pinches or by itself. A touch interrupts automatic movements.
 */
export class CameraDragComponent extends Container {
  private readonly clock = Clock.getInstance();
  private gCamera: Camera2D;
  private gDragRectWidth = 0;
  private gDragRectHeight = 0;
  /** The fingers on the screen, in the order in which they came down. */
  private readonly gTouchIds: TouchPointInfo[] = [];
  private readonly speed = new DragSpeed();
  private readonly gMoveX = new CameraMoveToTween();
  private readonly gMoveY = new CameraMoveToTween();
  private readonly gFovTween = new CameraMoveToTween();
  private gIsLastEnterFrameMove = false;
  private gMoveEndCallback: (() => void) | null = null;

  constructor() {
    super();
    this.touchEnabled = true;
    this.touchArea = true;
    this.clock.addFrame(this.onEnterFrame, this);
    this.addEventListener(TOUCH_BEGIN, this.onTouchBeginListerner, this);
    this.addEventListener(TOUCH_MOVE, this.onTouchMoveListerner, this);
    for (const type of [TOUCH_END, TOUCH_RELEASE_OUTSIDE, TOUCH_CANCEL]) {
      this.addEventListener(type, this.onTouchEndListerner, this);
    }
  }

  /** Whether exactly one finger is on the screen. */
  get dragMove(): boolean {
    return this.gTouchIds.length === 1;
  }

  setCamera2D(camera: Camera2D): void {
    this.gCamera = camera;
  }

  /** Adapts to the stage's size. The same point stays in the middle, unless the screen would reach beyond the scene. */
  fitStage(): void {
    const camera = this.gCamera;
    this.width = camera.viewportWidth = GameUtil.stageWidth;
    this.height = camera.viewportHeight = GameUtil.stageHeight;
    if (camera.isShown) this.place(camera.x, camera.y);
  }

  /** Sets the size of the scene, beyond which the camera can't be dragged. */
  setDragRectSize(width: number, height: number): void {
    this.gDragRectWidth = width;
    this.gDragRectHeight = height;
  }

  /**
   * Moves the camera so that a point of the scene is in the middle of the screen. If a touch interrupts this, the
   * callback runs when the camera stands still again. Without a duration the camera jumps there, without sending
   * events.
   */
  moveTo<Argument>(
    x: number,
    y: number,
    duration = USUAL_TIME,
    callback: MoveCallback<Argument> = null,
    receiver: unknown = null,
    argument?: Argument,
  ): void {
    const fov = this.gCamera.getFov();
    this.gMoveEndCallback = callback && (() => callback.call(receiver, argument as Argument));
    if (duration > 0) {
      this.startMove(x / fov, y / fov, duration);
      return;
    }
    // A running glide is stopped, since it would move the camera away again.
    this.gMoveX.isRun = false;
    this.gMoveY.isRun = false;
    this.place(x / fov, y / fov);
    this.callBack();
  }

  cameraFovTo(fov: number, duration = USUAL_TIME): void {
    this.gFovTween.setInfo(this.gCamera.getFov(), fov, duration);
  }

  stop(): void {
    this.speed.restart(this.clock.now);
    this.stopTweens();
  }

  /** Stops the camera without running the callback of its movement. */
  abandon(): void {
    this.stop();
    this.gMoveEndCallback = null;
  }

  updateCameraPos(x: number, y: number): void {
    this.gCamera.setPos(x, y);
  }

  /** Sets the fov. Without `keepCentre`, the caller has to set the camera's position afterwards. */
  updateCameraFov(fov: number, keepCentre = true): void {
    if (!(fov > 0)) return;
    const camera = this.gCamera;
    const before = camera.getFov();
    camera.setFov(fov, false);
    const ratio = before / camera.getFov();
    if (keepCentre) this.place(camera.x * ratio, camera.y * ratio);
  }

  roundCameraX(x: number): number {
    return this.gCamera.ckeckInRectX(x, this.gDragRectWidth);
  }

  roundCameraY(y: number): number {
    return this.gCamera.ckeckInRectY(y, this.gDragRectHeight);
  }

  private onTouchBeginListerner({ touchPointID, stageX, stageY }: EngineTouchEvent): void {
    // Touches are ignored while the scene isn't shown, for example during a battle.
    if (!this.gCamera?.isShown) return;
    // The touch is captured, so that a drag goes on when the finger moves over the HUD.
    Engine.getInstance().touch.capture(touchPointID);
    this.lift(touchPointID);
    this.gTouchIds.push({ touchPointID, stageX, stageY });
    this.stop();
    this.announce(EventName.CAMERA_DRAG_BEGIN);
  }

  private onTouchMoveListerner({ touchPointID, stageX, stageY }: EngineTouchEvent): void {
    const fingers = this.gTouchIds;
    const finger = fingers.find((down) => down.touchPointID === touchPointID);
    if (!finger) return;
    const dx = stageX - finger.stageX;
    const dy = stageY - finger.stageY;
    // Each move arrives twice, since it is also passed on to the scene. The second time nothing has changed.
    if (!dx && !dy) return;
    const spread = this.spread;
    finger.stageX = stageX;
    finger.stageY = stageY;
    if (fingers.length > 2) return;
    if (this.dragMove) this.drag(dx, dy);
    else this.updateCameraFov(this.gCamera.getFov() + PINCH * (spread - this.spread));
    this.announceMove();
  }

  private onTouchEndListerner({ type, touchPointID }: EngineTouchEvent): void {
    if (!this.lift(touchPointID)) return;
    const { now } = this.clock;
    // After a pinch or a cancelled touch, the speed starts from zero, so that the map doesn't glide on.
    if (this.gTouchIds.length || type === TOUCH_CANCEL) this.speed.restart(now);
    if (this.gTouchIds.length) return;
    const { x, y } = this.gCamera;
    const speed = this.speed.at(now);
    this.startMove(
      this.roundCameraX(x + speed.x * GLIDE_REACH),
      this.roundCameraY(y + speed.y * GLIDE_REACH),
      GLIDE_TIME,
    );
  }

  private onEnterFrame(): void {
    if (this.gTouchIds.length) {
      this.stopTweens();
      return;
    }
    const { gMoveX, gMoveY, gFovTween, gIsLastEnterFrameMove: before } = this;
    const moving = gMoveX.isRun || gMoveY.isRun;
    this.gIsLastEnterFrameMove = moving || gFovTween.isRun;
    if (!this.gIsLastEnterFrameMove) {
      if (!before) return;
      this.announce(EventName.CAMERA_DRAG_END);
      // A listener may have started another movement. The callback then belongs to that one.
      if (!gMoveX.isRun) this.callBack();
      return;
    }
    const now = this.clock.ran;
    if (gFovTween.isRun) this.updateCameraFov(gFovTween.getValue(now), !moving);
    if (moving) {
      // The positions are converted by the fov, so that the way stays straight if the zoom changes at the same time.
      const fov = this.gCamera.getFov();
      this.place(gMoveX.getValue(now) * (gMoveX.fov / fov), gMoveY.getValue(now) * (gMoveY.fov / fov));
    }
    if (!before) this.announce(EventName.CAMERA_DRAG_BEGIN);
    this.announceMove();
  }

  /** The distance between the first two fingers. */
  private get spread(): number {
    const [a, b] = this.gTouchIds;
    return b ? Math.hypot(a.stageX - b.stageX, a.stageY - b.stageY) : 0;
  }

  /** Removes a finger, and returns whether it was on the screen. */
  private lift(touchPointID: number): boolean {
    const at = this.gTouchIds.findIndex((down) => down.touchPointID === touchPointID);
    if (at >= 0) this.gTouchIds.splice(at, 1);
    return at >= 0;
  }

  private drag(dx: number, dy: number): void {
    const camera = this.gCamera;
    const { x, y } = camera;
    this.place(x - dx, y - dy);
    this.speed.add(this.clock.now, camera.x - x, camera.y - y);
  }

  private place(x: number, y: number): void {
    this.updateCameraPos(this.roundCameraX(x), this.roundCameraY(y));
  }

  private startMove(x: number, y: number, duration: number): void {
    const camera = this.gCamera;
    this.gMoveX.setInfo(camera.x, x, duration, camera.getFov());
    this.gMoveY.setInfo(camera.y, y, duration, camera.getFov());
  }

  private stopTweens(): void {
    this.gMoveX.isRun = false;
    this.gMoveY.isRun = false;
    this.gFovTween.isRun = false;
  }

  /** The callback is cleared before it runs, since it may start the next movement with a callback of its own. */
  private callBack(): void {
    const callback = this.gMoveEndCallback;
    this.gMoveEndCallback = null;
    callback?.();
  }

  private announce(type: Extract<BusEvent, `CAMERA_DRAG_${string}`>): void {
    const camera = this.gCamera;
    GameDispatcher.send(type, { x: camera.x, y: camera.y, fov: camera.getFov() });
  }

  private announceMove(): void {
    const camera = this.gCamera;
    const data: CameraDragData = { isDragMove: this.dragMove, x: camera.x, y: camera.y, fov: camera.getFov() };
    GameDispatcher.send(EventName.CAMERA_DRAG_MOVE, data);
  }
}
