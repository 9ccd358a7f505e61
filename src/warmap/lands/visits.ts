import type { Visit } from '#test/tour/Visit';

const bookmark = (x: number, y: number) => `@MAP_COLLECT_CHANGE={"type":1,"targetX":${x},"targetY":${y}}`;
const BOOKMARKS = [bookmark(122, 163), bookmark(122, 161), bookmark(124, 163), bookmark(121, 161)];

export default [
  { name: 'MapLandView', steps: [...BOOKMARKS, 'gBtnWarMap', { wait: 2500 }, '收藏坐标', { until: '(122,163)' }] },
] satisfies Visit[];
