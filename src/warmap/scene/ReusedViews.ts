import type { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';

const OUT_OF_SIGHT = -100_000;

/**
 * A pool of views for a layer whose members change all the time. Unused views stay in the layer, far out of sight,
 * since the renderer rebuilds a layer when a member leaves or joins it.
 */
export class ReusedViews<View extends DisplayObject> {
  readonly idle: View[] = [];
  private made = 0;

  constructor(
    private readonly layer: Container,
    private readonly make: () => View,
    /** How many views are made at once when the pool is empty. One is used now, the others later. */
    private readonly share = 1,
    /**
     * Makes a new view add all parts that it may need. Parts that are added later make the renderer rebuild the layer.
     */
    private readonly tryOut: (view: View) => void = () => {},
  ) {}

  get inUse(): number {
    return this.made - this.idle.length;
  }

  /** Makes another `share` of views, unless `idle` views are waiting already; returns false then. */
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
