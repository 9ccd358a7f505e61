import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import { LANDSCAPE } from '../campaign/map/mapParts';

const { width: WIDTH } = LANDSCAPE;
const PIXELS_A_STEP = 3;
/** At this x the left picture is outside the screen, and can be put to the right end. */
const TURN_AT = -1600;

/** An endless landscape. The picture and its mirror image follow each other, so that no seam is visible. */
export class CityHookSceneBg extends Container {
  private readonly picture = this.addChild(new Image());
  private readonly mirror = this.addChild(new Image());

  constructor() {
    super();
    this.isRenderGroup = true;
    this.mirror.scale.set(-1, 1);
    this.arrange(true);
  }

  loadByURL(url: string): void {
    this.picture.loadByURL(url);
    this.mirror.loadByURL(url);
  }

  release(): void {
    this.picture.reset();
    this.mirror.reset();
  }

  step(): void {
    this.x -= PIXELS_A_STEP;
    if (this.x >= TURN_AT) return;
    this.x += WIDTH;
    this.arrange(this.picture.x !== 0);
  }

  private arrange(isPictureFirst: boolean): void {
    this.picture.x = isPictureFirst ? 0 : WIDTH;
    this.mirror.x = isPictureFirst ? 2 * WIDTH : WIDTH;
  }
}
