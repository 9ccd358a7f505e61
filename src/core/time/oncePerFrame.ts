import { Clock } from '#engine/time/Clock';
import { guarded } from '#engine/time/guarded';
import { Manager } from '../state/Manager';

type Round = Map<unknown, Set<() => void>>;

/**
 * Extends `Manager`, so that a logout drops the waiting methods. They would put data of the last player into managers
 * that were just emptied.
 */
class Due extends Manager {
  /** Methods of the second round run after all of the first, so that they can use its results. */
  readonly rounds: [Round, Round] = [new Map(), new Map()];

  constructor() {
    super();
    Clock.getInstance().addFrame(this.run, this);
  }

  private run(): void {
    const { rounds } = this;
    for (const at of rounds.keys()) {
      const round = rounds[at];
      if (!round.size) continue;
      rounds[at] = new Map();
      for (const [owner, methods] of round) for (const method of methods) guarded(method, owner, [], 'once a frame');
    }
  }
}

/**
 * Runs a method once before the next frame is drawn, however often this is called until then. This is for red dots,
 * which are updated after every change of the bag or of money. Pass the method itself, since each new arrow function
 * counts as another method.
 */
export function oncePerFrame(method: () => void, owner?: unknown): void {
  ask(method, owner, 0);
}

/** Runs a method after all methods of `oncePerFrame`. This is for values that depend on the results of those. */
export function lastInFrame(method: () => void, owner?: unknown): void {
  ask(method, owner, 1);
}

function ask(method: () => void, owner: unknown, at: 0 | 1): void {
  const round = Due.getInstance().rounds[at];
  round.set(owner, (round.get(owner) ?? new Set<() => void>()).add(method));
}
