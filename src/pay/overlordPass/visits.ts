import type { Visit } from '#test/tour/Visit';

const PASS = '@RIGHT_TOP_ICON_CLICK=728';

export default [
  { name: 'OverlordPanel', steps: [PASS] },
  { name: 'OverlordLevelPanel', steps: [PASS, 'gBtnBox'] },
  { name: 'OverlordPayPanel', steps: [PASS, 'gBtnMore'] },
] satisfies Visit[];
