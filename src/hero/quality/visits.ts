import type { Visit } from '#test/tour/Visit';

const OPEN = '@OPEN_HERO_UPGRADE_QUALITY_PANEL={"tabIndex":0,"params":[2010,7]}';

export default [
  { name: 'HeroUpgradeQualityTabView', start: 'late', steps: [OPEN] },
  { name: 'HeroUpgradeQualitySoulSelectPanel', start: 'late', steps: [OPEN, 'gMaterialGrid2', 'gBtnOneKey'] },
  { name: 'HeroUpgradeQualitySkillSelectPanel', start: 'late', steps: [OPEN, 'gGroupSkill'] },
  { name: 'HeroUpgradeQualityPreviewPanel', start: 'late', steps: [OPEN, 'gGroupPriview'] },
  {
    name: 'quality steps that are still locked',
    steps: ['@OPEN_HERO_UPGRADE_QUALITY_PANEL', { drag: ['320,930', '320,200'] }],
  },
] satisfies Visit[];
