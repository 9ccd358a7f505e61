import { Image } from '#core/picture/Image';
import { Clock } from '#engine/time/Clock';
import { BaseContainer } from '../base/BaseContainer';

/** A row of arrows that seems to move to the right. */
export class Arrow extends BaseContainer {
  private readonly images: readonly Image[];
  private steps: number;
  private timer: number;

  /** `name` is the name of the sheet with the pictures. */
  constructor(
    count = 3,
    private readonly delay = 300,
    private readonly gap = 12,
    name = 'arrow',
  ) {
    super();
    this.timer = 0;
    this.images = Array.from({ length: count }, (_, i) => {
      return this.addChild(new Image(`${name}_json.${name}_${i + 1}_png`));
    });
    this.place(0);
  }

  static getArrow(): Arrow {
    return new Arrow();
  }

  override active(): void {
    this.deActive();
    this.timer = Clock.getInstance().setInterval(this.step, this, this.delay);
    this.step();
  }

  override deActive(): void {
    Clock.getInstance().clearTimeout(this.timer);
  }

  override dispose(): void {
    this.deActive();
    super.dispose();
    this.place(0);
    this.rotation = 0;
    this.scale.set(1, 1);
  }

  private step(): void {
    this.place(this.steps + 1);
  }

  /** Places the arrows. With each step, the last one becomes the first. */
  private place(steps: number): void {
    const { images, gap } = this;
    this.steps = steps;
    images.forEach((image, i) => {
      image.x = ((i + steps) % images.length) * gap;
    });
  }
}
