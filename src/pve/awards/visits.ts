/*
 * Lists the tours that reach both award windows from the map, one of them without any passed
 * cities.
 */
import type { Visit } from '#test/tour/Visit';

const gm = ['pass cities 4'];
const MAP = ['征战', { until: '下一城' }, { wait: 800 }];

export default [
  { name: 'CityPassAwardView', gm, steps: [...MAP, 'gBtnAward', { wait: 500 }] },
  { name: 'ChapterAwardRecView', gm, steps: [...MAP, 'gBtnChapter'] },
  { name: 'a chapter that is not finished', steps: [...MAP, 'gBtnChapter'] },
] satisfies Visit[];
