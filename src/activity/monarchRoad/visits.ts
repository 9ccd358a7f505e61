import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'MonarchRoadView', start: 'late', steps: ['@RIGHT_TOP_ICON_CLICK=737', { wait: 800 }] },
  { name: 'MonarchRoadBox', start: 'late', steps: ['@RIGHT_TOP_ICON_CLICK=737', '@OPEN_KING_ROAD_BOX_AWARD=1'] },
] satisfies Visit[];
