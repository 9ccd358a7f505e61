/*
 * Makes each piece from three of the quality below, for four types.
 */
import type { EquipComposeRow } from '#items/forge/compose/EquipComposeManager';

export default Object.fromEntries(
  [1, 2, 3, 4].flatMap((type) =>
    [2, 3, 4, 5, 6].map((quality): [number, EquipComposeRow] => {
      const tid = 115000 + 100 * type + quality;
      // Quality 2 gives 1, quality 6 gives 81: a `cost` of 4050.
      const worth = 3 ** (quality - 2);
      return [tid, { type, materialTid: tid - 1, count: 3, cost: 50 * worth, cost2: 100 * worth }];
    }),
  ),
);
