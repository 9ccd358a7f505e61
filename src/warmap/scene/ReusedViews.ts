import type { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';

const OUT_OF_SIGHT = -100_000;

/**
 * The views of a layer whose members come and go all the time. One that isn't needed stays in the layer, out of sight:
 * the renderer builds a layer anew when a member leaves or joins it.
 */
export class ReusedViews<View extends DisplayObject> {
  readonly idle: View[] = [];
  private made = 0;

  constructor(
    private readonly layer: Container,
    private readonly make: () => View,
    /** How many are made when there is none left: most of them for later. */
    private readonly share = 1,
    /** Gives a new one the parts that it will need, which would have the layer built anew, too. */
    private readonly tryOut: (view: View) => void = () => {},
  ) {}

  get inUse(): number {
    return this.made - this.idle.length;
  }

  /** Makes views for later, a share at once, until so many wait; false if they did already. */
  stockUp(idle: number): boolean {
    if (this.idle.length >= idle) return false;
    for (let i = 0; i < this.share; i++) this.add();
    return true;
  }

  take(): View {
    this.stockUp(1);
    return this.idle.pop() as View;
  }

  giveBack(view: View): void {
    view.position.set(OUT_OF_SIGHT, OUT_OF_SIGHT);
    this.idle.push(view);
  }

  private add(): void {
    const view = this.layer.addChild(this.make());
    this.made++;
    this.tryOut(view);
    this.giveBack(view);
  }
}
