/*
 * Answers the commands about pets: raising a star, saving and renaming queues, and release. It
 * also connects pets to the rest of the game, by turning pet cards into pets, adding to the
 * player's power and supplying the pets for the sides of a battle. Handlers check what they can
 * before they change anything, since a refusal leaves the function at once and undoes nothing.
 */
import { PropType } from '#core/const/PropType';
import {
  C_PET_QUEUE_RENAME,
  C_PET_QUEUE_SAVE,
  C_PET_UP_STAR,
  M_PET_LIST,
  M_PET_QUEUE_SAVE,
  M_PET_UP_STAR,
  PetQueuePosCmdVo,
} from '#hero/pet/messages';
import { C_PET_RELEASE, M_PET_RELEASE } from '#hero/petBuilding/messages';
import { amountsOf } from '#items/prop/amounts';
import { PROPS } from '../bag/Bag';
import { addItems, charge, onGive, onUse, sumUp } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';
import { baseAttack } from '../petBuilding/PetBase';
import { addPower } from '../power';
import { need, Refused } from '../refusal';
import { Armies } from '../warmapArmy/Armies';
import { mapOf } from '../zhengba/ContestMap';
import { PetCompanions } from './companions';
import { givePets, idsOf, needRoom, PET_KINDS, Pets, removePets, starRowOf, tellQueues } from './Pets';

declare module '../deeds' {
  interface DeedKinds {
    raisePet: 'stars gained, of the kind';
    releasePet: 'pets let go';
  }
}

/** A pet's blow as a share of its power. */
const ATTACK_SHARE = 0.25;
const NAME_LENGTH = 6;

/**
 * Gives 0 for anything that isn't a pet card, so the result also serves as the test for one.
 */
const kindOfCard = (tid: number): number =>
  PROPS[tid]?.type === PropType.PET ? Number(PROPS[tid]?.effectParam?.[0]) : 0;

const owned = (game: Game) => game.state(Pets).owned;
const petOf = (game: Game, id: number) => need(owned(game).get(id), Refused.GONE);
const queueOf = (game: Game, id: number) => need(game.state(Pets).queues.find((queue) => queue.id === id));
const inArmies = (game: Game) => [...game.state(Armies).all, ...mapOf(game).own].flatMap((army) => idsOf(army.pets));
/**
 * Can name a pet more than once, if it stands in several teams or armies.
 */
const inUse = (game: Game) => [
  ...inArmies(game),
  ...[...game.state(Heroes).teams.values()].flatMap((team) => idsOf(team.pets)),
];

function answerUpStar(game: Game, { id }: C_PET_UP_STAR): void {
  const pet = petOf(game, id);
  // The next star must have a row of its own, otherwise the pet is already at the top.
  need(starRowOf({ ...pet, star: pet.star + 1 }), Refused.AT_TOP);
  const costs = amountsOf(starRowOf(pet)?.item_cost);
  const busy = inUse(game);
  // Costs that are pet cards are paid with owned pets of that kind. The pets are just chosen here
  // and removed further down, once the other costs are paid.
  const eaten = costs
    .filter(({ tid }) => kindOfCard(tid))
    .flatMap(({ tid, count }) => {
      // Fodder has one star and is never the pet being raised, even if that is of the same kind.
      const fodder = [...owned(game).values()].filter(
        (other) => other !== pet && other.star === 1 && other.petId === kindOfCard(tid),
      );
      need(fodder.length >= count, Refused.NO_ITEMS);
      // Idle pets go first, as false sorts before true. If 2 are needed and 4 is in use while 7
      // and 9 are idle, 7 and 9 are eaten; 4 would go if 3 were needed.
      return fodder
        .map((other) => other.id)
        .sort((a, b) => Number(busy.includes(a)) - Number(busy.includes(b)))
        .slice(0, count);
    });
  // Paid before the fodder is removed, so a refusal here costs no pets.
  charge(
    game,
    costs.filter(({ tid }) => !kindOfCard(tid)),
  );
  if (eaten.length) removePets(game, eaten);
  pet.star++;
  game.send(M_PET_UP_STAR, { pet });
  reportDeed(game, 'raisePet', { of: pet.petId });
}

