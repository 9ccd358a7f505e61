/*
 * Describes the contest's one scene: its size, zoom limits and cities, with a default position
 * close to 宛城.
 */
import { CONTEST_SCENE, MAP_HEIGHT, MAP_WIDTH } from '#pvp/zhengba/data/constants';
import { CITIES } from '../layout';

export default {
  [CONTEST_SCENE]: {
    name: '九州',
    width: MAP_WIDTH,
    height: MAP_HEIGHT,
    fov: 1.4,
    min_fov: 1,
    max_fov: 2,
    def_x: 2500,
    def_y: 3200,
    speed: 80,
    city_ids: CITIES.map(({ id }) => id),
    is_drag: 1,
    is_minmap: 1,
  },
};
