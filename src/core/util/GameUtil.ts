import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Rectangle } from '#engine/display/Rectangle';
import { DESIGN_HEIGHT, DESIGN_WIDTH, Engine } from '#engine/Engine';
import { DEVICE_KEY, getLocalData, saveLocalData } from './localData';

/** The size of pictures that fill the screen. They are higher than the design, for tall phones. */
const FULL_WIDTH = 640;
const FULL_HEIGHT = 1385;

/** The size of the stage, as an argument for rules that have to work without a screen. */
export interface StageSize {
  readonly stageWidth: number;
  readonly stageHeight: number;
}

class Fit {
  centreX = 0;
  centreY = 0;
  full: Rectangle = { x: 0, y: 0, width: FULL_WIDTH, height: FULL_HEIGHT };
  paused = false;
}

/** Adapts the design to the phone's screen. */
export class GameUtil {
  static readonly fullImgWidth = FULL_WIDTH;
  static readonly fullImgHeight = FULL_HEIGHT;
  static readonly gameKey = DEVICE_KEY;
  static readonly getLocalData = getLocalData;
  static readonly saveLocalData = saveLocalData;

  static get stageWidth(): number {
    return Engine.getInstance().stage.stageWidth;
  }

  static get stageHeight(): number {
    return Engine.getInstance().stage.stageHeight;
  }

  /** How far a point of the 640 × 1136 design has to be moved to keep its distance from the middle of the screen. */
  static get centreXOffset(): number {
    return single(Fit).centreX;
  }

  static get centreYOffset(): number {
    return single(Fit).centreY;
  }

  /** The place and size of a picture that fills the screen. */
  static get fullImgRect(): Rectangle {
    return single(Fit).full;
  }

  /** Whether the app is in the background. */
  static get gameIsPauseStatus(): boolean {
    return single(Fit).paused;
  }

  static set gameIsPauseStatus(value: boolean) {
    single(Fit).paused = value;
  }

  /** Measures the screen. Call this when the stage has its size. */
  static init(): void {
    const { stageWidth, stageHeight } = GameUtil;
    const fit = single(Fit);
    fit.centreX = (stageWidth - DESIGN_WIDTH) / 2;
    fit.centreY = (stageHeight - DESIGN_HEIGHT) / 2;
    const height = Math.max((stageWidth / FULL_WIDTH) * FULL_HEIGHT, stageHeight);
    fit.full = { x: 0, y: (stageHeight - height) / 2, width: stageWidth, height };
  }

  /** Makes a picture fill the screen. */
  static setFullImgPosAndSize(picture: DisplayObject | null | undefined): void {
    if (!picture) return;
    const { x, y, width, height } = GameUtil.fullImgRect;
    picture.x = x;
    picture.y = y;
    picture.width = width;
    picture.height = height;
  }

  /** Makes a container fill the screen. `width` and `height` are those of its own layout. */
  static setFullContainerPosAndSize(container: DisplayObject, width = FULL_WIDTH, height = FULL_HEIGHT): void {
    const { stageWidth, stageHeight } = GameUtil;
    container.width = width;
    container.height = height;
    container.scaleX = stageWidth / width;
    container.scaleY = Math.max(container.scaleX, stageHeight / height);
    container.y = (stageHeight - container.scaleY * height) / 2;
  }

  /** The distance of point P from the line between A and B; −1 if P is A or B. */
  static pointLineDisp(px: number, py: number, ax: number, ay: number, bx: number, by: number): number {
    if ((px === ax && py === ay) || (px === bx && py === by)) return -1;
    const [dx, dy] = [bx - ax, by - ay];
    const along = ((px - ax) * dx + (py - ay) * dy) / (dx * dx + dy * dy || 1);
    const share = Math.min(1, Math.max(0, along));
    return Math.hypot(px - ax - share * dx, py - ay - share * dy);
  }
}
