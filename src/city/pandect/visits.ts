/*
 * The first visit passes through the main building and a camp before opening the overview; the
 * second drags the list up to its end.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  {
    name: 'PandectPanel',
    steps: [
      'building:MAINCITY > gBtnLevelUp > gBtnStudy',
      { wait: 500 },
      'building:CAMP > gBtnEnter > gBtnRecruit',
      'gBtnClose',
      'gBtnQueue',
      { wait: 6000 },
    ],
  },
  {
    name: 'the overview at its end',
    start: 'late',
    steps: ['gBtnQueue', { wait: 600 }, { drag: ['200,880', '200,100'] }, { wait: 1000 }],
  },
] satisfies Visit[];
