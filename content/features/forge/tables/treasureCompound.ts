/*
 * Works out the time and materials for forging each treasure.
 */
import type { TreasureCompoundRow } from '#items/forge/recipes';
import { materialId, TREASURES } from '../catalogue';

const SECONDS = [50, 900, 3600, 14400, 43200];

export default Object.fromEntries(
  TREASURES.map(({ tid, suit, suitName, rank }): [number, TreasureCompoundRow] => {
    // Five ranks share four material grades, so the top two both use grade 3.
    const grade = Math.min(rank, 3);
    const materials = [
      ...(rank ? [{ tid: tid - 1, num: 1 }] : []),
      { tid: materialId(0, grade), num: 2 + 2 * suit + rank },
      { tid: materialId(1, grade), num: 1 + suit + rank },
    ];
    return [
      tid,
      {
        suit,
        suit_name: suitName,
        need_time: SECONDS[rank] * suit,
        material_list: Object.fromEntries(materials.map((material, i) => [i + 1, material])),
      },
    ];
  }),
);
