/*
 * Test tour visits for three views. They share their start options and the opening steps in
 * `ARMY`, and differ only in the steps that follow.
 */
import type { Visit } from '#test/tour/Visit';

const joined = { start: 'late', gm: ['join contest'] } satisfies Partial<Visit>;
const ARMY = ['争鼎', { wait: 4000 }, '待命', 'gBtnLookup'];
const FIRST_PLACE = '500,370';
const SETTLED = { wait: 500 };

export default [
  { name: 'ZhengbaEmbattlePanel', ...joined, steps: [...ARMY, SETTLED] },
  { name: 'ZhengbaEmbattleDistributeSoldierView', ...joined, steps: [...ARMY, 'gBtnDistribute', SETTLED] },
  { name: 'ZhengbaHeroSelectPanel', ...joined, steps: [...ARMY, FIRST_PLACE, FIRST_PLACE] },
] satisfies Visit[];
