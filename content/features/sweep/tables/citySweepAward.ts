/*
 * Lists the sweep awards for levels 1 to 100; level 10 brings 20 and 300.
 */
import type { SweepAwardRow } from '#pve/campaign/data/rows';

const LEVELS = Array.from({ length: 100 }, (_, at) => at + 1);

export default Object.fromEntries(
  LEVELS.map((level): [number, SweepAwardRow] => [level, { my_exp: 10 + level, hero_exp: 100 + 20 * level }]),
);
