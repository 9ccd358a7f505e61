import { FASTER_RESEARCH, SCIENCES, TOP_SCIENCE_LEVEL } from '#content/features/science/sciences';
import type { Start } from '../../Account';
import { nobilityFactor } from '../country/nobility';
import type { Game } from '../Game';
import { treasureFactor } from '../treasure/cityShare';

const WHOLE = 10_000;

export class Academy {
  readonly levels = new Map<number, number>();
  /** The ids of the running queues, by the science. */
  readonly running = new Map<number, number>();

  constructor(start: Start) {
    if (start === 'late') this.levels.set(FASTER_RESEARCH, TOP_SCIENCE_LEVEL);
  }

  levelOf(id: number): number {
    return this.levels.get(id) ?? 0;
  }
}

/** The bonus of a science at the player's level. */
export const scienceBonus = (game: Game, id: number): number => SCIENCES[id].step * game.state(Academy).levelOf(id);

/** The bonus as a factor, for a science that counts in percent. */
export const scienceFactor = (game: Game, id: number): number => 1 + scienceBonus(game, id) / WHOLE;

/**
 * How much of a resource the fields yield, with the science that improves them, the player's nobility and his
 * treasures.
 */
export function improvedYield(game: Game, tid: number, count: number): number {
  const id = Object.keys(SCIENCES)
    .map(Number)
    .find((id) => SCIENCES[id].yields === tid);
  const factor = (id ? scienceFactor(game, id) : 1) * nobilityFactor(game, tid) * treasureFactor(game, tid);
  return Math.round(count * factor);
}
