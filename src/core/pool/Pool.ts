import { single } from '#engine/base/single';

/** What waits for reuse, so that a new client begins with none of it. */
class Idle {
  readonly objects = new Map<Pool<object>, Set<object>>();
}

/** Keeps objects that views use up in great numbers. Whoever gives one back has reset it. */
export class Pool<T extends object> {
  constructor(
    private readonly make: () => T,
    /** What comes back beyond this many idle ones is dropped. */
    private readonly limit = Number.POSITIVE_INFINITY,
  ) {}

  take(): T {
    const { idle } = this;
    for (const object of idle) {
      idle.delete(object);
      return object;
    }
    return this.make();
  }

  /** Nothing happens when the object is here already. */
  giveBack(object: T): void {
    const { idle } = this;
    if (idle.size < this.limit) idle.add(object);
  }

  /** Whether the object waits here. */
  has(object: T): boolean {
    return this.idle.has(object);
  }

  get length(): number {
    return this.idle.size;
  }

  private get idle(): Set<T> {
    const { objects } = single(Idle);
    let mine = objects.get(this as unknown as Pool<object>) as Set<T> | undefined;
    if (!mine) {
      mine = new Set();
      objects.set(this as unknown as Pool<object>, mine);
    }
    return mine;
  }
}
