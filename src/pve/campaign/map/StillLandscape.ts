import { Image } from '#core/picture/Image';
import { GameUtil } from '#core/util/GameUtil';
import { type Backdrop, LANDSCAPE } from './mapParts';

/** A region's landscape with nobody on it. */
export class StillLandscape extends Image implements Backdrop {
  loadMap(url: string): void {
    this.loadByURL(url);
  }

  start(): void {
    this.y = GameUtil.stageHeight - LANDSCAPE.height;
  }

  stop(): void {}
}
