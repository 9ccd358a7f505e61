import { Image } from '#core/picture/Image';
import { GameUtil } from '#core/util/GameUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Box } from '#engine/display/reach';
import { ease } from '#engine/time/ease';
import { type Tween, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';

const MARGIN = 2;
const SLIDE_TIME = 400;
/** The tab can also be touched this far into the minimap, where a tap that misses it would move the view. */
const OVERLAP = 16;

/** The tab at a corner minimap's left edge, which slides it off the screen and back. */
export class SlideTab extends Image {
  gIsShow = true;
  private slide: Tween | null = null;

  constructor(private readonly minimap: DisplayObject) {
    super();
    this.position.set(-23, 64);
    this.touchEnabled = true;
    this.addEventListener(EngineTouchEvent.TOUCH_TAP, () => {
      const x = this.turn(!this.gIsShow);
      this.slide = tween(minimap).to({ x }, SLIDE_TIME, ease.back.inOut);
    });
  }

  override get coverage(): Box {
    return { minX: 0, minY: 0, maxX: this.width + OVERLAP, maxY: this.height };
  }

  override covers(x: number, y: number): boolean {
    const { minX, minY, maxX, maxY } = this.coverage;
    return x >= minX && y >= minY && x < maxX && y < maxY;
  }

  /** Puts the minimap into its corner at once. */
  dock(): void {
    this.minimap.x = this.turn(true);
  }

  /** Turns the tab's arrow, and returns the x at which the minimap belongs now. */
  private turn(isShown: boolean): number {
    this.slide?.stop();
    this.gIsShow = isShown;
    this.source = isShown ? 'warMap_json.warMap_scaleIcon_1_png' : 'warMap_json.warMap_scaleIcon_2_png';
    return GameUtil.stageWidth - (isShown ? this.minimap.width + MARGIN : 0);
  }
}
