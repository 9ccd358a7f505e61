import { Image } from '#core/picture/Image';
import { single } from '#engine/base/single';
import { BaseContainer } from '../base/BaseContainer';
import { roundTexture } from './roundTexture';
import { UIManager } from './UIManager';

/** The edge of the hole begins to get darker at this distance from its middle. 1 is the edge of the picture. */
const SOFT_FROM = 0.8;

/** A black picture with a round hole, whose edge is soft. */
class Hole {
  readonly texture = roundTexture(0, (distance) => (distance - SOFT_FROM) / (1 - SOFT_FROM));
}

/** Covers an area in black, except for a round hole. */
export class ComMaskPic extends BaseContainer {
  private picture: Image;
  private sides: Image[];

  /**
   * Sets the size and the middle of the hole, and the size of the area (`maskWidth`, `maskHeight`). If `touchable` is
   * true, touches don't reach what is behind the area.
   */
  setData(
    touchable: boolean,
    width: number,
    height: number,
    centerX: number,
    centerY: number,
    maskWidth: number,
    maskHeight: number,
  ): void {
    const areaWidth = Math.floor(maskWidth);
    const areaHeight = Math.floor(maskHeight);
    const left = Math.min(Math.max(0, Math.floor(centerX)), areaWidth) - width / 2;
    const top = Math.min(Math.max(0, Math.floor(centerY)), areaHeight) - height / 2;
    const right = left + width;
    const bottom = top + height;
    const parts: [part: Image, x: number, y: number, width: number, height: number][] = [
      [this.picture, left, top, width, height],
      [this.sides[0], left, 0, width, top],
      [this.sides[1], left, bottom, width, areaHeight - bottom],
      [this.sides[2], 0, 0, left, areaHeight],
      [this.sides[3], right, 0, areaWidth - right, areaHeight],
    ];
    for (const [part, x, y, w, h] of parts) {
      part.touchEnabled = touchable;
      part.visible = w > 0 && h > 0;
      part.position.set(x, y);
      part.width = w;
      part.height = h;
    }
  }

  protected override configUI(): void {
    this.picture = this.addChild(new Image(single(Hole).texture));
    this.sides = Array.from({ length: 4 }, () => this.addChild(UIManager.creatBlackBg(null, 0, 0, 1)));
  }
}
