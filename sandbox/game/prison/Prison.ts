/*
 * Keeps the captured heroes under running numbers, together with the one being questioned. The
 * starting position decides the renown limit and whether three prisoners are there from the
 * beginning.
 */
import type { Start } from '../../Account';

const FIRST_PRISONERS = [4013, 3005, 4012];

export class Prison {
  /** The captured hero of each prisoner, by the prisoner's id. */
  readonly prisoners = new Map<number, number>();
  readonly capacity = 5;
  readonly maxRenown: number;
  questioned: { readonly id: number; readonly heroId: number; readonly maxHp: number; hp: number } | null = null;
  private lastId = 0;

  constructor(start: Start) {
    this.maxRenown = start === 'late' ? 80_000 : 5000;
    if (start !== 'new') for (const heroId of FIRST_PRISONERS) this.lockUp(heroId);
  }

  lockUp(heroId: number): void {
    // Numbers start at 1 and are not reused after a prisoner leaves, so an old id cannot come to
    // mean someone else. The same hero can be held twice.
    this.prisoners.set(++this.lastId, heroId);
  }
}
