/*
 * Lists what the search offers, numbered from 1 in the order of KINDS. Highest levels come from
 * TOP_LEVELS, so the search follows the map.
 */
import { MapType } from '#core/const/MapType';
import { TOP_LEVELS } from '../../warmap/manors';

const KINDS = [
  [MapType.MONSTER, '流寇', '剿灭流寇，可得资源与材料'],
  [MapType.FARM, '农田', '派部队采集农田，可得粮食'],
  [MapType.WOOD, '林场', '派部队采集林场，可得木材'],
  [MapType.ORE, '石矿', '派部队采集石矿，可得石料'],
  [MapType.VILLAGE, '村庄', '占领村庄，可按时收取贡品'],
] as const;

export default Object.fromEntries(
  KINDS.map(([type, name, desc], at) => [at + 1, { type, name, desc, minlvl: 1, maxlvl: TOP_LEVELS[type] }]),
);
