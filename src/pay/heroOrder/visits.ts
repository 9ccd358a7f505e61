/*
 * Lists tour stops that begin with ORDER: the view itself, its levels and its advance panel.
 */
import type { Visit } from '#test/tour/Visit';

const ORDER = 'icon:GOD_HERO_COMING > 神将令';

export default [
  { name: 'GodHeroOrderView', steps: [ORDER] },
  { name: 'its levels', steps: [ORDER, '等级奖励'] },
  { name: 'GodHeroOrderAdvancePanel', steps: [ORDER, 'gBtnAdvance'] },
] satisfies Visit[];
