/*
 * Tour visits to the advance window, one before and one at the last tier.
 */
import type { Visit } from '#test/tour/Visit';

const of = (heroId: number) => [`gBtnHero > cell:${heroId} > gEquip_1 > 培养`, { wait: 800 }];

export default [
  { name: 'EquipAdvancePanel', steps: [...of(2010), 'gBtnStrengthen', { wait: 1500 }, 'gBtnAdvance'] },
  { name: 'at the last tier', start: 'late', steps: [...of(2003), 'gBtnAdvance'] },
] satisfies Visit[];
