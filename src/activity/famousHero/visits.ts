import type { Visit } from '#test/tour/Visit';

const PANEL = 'icon:GET_FAMOUS_HERO';

export default [
  { name: 'GetFamousHeroPanel', start: 'late', steps: [PANEL] },
  {
    name: 'GetFamousHeroResultPanel',
    start: 'late',
    steps: [PANEL, '125,866', { wait: 1200 }],
  },
] satisfies Visit[];
