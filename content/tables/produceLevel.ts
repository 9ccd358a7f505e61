/*
 * Builds a row for each kind and level, keyed by type × 100 + level. Before rounding, the hourly
 * yield is one `count` at level 1 and grows by half a `count` per level.
 */
import type { ProduceLvRow } from '#city/produce/ProduceLvCfgVo';
import { costOf, LEVELS, rounded, YIELDS } from '../city/economy';

/** A building is full after this many hours. */
const HOURS = 8;

const rows = Object.entries(YIELDS).flatMap(([kind, { tid, count }]) =>
  LEVELS.map((level): ProduceLvRow => {
    const type = Number(kind);
    const hourly = rounded(count * (0.5 + level / 2));
    const award = [{ tid, count: hourly }];
    return {
      type,
      taget_lv: level,
      cost: costOf(type * 1000, level),
      award,
      capacity: [{ tid, count: hourly * HOURS }],
    };
  }),
);

export default Object.fromEntries(rows.map((row) => [row.type * 100 + row.taget_lv, row]));
