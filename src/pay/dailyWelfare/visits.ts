/*
 * Describes how a tour reaches the page and the contents window.
 */
import type { Visit } from '#test/tour/Visit';

const OPEN = 'icon:WELFARE_ICON > 每日福利';

export default [
  { name: 'DailyWelfarePackPanel', steps: [OPEN] },
  { name: 'DailyWelfarePropView', steps: [OPEN, 'gImgBox'] },
] satisfies Visit[];
