/*
 * Shows the landscape as a plain picture that keeps to the lower edge of the screen, and leaves
 * `start` and `stop` empty because nothing in it moves.
 */
import { Image } from '#core/picture/Image';
import { followStage } from '#core/util/followStage';
import { GameUtil } from '#core/util/GameUtil';
import { type Backdrop, LANDSCAPE } from './mapParts';

/** A region's landscape without marching figures. */
export class StillLandscape extends Image implements Backdrop {
  constructor() {
    super();
    followStage(this, () => {
      // On a stage 1280 high, y is 1280 - 1386 = -106, so the upper part is cut off.
      this.y = GameUtil.stageHeight - LANDSCAPE.height;
    });
  }

  loadMap(url: string): void {
    this.loadByURL(url);
  }

  start(): void {}

  stop(): void {}
}
