import type { CityHeroStatus } from '#pve/captives/CityHeroStatus';
import type { Game } from '../Game';

export class Captives {
  /** The captured heroes. One who has been persuaded or released stays here until the client has been told. */
  readonly held = new Map<number, CityHeroStatus>();
  /** The heroes who are sure to be persuaded. */
  readonly willing = new Set<number>();
  releasedToday = 0;
}

class PrisonRules {
  readonly all: ((heroId: number) => void)[] = [];
}

/**
 * Registers what happens to a hero who goes to the prison. `takeOver` may refuse, since it runs before anything
 * changes.
 */
export function onImprison(game: Game, takeOver: (heroId: number) => void): void {
  game.rules(PrisonRules).all.push(takeOver);
}

export function imprison(game: Game, heroId: number): void {
  for (const takeOver of game.rules(PrisonRules).all) takeOver(heroId);
}
