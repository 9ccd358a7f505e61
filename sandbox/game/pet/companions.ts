import type { Side } from '../battle/Side';
import type { Game } from '../Game';
import type { Team } from '../hero/Heroes';

/**
 * The pets import teams and armies, and these import the sides of battles. So the sides can't import the pets, which
 * register here instead.
 */
export class PetCompanions {
  of: (places: Team['pets']) => Side['pets'] = () => [];
}

export const petsOfPlaces = (game: Game, places: Team['pets'] = []): Side['pets'] =>
  game.rules(PetCompanions).of(places);