function answerQueueSave(game: Game, { id, posList }: C_PET_QUEUE_SAVE): void {
  const queue = queueOf(game, id.value);
  // Two pets of one kind can't share a queue: kinds 2, 2 and 5 make a set of 2 for 3 places, which
  // is refused. Looking up each pet also refuses ids that the player doesn't own.
  need(new Set(posList.map(({ sId }) => petOf(game, sId).petId)).size === posList.length);
  queue.posList = posList;
  game.send(M_PET_QUEUE_SAVE, queue);
}

function answerRelease(game: Game, { list }: C_PET_RELEASE): void {
  // An id that is sent twice would otherwise be paid for twice.
  const ids = [...new Set(list)];
  // Has to come before the removal, because the awards depend on the star of pets that are still
  // owned.
  const awardList = sumUp(ids.flatMap((id) => amountsOf(starRowOf(petOf(game, id))?.release_award)));
  // Just armies keep a pet from being released. One that stands in a team may go, and removePets
  // takes it out of there.
  need(!inArmies(game).some((id) => ids.includes(id)), Refused.BUSY);
  removePets(game, ids);
  addItems(game, awardList);
  game.send(M_PET_RELEASE, { awardList });
  reportDeed(game, 'releasePet', { count: ids.length });
}

export default function pets(game: Game): void {
  game.onEnter(() => {
    game.send(M_PET_LIST, { list: [...owned(game).values()] });
    tellQueues(game);
  });
  onGive(game, { type: PropType.PET }, ({ tid, count }) => givePets(game, kindOfCard(tid), count));
  // Using a card is refused when there is no room, while a pet that is given as an award is added
  // without that check.
  onUse(game, { type: PropType.PET }, ({ tid, count }) => {
    needRoom(game, count);
    givePets(game, kindOfCard(tid), count);
  });
  // Each pet in use counts once, however many teams and armies it is in. An id without a pet, such
  // as the 0 of an empty place, adds nothing.
  addPower(game, 'petFight', () =>
    [...new Set(inUse(game))].reduce((sum, id) => {
      const pet = owned(game).get(id);
      return sum + ((pet && starRowOf(pet)?.fight) ?? 0);
    }, 0),
  );
  // Leaves out empty places and pets without a star row, so the result can be shorter than the
  // list of places.
  game.rules(PetCompanions).of = (places) =>
    places.flatMap(({ sId = 0, pos }) => {
      const pet = owned(game).get(sId);
      const row = pet && starRowOf(pet);
      if (!pet || !row) return [];
      // The share is rounded before the bonus of the base is added: a fight of 1001 gives 250.25,
      // so 250 plus the bonus.
      const attack = Math.round(row.fight * ATTACK_SHARE) + baseAttack(game);
      return {
        pos,
        petId: pet.petId,
        petModelId: pet.petId,
        star: pet.star,
        skillId: row.skill_list_client[0],
        attack,
      };
    });
  game.onGm({ module: '灵兽', desc: '获得灵兽', cmd: 'add pet 编号', example: 'add pet 8' }, (id) => {
    if (PET_KINDS[id]) givePets(game, id);
  });

  game.on(C_PET_UP_STAR, (command) => answerUpStar(game, command));

  game.on(C_PET_QUEUE_SAVE, (command) => answerQueueSave(game, command), { posList: [new PetQueuePosCmdVo()] });

  game.on(C_PET_QUEUE_RENAME, ({ id, name }) => {
    // Refuses an empty name as well as one that is too long.
    need(name && name.length <= NAME_LENGTH);
    queueOf(game, id.value).name = name;
    tellQueues(game);
  });

  game.on(C_PET_RELEASE, (command) => answerRelease(game, command), { list: [0] });
}
