/*
 * Holds the player's pets and the saved queues, and offers the steps that other code uses to add,
 * count and remove them. Pets are referred to by id from teams, armies and queues, so removal has
 * to go through all of these and tell the client about each.
 */
import { rowsOf } from '#content/tables';
import { MAX_PETS_PARAM, type PetRow, type PetStarRow } from '#hero/pet/configs';
import { M_PET_ADD, M_PET_DEL, M_PET_QUEUE_INFO } from '#hero/pet/messages';
import type { Start } from '../../Account';
import type { Game } from '../Game';
import { Heroes, type Team } from '../hero/Heroes';
import { tellTeams } from '../hero/owning';
import { parameter } from '../parameter';
import { need } from '../refusal';
import { Armies, tellArmy } from '../warmapArmy/Armies';
import { mapOf, showContestArmy } from '../zhengba/ContestMap';

interface Pet {
  readonly id: number;
  readonly petId: number;
  star: number;
}

export const PET_KINDS = rowsOf<PetRow>('pet');
const STARS = Object.values(rowsOf<PetStarRow>('petStar'));
const TEXT_NO_ROOM = 7611070;

/** Kind and star. */
const LATE_PETS = [
  [1, 2],
  [2, 1],
  [2, 1],
  [2, 1],
  [3, 3],
  [3, 1],
  [3, 1],
  [4, 1],
  [4, 1],
  [5, 2],
  [6, 1],
  [7, 1],
  [8, 1],
];

export class Pets {
  readonly owned = new Map<number, Pet>();
  readonly queues = [1, 2, 3].map((id) => ({ id, name: '', posList: [] as Team['pets'] }));
  /**
   * Grows with each pet and is never lowered, so the id of a removed pet isn't given again. The
   * first id is 1.
   */
  private lastId = 0;

  constructor(start: Start) {
    if (start === 'late') for (const [petId, star] of LATE_PETS) this.add(petId, star);
  }

  add(petId: number, star = 1): Pet {
    const pet = { id: ++this.lastId, petId, star };
    this.owned.set(pet.id, pet);
    return pet;
  }
}

/**
 * Gives undefined if there is no row, which is how raising a pet finds out that it is at the top.
 */
export const starRowOf = ({ petId, star }: Omit<Pet, 'id'>): PetStarRow | undefined =>
  STARS.find((row) => row?.pet_id === petId && row.star === star);

/**
 * An empty place yields 0, which is no pet's id.
 */
export const idsOf = (places: Team['pets']): number[] => places.map(({ sId = 0 }) => sId);

/**
 * Doesn't check for room. A caller that has to respect the limit calls needRoom first.
 */
export function givePets(game: Game, petId: number, count = 1): void {
  game.send(M_PET_ADD, { petList: Array.from({ length: count }, () => game.state(Pets).add(petId)) });
}

export function needRoom(game: Game, count: number): void {
  // Filling the last place is allowed: with a limit of 100, 98 pets have room for 2 more but not
  // for 3.
  need(game.state(Pets).owned.size + count <= parameter(MAX_PETS_PARAM), TEXT_NO_ROOM);
}

export function tellQueues(game: Game): void {
  const list = game.state(Pets).queues;
  game.send(M_PET_QUEUE_INFO, { unlockNum: list.length, list });
}

/** The pets leave their teams, armies and saved queues too. */
export function removePets(game: Game, ids: readonly number[]): void {
  const { owned, queues } = game.state(Pets);
  const without = (places: Team['pets']) => places.filter(({ sId = 0 }) => !ids.includes(sId));
  // Changes the team and returns whether it has lost a pet, so that filter both removes the pets
  // and picks out the teams to report.
  const leave = (team: Pick<Team, 'pets'>): boolean => {
    const before = team.pets.length;
    team.pets = without(team.pets);
    return team.pets.length < before;
  };
  for (const id of ids) owned.delete(id);
  game.send(M_PET_DEL, { list: [...ids] });
  // The filter has to visit every team. Stopping at the first match, as some would, would leave
  // the pets in the later teams.
  if ([...game.state(Heroes).teams.values()].filter(leave).length) tellTeams(game);
  for (const army of game.state(Armies).all.filter(leave)) tellArmy(game, army);
  for (const army of mapOf(game).own.filter(leave)) showContestArmy(game, army);
  for (const queue of queues) queue.posList = without(queue.posList);
  tellQueues(game);
}
