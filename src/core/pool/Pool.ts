import { single } from '#engine/base/single';

/** The unused objects of all pools. They are kept here, so that a new client in a test starts without any. */
class Idle {
  readonly objects = new Map<Pool<object>, Set<object>>();
}

/** Keeps unused objects for views that need many of them. Reset an object before you give it back. */
export class Pool<T extends object> {
  constructor(
    private readonly make: () => T,
    /** If there are this many unused objects, further ones are dropped. */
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

  /** Gives an object back. If it is in the pool already, nothing happens. */
  giveBack(object: T): void {
    const { idle } = this;
    if (idle.size < this.limit) idle.add(object);
  }

  /** Whether the object is in the pool. */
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
