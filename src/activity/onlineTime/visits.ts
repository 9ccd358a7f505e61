/*
 * Tells the tour how to reach both views, with an hour skipped beforehand.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'OnlineTimeView', gm: ['skip hours 1'], steps: ['icon:WELFARE_ICON > 在线有礼'] },
  { name: 'OnLineAwardBtn', gm: ['skip hours 1'], steps: ['征战', { wait: 2000 }] },
] satisfies Visit[];
