/*
 * Lists the contest's screens for the tour, each with the steps that lead to it.
 */
import type { Visit } from '#test/tour/Visit';

const start = 'late';
const gm = ['join contest'];
const ENTER = ['争鼎', { wait: 3000 }];
/** A point on the minimap. */
const MIDDLE_OF_THE_SOUTH = '550,206';
/**
 * Carries the order's data as JSON, so the march starts without taps on a city.
 */
const MARCH = '@SEND_ZHENGBA_DISPATCH_ARMY={"cityId":20124,"formationId":2}';

export default [
  { name: 'ZhengbaMapView', start, gm, steps: ENTER },
  {
    name: 'ZhengbaCityOpView',
    start,
    gm,
    steps: [...ENTER, MIDDLE_OF_THE_SOUTH, { wait: 800 }, '江陵', { wait: 500 }],
  },
  { name: 'a march and its menu', start, gm, steps: [...ENTER, MARCH, { wait: 4000 }, '52,266'] },
] satisfies Visit[];
