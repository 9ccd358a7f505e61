/*
 * Runs the nests in which pet eggs hatch, from opening a nest to taking out the pet, and composes
 * eggs from other items. A nest first meets its city level, is then unlocked for gold unless it
 * was free, takes one egg, and is emptied when the pet is drawn. Handlers change the nest in the
 * game's state and send that same object, so the change has to come before the message.
 */
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import type { PetHatchEggCfgVo, PetHatchEggComposeCfgVo, PetHatchNestCfgVo } from '#hero/petBuilding/configs';
import {
  C_PET_HATCH_ADD_EGG,
  C_PET_HATCH_COMPOSE,
  C_PET_HATCH_TAKE_AWARD,
  C_PET_HATCH_UNLOCK,
  M_PET_HATCH_ADD_EGG,
  M_PET_HATCH_COMPOSE,
  M_PET_HATCH_INFO,
  M_PET_HATCH_TAKE_AWARD,
  M_PET_HATCH_UNLOCK,
  M_PET_HATCH_UPDATE,
} from '#hero/petBuilding/messages';
import { charge, costsOf, giveItems } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { givePets, needRoom } from '../pet/Pets';
import { need, Refused } from '../refusal';

declare module '../deeds' {
  interface DeedKinds {
    hatchPet: 'pets hatched, of the kind';
  }
}

const NESTS = rowsOf<PetHatchNestCfgVo & { level: number }>('petNest');
const EGGS = rowsOf<PetHatchEggCfgVo & { odds: readonly { petId: number; weight: number }[] }>('petEgg');
const COMPOSING = rowsOf<PetHatchEggComposeCfgVo>('petEggCompose');

class Nests {
  /**
   * A nest that costs no gold starts unlocked. The numbers 0 and 1 serve as flags, and an `eggId`
   * of 0 marks an empty nest.
   */
  readonly all = Object.entries(NESTS).map(([id, row]) => ({
    id: Number(id),
    unlocked: Number(!row?.needGold),
    complete: 0,
    eggId: 0,
    endTime: 0,
  }));
}

export default function hatch(game: Game): void {
  const nests = () => game.state(Nests).all;
  const nestOf = (id: number) => need(nests().find((nest) => nest.id === id));
  /** Returns the nests whose condition has just been met. */
  const judge = () => {
    // Nests already marked are left out, so a nest is reported once and stays complete afterwards.
    const met = nests().filter(
      ({ id, complete }) => !complete && game.player.mainCityLv.value >= (NESTS[id]?.level ?? 0),
    );
    for (const nest of met) nest.complete = 1;
    return met;
  };

  game.onEnter(() => {
    // Has to run before the list is sent, so that it shows nests whose level was reached in the
    // meantime. The result is not needed, as the whole list goes out.
    judge();
    game.send(M_PET_HATCH_INFO, { list: nests() });
  });
  game.onChange(() => {
    const list = judge();
    if (list.length) game.send(M_PET_HATCH_UPDATE, { list });
  });

  game.on(C_PET_HATCH_UNLOCK, ({ id }) => {
    const nest = nestOf(id.value);
    need(!nest.unlocked && nest.complete, Refused.NOT_MET);
    charge(game, [{ tid: MoneyId.GOLD_COIN, count: NESTS[nest.id]?.needGold ?? 0 }]);
    nest.unlocked = 1;
    game.send(M_PET_HATCH_UNLOCK, { nest });
  });

  game.on(C_PET_HATCH_ADD_EGG, ({ id, eggId }) => {
    const nest = nestOf(id.value);
    const { hatchTime } = need(EGGS[eggId], Refused.UNUSABLE);
    // `BUSY` is the answer both for a locked nest and for one that already holds an egg.
    need(nest.unlocked && !nest.eggId, Refused.BUSY);
    charge(game, [{ tid: eggId, count: 1 }]);
    // Rounding up keeps the end a whole number if `hatchTime` is one: at 1000.4 with a `hatchTime`
    // of 60 it is 1061, and the pet can be taken from 1060 on.
    Object.assign(nest, { eggId, endTime: Math.ceil(game.now()) + hatchTime });
    game.send(M_PET_HATCH_ADD_EGG, { nest });
  });

  game.on(C_PET_HATCH_TAKE_AWARD, ({ id }) => {
    const nest = nestOf(id.value);
    const { odds } = need(EGGS[nest.eggId], Refused.GONE);
    // The client's clock may be a moment ahead.
    need(game.now() >= nest.endTime - 1, Refused.TOO_EARLY);
    // Room is checked before the draw and before the nest is cleared, so a player without room
    // keeps the egg.
    needRoom(game, 1);
    const { petId } = game.chance.draw(odds, ({ weight }) => weight);
    Object.assign(nest, { eggId: 0, endTime: 0 });
    givePets(game, petId);
    game.send(M_PET_HATCH_TAKE_AWARD, { nest, petId });
    reportDeed(game, 'hatchPet', { of: petId });
  });

  game.on(C_PET_HATCH_COMPOSE, ({ tid, num }) => {
    // A count of zero or less is refused here, since it would make the amounts charged below zero
    // or negative.
    const { needTid, needNum, assetsType, assetsNum } = need(num > 0 && COMPOSING[tid]);
    charge(game, [{ tid: needTid, count: needNum * num }, ...costsOf([{ type: assetsType, val: assetsNum * num }])]);
    game.send(M_PET_HATCH_COMPOSE, { tid, num });
    giveItems(game, [{ tid, count: num }]);
  });
}
