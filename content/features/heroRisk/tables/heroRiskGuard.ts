/*
 * Fills the square board of each of five floors with guards from the roster, ten levels higher on
 * each floor.
 */
import { BOARD_SIDE, guardIdOf } from '#pve/heroRisk/constants';
import { ROSTER } from '../../hero/roster';

export default Object.fromEntries(
  [1, 2, 3, 4, 5].flatMap((floor) => {
    const pool = ROSTER.filter(({ quality }) => quality === floor + 1 || quality === floor + 2);
    return Array.from({ length: BOARD_SIDE ** 2 }, (_, at) => {
      // The remainder starts the pool again when it runs out; an empty pool would throw here.
      const { id, quality } = pool[(at + floor) % pool.length];
      return [guardIdOf(floor, at + 1), { heroId: id, level: 10 * floor + 10, color: quality }];
    });
  }),
);
