/*
 * Builds the level table of the terrace from formulas, with levels counted from 1.
 */
import { MoneyId } from '#core/money/MoneyId';
import type { PetBaseLevelRow } from '#hero/petBuilding/configs';
import { gains } from '../../pet/gains';
import { LEVELS_A_STEP, PetItem, STEPS } from '../../pet/kinds';

/**
 * Here risen is the level less one. Level 5 needs player level 20, gives fight 480, and costs 12
 * food and 5000 copper.
 */
export default Object.fromEntries(
  Array.from({ length: STEPS.length * LEVELS_A_STEP }, (_, risen): [number, PetBaseLevelRow] => [
    risen + 1,
    {
      lvl: risen + 1,
      need_player_lvl: 12 + 2 * risen,
      fight: 120 * risen,
      attr: gains(10 + 5 * risen),
      hero_attr: gains(3 * risen),
      item_cost: [
        { tid: PetItem.FOOD, num: 4 + 2 * risen },
        { tid: MoneyId.COPPER_COIN, num: 1000 * (risen + 1) },
      ],
    },
  ]),
);
