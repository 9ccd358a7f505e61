/*
 * Lists the taps by which a tour reaches two windows.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'HeroCombination', steps: ['gBtnHero > cell:3010 > gBtnFetter'] },
  { name: 'HeroArmyRelationTips', steps: ['gBtnHero > cell:3010 > gGroupArmyType'] },
] satisfies Visit[];
