import { single } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { guarded } from '#engine/time/guarded';

type Round = Map<unknown, Set<() => void>>;

class Due {
  /** Those of the second round run after all of the first, and show what it has found out. */
  readonly rounds: [Round, Round] = [new Map(), new Map()];

  constructor() {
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
 * Runs a method before the next frame is drawn, once however often it is asked for until then: for red dots, which
 * every change of bag or money asks for. Give the method itself; a new arrow function is a new request each time.
 */
export function oncePerFrame(method: () => void, owner?: unknown): void {
  ask(method, owner, 0);
}

/** The same for what sums up others' answers: they may change in this frame too. */
export function lastInFrame(method: () => void, owner?: unknown): void {
  ask(method, owner, 1);
}

function ask(method: () => void, owner: unknown, at: 0 | 1): void {
  const round = single(Due).rounds[at];
  round.set(owner, (round.get(owner) ?? new Set<() => void>()).add(method));
}
