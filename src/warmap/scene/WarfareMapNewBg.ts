import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { Container } from '#engine/display/Container';
import type { MapRect } from './sceneParts';

const WIDTH = 2190;
const HEIGHT = 1189;
/** Neighbours overlap by a pixel, so that no seam shows at any zoom. */
const PERIOD_X = WIDTH - 1;
const PERIOD_Y = HEIGHT - 1;
const COLUMNS = 2;
const ROWS = 3;

/** The ground: copies of one picture, which move along under the view by whole periods. */
export class WarfareMapNewBg extends Container {
  constructor() {
    super();
    this.isRenderGroup = true;
    for (let i = 0; i < COLUMNS * ROWS; i++) {
      const image = this.addChild(new Image());
      image.position.set((i % COLUMNS) * PERIOD_X, Math.floor(i / COLUMNS) * PERIOD_Y);
      Object.assign(image, { width: WIDTH, height: HEIGHT, visible: false });
      image.loadByURL(UrlManager.getWarfareMapBgUrl());
    }
  }

  update({ left, top, right, bottom }: MapRect): void {
    this.position.set(Math.floor(left / PERIOD_X) * PERIOD_X, Math.floor(top / PERIOD_Y) * PERIOD_Y);
    for (const image of this.children) image.visible = this.x + image.x <= right && this.y + image.y <= bottom;
  }
}
