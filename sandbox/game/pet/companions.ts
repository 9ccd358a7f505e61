import type { Side } from '../battle/Side';
import type { Game } from '../Game';
import type { Team } from '../hero/Heroes';

/** Sides are made below the pets, which know of teams and armies; so the pets register here. */
export class PetCompanions {
  of: (places: Team['pets']) => Side['pets'] = () => [];
}

export const petsOfPlaces = (game: Game, places: Team['pets'] = []): Side['pets'] =>
  game.rules(PetCompanions).of(places);
