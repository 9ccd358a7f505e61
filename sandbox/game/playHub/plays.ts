import type { Game } from '../Game';

export class PlayCounts {
  /** By the id of the play's function. */
  readonly left = new Map<number, () => number>();
}

/** Says how often the player may still enter the play that stands for a function. */
export function countPlay(game: Game, systemId: number, left: () => number): void {
  game.rules(PlayCounts).left.set(systemId, left);
}
