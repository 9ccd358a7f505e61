/*
 * Tour stops in the first battle, where a hero speaks and where the player answers, each awaited
 * by its words.
 */
import type { Visit } from '#test/tour/Visit';

const FIRST_BATTLE = 'gBtnRegion > gBtnAttack > gBtnAttack';

export default [
  { name: 'DialogView', steps: [FIRST_BATTLE, { until: '快快退去！', within: 20_000 }] },
  {
    name: 'the player answers',
    gm: ['set level 11'],
    steps: [{ clear: true }, FIRST_BATTLE, { until: '随我破敌！', within: 30_000 }],
  },
] satisfies Visit[];
