/*
 * Lets a player raise the pet base and passes what it yields on to the power and to the heroes'
 * attributes. Level and step take turns: levels rise until the current step's threshold is met,
 * and then the step has to go up before the level can rise again. Both shares are functions over
 * the current rows, so a raise needs no separate update of them.
 */
import { attsOf } from '#hero/att/atts';
import {
  C_PET_BASE_LEVEL_UP,
  C_PET_BASE_STEP_UP,
  M_PET_BASE_INFO,
  M_PET_BASE_LEVEL_UP,
  M_PET_BASE_STEP_UP,
} from '#hero/petBuilding/messages';
import { amountsOf } from '#items/prop/amounts';
import { charge } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { addHeroShare } from '../hero/attributes';
import { tellHeroes } from '../hero/owning';
import { addPower } from '../power';
import { need, Refused } from '../refusal';
import { sum } from '../sum';
import { BASE_LEVELS, BASE_STEPS, baseRowsOf, PetBase } from './PetBase';

declare module '../deeds' {
  interface DeedKinds {
    raisePetBase: 'levels gained';
  }
}

export default function petBase(game: Game): void {
  const base = () => game.state(PetBase);
  // With an `unlock_lvl` of 10, level 9 may still be raised, while level 10 waits for the next
  // step. A step without a row counts as reached.
  const isAtStep = () => base().level >= (BASE_STEPS[base().step]?.unlock_lvl ?? 0);

  game.onEnter(() => game.send(M_PET_BASE_INFO, base()));
  addPower(game, 'petFight', () => sum(baseRowsOf(game), ({ fight }) => fight));
  addHeroShare(game, () =>
    baseRowsOf(game)
      .flatMap(({ hero_attr }) => attsOf(hero_attr))
      .filter(({ value }) => value),
  );

  game.on(C_PET_BASE_LEVEL_UP, () => {
    // `AT_TOP` covers two cases: the step's threshold has been met, or the level has no row.
    const row = need(!isAtStep() && BASE_LEVELS[base().level], Refused.AT_TOP);
    need(game.player.mainCityLv.value >= row.need_player_lvl, Refused.LEVEL);
    charge(game, amountsOf(row.item_cost));
    base().level++;
    game.send(M_PET_BASE_LEVEL_UP, { level: base().level });
    tellHeroes(game);
    reportDeed(game, 'raisePetBase');
  });

  game.on(C_PET_BASE_STEP_UP, () => {
    // The next step's row only has to exist. The price is read below from the row of the step
    // being left.
    need(BASE_STEPS[base().step + 1], Refused.AT_TOP);
    need(isAtStep(), Refused.NOT_MET);
    charge(game, amountsOf(BASE_STEPS[base().step]?.item_cost));
    base().step++;
    game.send(M_PET_BASE_STEP_UP, { step: base().step });
    tellHeroes(game);
  });
}
