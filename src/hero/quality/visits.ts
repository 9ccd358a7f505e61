/*
 * Lists the taps and drags by which the tour reaches the windows of the quality step.
 */
import type { Visit } from '#test/tour/Visit';

const OPEN = 'building:UPGRADE_QUALITY_SCHOOL > cell:2010';

/**
 * The last visit has no `late` start, and its drag moves up by 730 to bring further steps into
 * view.
 */
export default [
  { name: 'HeroUpgradeQualityTabView', start: 'late', steps: [OPEN] },
  { name: 'HeroUpgradeQualitySoulSelectPanel', start: 'late', steps: [OPEN, 'gMaterialGrid2', 'gBtnOneKey'] },
  { name: 'HeroUpgradeQualitySkillSelectPanel', start: 'late', steps: [OPEN, 'gGroupSkill'] },
  { name: 'HeroUpgradeQualityPreviewPanel', start: 'late', steps: [OPEN, 'gGroupPriview'] },
  {
    name: 'quality steps that are still locked',
    steps: ['building:UPGRADE_QUALITY_SCHOOL', { drag: ['320,930', '320,200'] }],
  },
] satisfies Visit[];
