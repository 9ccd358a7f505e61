/*
 * Lists the routes by which a tour reaches the views of the beauty home. Routes share the prefixes
 * HOME and HER, so changing one of these moves every route built on it. The list is type-checked
 * by `satisfies`.
 */
import type { Visit } from '#test/tour/Visit';

const HOME = 'building:BEAUTYHOME';
const HER = [HOME, '160,380'];

export default [
  { name: 'BeautyHomeMadeView', steps: [HOME] },
  { name: 'nobody', start: 'new', gm: ['set level 9'], steps: ['领取奖励', HOME] },
  { name: 'BeautyHomeOnlyPanel', steps: HER },
  { name: 'BeautyHomeGrantAwardPanel', steps: [...HER, 'gBtnGift'] },
  { name: 'BeautyHomeSkillPanel', steps: [...HER, 'gBtnSkills'] },
  { name: 'BeautyHomeCatchInfoPanel', steps: [HOME, '营救'] },
  { name: 'AlertProp', steps: [HOME, '探望'] },
  { name: 'BeautyHomeSummonSuccesPanel', steps: [HOME, 'gBtnSummon', { wait: 700 }] },
  { name: 'BeautyHomeCatchPanel', steps: [HOME, '俘获'] },
  { name: 'BeautyHomeSuccPanel', steps: [HOME, '俘获', '邀请'] },
] satisfies Visit[];
