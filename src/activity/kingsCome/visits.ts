import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'KingsComePanel', start: 'late', steps: ['@RIGHT_TOP_ICON_CLICK=711'] },
  { name: 'with tasks left', start: 'middle', steps: ['@RIGHT_TOP_ICON_CLICK=711'] },
] satisfies Visit[];
