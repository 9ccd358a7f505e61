import type { Visit } from '#test/tour/Visit';

const PANEL = '@OPEN_GET_FAMOUS_HERO_PANEL';

export default [
  { name: 'GetFamousHeroPanel', start: 'late', steps: [PANEL] },
  {
    name: 'GetFamousHeroResultPanel',
    start: 'late',
    steps: [PANEL, '@OPEN_GET_FAMOUS_HERO_RESULT_PANEL={"index":1,"showAnimation":true}', { wait: 1200 }],
  },
] satisfies Visit[];
