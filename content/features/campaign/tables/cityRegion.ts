/*
 * Builds the region table, keyed by the index in REGIONS.
 */
import type { RegionRow } from '#pve/campaign/data/rows';
import { ROAD, regionOf } from '../road';

const REGIONS = [
  ['黄巾之乱', 4003, [190, 700]],
  ['群雄讨董', 4004, [430, 480]],
  ['官渡之战', 4005, [220, 250]],
] as const;

/**
 * The index must agree with what regionOf returns, since it picks the stops for citylist;
 * reordering REGIONS would swap their cities. The flag sits beside the region: [190, 700] gives
 * [234, 616].
 */
export default Object.fromEntries(
  REGIONS.map(([name, hero, [x, y]], id): [number, RegionRow] => [
    id,
    {
      name,
      hero,
      citylist: ROAD.filter((stop) => regionOf(stop.id) === id).map((stop) => stop.id),
      citymap: id + 1,
      talkList: [],
      y_offset: 0,
      map_position: [x, y],
      flag_position: [x + 44, y - 84],
      type: 1,
      res_id: id + 1,
      show_drop: '',
      loop_award: '',
    },
  ]),
);
