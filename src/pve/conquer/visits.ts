import type { Visit } from '#test/tour/Visit';

const FLOOR = '@OPEN_BATTLE_ALL_DIMENSIONS_PANEL=1';
const CLIMBED = ['pass conquer 114'];

export default [
  { name: 'ConquerMainPanelView', steps: [FLOOR] },
  { name: 'ConquerBattlePanel', steps: [FLOOR, '@OPEN_CONQUER_BATTLE_VIEW=111'] },
  { name: 'the team for a stage', steps: [FLOOR, '@OPEN_CONQUER_BATTLE_VIEW=111', 'gBtnEmbattle'] },
  { name: 'ConquerFloorAwardPanel', steps: [FLOOR, 'gBtnAwardBrowse'] },
  { name: 'ConquerShopPanel', steps: [FLOOR, 'gBtnShop'] },
  { name: 'no soul weapons', steps: [FLOOR, 'gBtnSoulWeaponBag'] },
  { name: 'ConquerSelectPanel', gm: CLIMBED, steps: [FLOOR, '@OPEN_SELECT_SOUL_WEAPON_PANEL'] },
  { name: 'ConquerSelectTip', steps: [{ open: 'ConquerSelectTip', with: 110001 }] },
  { name: 'a conquered floor', start: 'late', steps: [FLOOR] },
  { name: 'a boss', start: 'late', steps: [FLOOR, '@OPEN_CONQUER_BATTLE_VIEW=145'] },
  { name: 'ConquerBagPanel', start: 'late', steps: [FLOOR, 'gBtnSoulWeaponBag'] },
  { name: 'ConquerPassConditionPanel', start: 'late', steps: [FLOOR, 'gBtnPassCondition'] },
] satisfies Visit[];
