/*
 * Gives the test tour its way to this view, starting from a tile.
 */
import type { Visit } from '#test/tour/Visit';
import { toTile } from '#test/tour/ways';

export default [
  { name: 'MapLandView', steps: [...toTile(122, 163), 'gGroupCollect > 确定', '收藏坐标', { until: '(122,163)' }] },
] satisfies Visit[];
