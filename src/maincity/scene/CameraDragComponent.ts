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

/** The fov that a pixel between two fingers is worth. */
const PINCH = 0.002;
/** A glide goes as far as the finger would have in so many milliseconds, and takes twice as long. */
const GLIDE_REACH = 500;
const GLIDE_TIME = 1000;
const USUAL_TIME = 200;

/** The data of the camera's events; the position is in view coordinates. */
export interface CameraDragData {
  x: number;
  y: number;
  fov: number;
  /** With `CAMERA_DRAG_MOVE`: the player draws the scene with one finger, or turns the wheel. */
  isDragMove?: boolean;
}

export type MoveCallback<Argument = never> = ((argument: Argument) => void) | null;

interface TouchPointInfo {
  readonly touchPointID: number;
  stageX: number;
  stageY: number;
}

/** Lies over the scene and moves the camera: by one finger, by two, or by itself. Fingers have the last word. */
export class CameraDragComponent extends Container {
  private readonly clock = Clock.getInstance();
  private gCamera: Camera2D;
  private gDragRectWidth = 0;
  private gDragRectHeight = 0;
  /** The fingers that are down, in the order of their coming. */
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

  /** One finger is down, and no second one. */
  get dragMove(): boolean {
    return this.gTouchIds.length === 1;
  }

  setCamera2D(camera: Camera2D): void {
    this.gCamera = camera;
  }

  /** The middle of the screen stays there, unless the scene would end on it. */
  fitStage(): void {
    const camera = this.gCamera;
    this.width = camera.viewportWidth = GameUtil.stageWidth;
    this.height = camera.viewportHeight = GameUtil.stageHeight;
    if (camera.isShown) this.place(camera.x, camera.y);
  }

  /** The size of the scene, beyond which nothing is shown. */
  setDragRectSize(width: number, height: number): void {
    this.gDragRectWidth = width;
    this.gDragRectHeight = height;
  }

  /**
   * Brings a point of the scene to the middle of the screen. If a finger interrupts the move, the callback waits
   * until the camera has come to rest. Without a duration it jumps, and no event tells of that.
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
    // A glide that still runs would take the camera away again.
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

  /** Stops, and leaves uncalled whoever waits for the end of a move. */
  abandon(): void {
    this.stop();
    this.gMoveEndCallback = null;
  }

  updateCameraPos(x: number, y: number): void {
    this.gCamera.setPos(x, y);
  }

  /** Without `keepCentre` the caller has to place the camera afterwards. */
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
    // Touches in a battle, say, mustn't shift the city behind it.
    if (!this.gCamera?.isShown) return;
    // A drag goes on while the finger passes over the HUD.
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
    // The stage hears each move once more, when it has been handed on to the scene.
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
    // Neither the rest of a pinch nor a touch that the system took away is a flick.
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
      // A listener may have sent the camera on; then the callback is that move's.
      if (!gMoveX.isRun) this.callBack();
      return;
    }
    const now = this.clock.ran;
    if (gFovTween.isRun) this.updateCameraFov(gFovTween.getValue(now), !moving);
    if (moving) {
      // Counted in the scene, so that a zoom at the same time doesn't bend the way.
      const fov = this.gCamera.getFov();
      this.place(gMoveX.getValue(now) * (gMoveX.fov / fov), gMoveY.getValue(now) * (gMoveY.fov / fov));
    }
    if (!before) this.announce(EventName.CAMERA_DRAG_BEGIN);
    this.announceMove();
  }

  /** How far the first two fingers are apart. */
  private get spread(): number {
    const [a, b] = this.gTouchIds;
    return b ? Math.hypot(a.stageX - b.stageX, a.stageY - b.stageY) : 0;
  }

  /** Says whether the finger was down. */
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

  /** The callback may begin the next move, with a callback of its own. */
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
