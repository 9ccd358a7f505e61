/*
 * Keeps each area's central town if it is a CITY_RES, keyed by its id. A town of level 65 gives 50
 * points.
 */
import { MapType } from '#core/const/MapType';
import { AREAS, TOWNS } from '../../warmap/land';

const chiefs = AREAS.flatMap(({ center_city }) =>
  TOWNS.filter(({ id, type }) => id === center_city && type === MapType.CITY_RES),
);

export default Object.fromEntries(
  chiefs.map(({ id, x, y, level, mini_map_seq }) => [id, { x, y, seq: mini_map_seq, points: 10 * (level - 60) }]),
);
