import { Timer } from '#core/time/Timer';
import { Clock } from '#engine/time/Clock';

const SWEEP_TICKS = 178;
const KEEP_TIME = 60_000;

/** Keeps objects that many windows use for a while after the last one has closed, and then lets them go. */
export class AgingPool<Item extends object> {
  /** When each was given back; the last one comes last. */
  private readonly idle = new Map<Item, number>();
  private sweeping = false;

  constructor(private readonly make: () => Item) {}

  take(): Item {
    const last = [...this.idle.keys()].pop();
    if (!last) return this.make();
    this.idle.delete(last);
    return last;
  }

  /** Whoever gives it back has reset it. Nothing happens when it is here already. */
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
