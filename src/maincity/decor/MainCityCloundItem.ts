import { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { UrlManager } from '#core/url/UrlManager';
import { Container } from '#engine/display/Container';
import { GROUND_WIDTH } from '../ground/mapSize';

const MAX_CLOUND = 8;
const START_X = -400;
/** Each of the five shapes of clouds has its own lane, which is this many pixels wide. */
const LANE = 100;

/** A cloud that drifts across the whole map, rising a little. */
export class MainCityCloundItem extends Container {
  /** Milliseconds between two clouds, and the highest number of clouds. */
  static readonly CLOUND_GAP = 3000;
  static readonly MAX_CLOUND = MAX_CLOUND;
  static readonly CACHE_POOL = new Pool(() => new MainCityCloundItem(), MAX_CLOUND);

  private readonly image = this.addChild(new Image());
  private gCoolTime = 0;
  private gTotalTime = 0;
  private gStartY = 0;
  private gEndY = 0;

  static getItem(): MainCityCloundItem {
    const cloud = MainCityCloundItem.CACHE_POOL.take();
    cloud.init();
    return cloud;
  }

  /** Whether the cloud has reached the other side of the map. */
  get isCanClearn(): boolean {
    return this.gCoolTime >= this.gTotalTime;
  }

  init(): void {
    const shape = 1 + Math.round(4 * Math.random());
    this.gTotalTime = 150_000 + Math.floor(50_000 * (0.5 - Math.random()));
    this.gEndY = LANE * shape;
    this.gStartY = this.gEndY + Math.floor(LANE * Math.random());
    this.gCoolTime = 0;
    this.image.loadByURL(UrlManager.getMainCityMovieUrl(`cloud_${shape}.png`));
    this.update(0);
  }

  update(elapsed: number): void {
    this.gCoolTime += elapsed;
    const done = Math.min(1, this.gCoolTime / this.gTotalTime);
    // The position isn't rounded: the cloud moves about one pixel per frame, and whole pixels would make it jerk.
    this.position.set(START_X + (GROUND_WIDTH - START_X) * done, this.gStartY + (this.gEndY - this.gStartY) * done);
  }

  reset(): void {
    this.dispose();
    MainCityCloundItem.CACHE_POOL.giveBack(this);
  }

  dispose(): void {
    this.image.reset();
  }
}
