import type { Side } from '../battle/Side';
import type { Game } from '../Game';
import type { Team } from '../hero/Heroes';

/**
 * The pets know of teams and armies, which are built on the sides of a battle. So the sides can't import the pets, and
 * these register here.
 */
export class PetCompanions {
  of: (places: Team['pets']) => Side['pets'] = () => [];
}

export const petsOfPlaces = (game: Game, places: Team['pets'] = []): Side['pets'] =>
  game.rules(PetCompanions).of(places);
