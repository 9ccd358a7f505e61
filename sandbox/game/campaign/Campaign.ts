import { rowsOf } from '#content/tables';
import { CityState } from '#pve/campaign/data/constants';
import { M_CITY_UPDATE } from '#pve/campaign/data/messages';
import type { CityRow } from '#pve/campaign/data/rows';
import type { Start } from '../../Account';
import type { Amount } from '../bag/Bag';
import type { Outcome } from '../battle/makeBattle';
import type { Game } from '../Game';
import type { Values } from '../records';

export const CITIES = rowsOf<CityRow>('city');
/** The cities' ids in the order of attack. */
export const ROAD = Object.keys(CITIES).map(Number);
const SWEEPS_A_DAY = 10;

/** A city that the player has taken. */
interface TakenCity {
  star: number;
  sweepCount: number;
  maxSweepCount: number;
  sweepBuyCount: number;
}

export const freshCity = (star: number): TakenCity => ({
  star,
  sweepCount: 0,
  maxSweepCount: SWEEPS_A_DAY,
  sweepBuyCount: 0,
});

export class Campaign {
  /** How the next battle has to end, since the tutorial leaves nothing to chance. Null for any other battle. */
  fate: boolean | null = null;
  /** The cities that the player has taken, by id, in the order in which he has taken them. */
  readonly taken = new Map<number, TakenCity>();

  constructor(start: Start) {
    if (start === 'late') for (const id of ROAD) if (CITIES[id]!.region_id === 0) this.taken.set(id, freshCity(3));
  }

  /** The city that is to be attacked next. */
  get next(): number | undefined {
    return ROAD[this.taken.size];
  }

  /** The row of the last city taken, which decides the income. */
  get furthest(): CityRow | undefined {
    return CITIES[ROAD[this.taken.size - 1] ?? 0];
  }

  recordOf(id: number): Values<M_CITY_UPDATE> {
    const taken = this.taken.get(id);
    const ahead = id === this.next ? CityState.OPEN : CityState.LOCK;
    return { id, heroId: CITIES[id]!.heroid, state: taken ? CityState.PASS : ahead, ...taken };
  }
}

export function tellCity(game: Game, id: number): void {
  game.send(M_CITY_UPDATE, game.state(Campaign).recordOf(id));
}

interface CityWin {
  readonly cityId: number;
  /** True if the player has taken the city for the first time. */
  readonly isFirst: boolean;
  readonly outcome: Outcome;
  readonly awards: Amount[];
}

export class WinRules {
  readonly all: ((win: CityWin) => void)[] = [];
}

/**
 * Registers what else a won battle brings. It runs when the fight has been sent, the city counted and its drop paid.
 */
export function onCityWin(game: Game, act: (win: CityWin) => void): void {
  game.rules(WinRules).all.push(act);
}
