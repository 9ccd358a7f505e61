import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'HeroCombination', steps: ['@OPEN_HERO_FETTER_VIEW=3010'] },
  { name: 'HeroArmyRelationTips', steps: ['@OPEN_HERO_ARMY_RELATION_TIPS'] },
] satisfies Visit[];
