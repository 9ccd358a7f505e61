import { Timer } from '#core/time/Timer';
import { Clock } from '#engine/time/Clock';

const SWEEP_TICKS = 178;
const KEEP_TIME = 60_000;

/**
 * A pool for objects that many windows use. Objects that nobody has taken for a while are dropped, so that they don't
 * fill the memory.
 */
export class AgingPool<Item extends object> {
  /** The unused objects, with the time at which each was returned. The latest is the last. */
  private readonly idle = new Map<Item, number>();
  private sweeping = false;

  constructor(private readonly make: () => Item) {}

  take(): Item {
    const last = [...this.idle.keys()].pop();
    if (!last) return this.make();
    this.idle.delete(last);
    return last;
  }

  /**
   * Returns an object to the pool. The caller has to reset it first. If the object is in the pool already, nothing
   * changes.
   */
  giveBack(item: Item): void {
    if (!this.idle.has(item)) this.idle.set(item, Clock.getInstance().now);
    if (this.sweeping) return;
    this.sweeping = true;
    Timer.getInstance().add(SWEEP_TICKS, 0, this, this.sweep);
  }

  get length(): number {
    return this.idle.size;
  }

  private sweep(): void {
    const { now } = Clock.getInstance();
    for (const [item, since] of this.idle) if (now - since > KEEP_TIME) this.idle.delete(item);
    if (this.idle.size) return;
    this.sweeping = false;
    Timer.getInstance().remove(this, this.sweep);
  }
}
