/*
 * Builds the star table, one row per kind and star, with strength, skill, cost and release award.
 */
import type { PetStarRow } from '#hero/pet/configs';
import { cardOf, KINDS, PetItem, STARS, skillOf } from '../kinds';

/**
 * Keys stay distinct while stars are below 100. Quality 5 at star 3 gives fight 2000, costs 2
 * cards and 30 pills, and releases 27 pills and 18 shells.
 */
export default Object.fromEntries(
  KINDS.flatMap(({ id, quality }) =>
    STARS.map((star): [number, PetStarRow] => [
      100 * id + star,
      {
        pet_id: id,
        star,
        fight: 20 * quality ** 2 * (star + 1),
        skill_list_client: [skillOf(id) + star],
        item_cost: [
          { tid: cardOf(id), num: Math.ceil(star / 2) },
          { tid: PetItem.PILL, num: 2 * quality * star },
        ],
        release_award: [
          { tid: PetItem.PILL, num: (quality - 2) * star ** 2 },
          { tid: PetItem.SHELL, num: 2 * (quality - 2) * star },
        ],
      },
    ]),
  ),
);
