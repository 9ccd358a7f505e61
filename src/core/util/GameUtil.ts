import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Rectangle } from '#engine/display/Rectangle';
import { DESIGN_HEIGHT, DESIGN_WIDTH, Engine } from '#engine/Engine';
import { DEVICE_KEY, getLocalData, saveLocalData } from './localData';

/** What pictures that fill the screen are drawn at: higher than the design, for tall phones. */
const FULL_WIDTH = 640;
const FULL_HEIGHT = 1385;

/** For rules that depend on the screen and run without one. */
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

/** Fits the design to the phone's screen. */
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

  /** What a place of the 640 × 1136 design is moved by to stay about the middle of the screen. */
  static get centreXOffset(): number {
    return single(Fit).centreX;
  }

  static get centreYOffset(): number {
    return single(Fit).centreY;
  }

  /** Where a picture lies that fills the screen. */
  static get fullImgRect(): Rectangle {
    return single(Fit).full;
  }

  /** The app is in the background. */
  static get gameIsPauseStatus(): boolean {
    return single(Fit).paused;
  }

  static set gameIsPauseStatus(value: boolean) {
    single(Fit).paused = value;
  }

  /** Measures the screen; runs once the stage has its size. */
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

  /** Makes a container that is laid out for so many pixels fill the screen. */
  static setFullContainerPosAndSize(container: DisplayObject, width = FULL_WIDTH, height = FULL_HEIGHT): void {
    const { stageWidth, stageHeight } = GameUtil;
    container.width = width;
    container.height = height;
    container.scaleX = stageWidth / width;
    container.scaleY = Math.max(container.scaleX, stageHeight / height);
    container.y = (stageHeight - container.scaleY * height) / 2;
  }

  /** How far P is from the line between A and B; −1 when it lies on one of the two. */
  static pointLineDisp(px: number, py: number, ax: number, ay: number, bx: number, by: number): number {
    if ((px === ax && py === ay) || (px === bx && py === by)) return -1;
    const [dx, dy] = [bx - ax, by - ay];
    const along = ((px - ax) * dx + (py - ay) * dy) / (dx * dx + dy * dy || 1);
    const share = Math.min(1, Math.max(0, along));
    return Math.hypot(px - ax - share * dx, py - ay - share * dy);
  }
}
