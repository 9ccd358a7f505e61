/*
 * Describes four visits of the test tour to fight screens; three extend the common opening steps
 * in `begun` with steps of their own.
 */
import type { Visit } from '#test/tour/Visit';

const begun = [{ until: '跳过' }, { wait: 1300 }];

export default [
  { name: 'FightUI', gm: ['fight series'], steps: begun },
  { name: 'FightTiredTips', gm: ['fight rich 2'], steps: [...begun, 'gAttTired', { wait: 400 }] },
  { name: 'HeroAdviserSkillTips', gm: ['fight rich 3'], steps: [...begun, 'gAttAdviser'] },
  { name: 'FightComboSkillList', gm: ['fight rich 4'], steps: [...begun, '60,280', { wait: 300 }] },
] satisfies Visit[];
