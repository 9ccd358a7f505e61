/*
 * Builds the battle positions of the contest's cities, keyed by city id and facing. Positions are
 * points in the city's picture, offset from the spot that lies on its place on the map, and the
 * two facings of a city share one row.
 */
import { ModelDir } from '#core/model/ModelDir';
import type { BattlePosRow } from '#pvp/zhengba/data/configs';
import { CITIES, LOOKS } from '../../layout';

const ARCHER = 7628001;
/** The lord's own troop, and the archers behind it. */
const FORMATION = [
  [0, 0],
  [-78, -4],
  [-8, 52],
  [-56, 34],
  [-104, 30],
].map(([x, y]) => ({ x, y, model_id: ARCHER }));

export default Object.fromEntries(
  CITIES.flatMap(({ id, type }) => {
    const { x, y, w } = LOOKS[type];
    const at = (dx: number, dy: number) => [x + dx, y + dy];
    const duelist = (side: number, dx: number, dy: number) => [at(dx + side * 90, dy), at(dx + side * 50, dy)];
    // A capital, with w 440 and its spot at (220, 210), gets attack_pos (-150, 360) and (-10,
    // 280).
    const row: BattlePosRow = {
      attack_formation: FORMATION,
      guard_formation: FORMATION.slice(0, 1),
      attack_pos: [at(-w / 2 - 150, 150), at(-w / 2 - 10, 70)],
      guard_pos: [at(0, 0)],
      single_attack_pos1: duelist(-1, 176, 130),
      single_guard_pos1: duelist(1, 176, 130),
      single_attack_pos2: duelist(-1, w / 2 + 130, -30),
      single_guard_pos2: duelist(1, w / 2 + 130, -30),
    };
    return [ModelDir.LEFT_DOWN, ModelDir.LEFT].map((dir) => [10 * id + dir, row]);
  }),
);
