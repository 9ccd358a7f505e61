/*
 * Describes the screens of the conquer mode as data for a tour: a name, the steps that lead there
 * and, where needed, commands or a late start. All entries begin at `FLOOR` except the tip, which
 * is opened directly with an id.
 */
import type { Visit } from '#test/tour/Visit';

const FLOOR = 'gBtnGameHall > 征服';
const CLIMBED = ['pass conquer 114'];

/**
 * `satisfies` checks each entry against `Visit` while the list keeps its own, narrower type.
 */
export default [
  { name: 'ConquerMainPanelView', steps: [FLOOR] },
  { name: 'ConquerBattlePanel', steps: [FLOOR, '1-1'] },
  { name: 'the team for a stage', steps: [FLOOR, '1-1', 'gBtnEmbattle'] },
  { name: 'ConquerFloorAwardPanel', steps: [FLOOR, 'gBtnAwardBrowse'] },
  { name: 'ConquerShopPanel', steps: [FLOOR, 'gBtnShop'] },
  { name: 'no soul weapons', steps: [FLOOR, 'gBtnSoulWeaponBag'] },
  { name: 'ConquerSelectPanel', gm: CLIMBED, steps: [FLOOR, 'gBodyImg'] },
  { name: 'ConquerSelectTip', steps: [{ open: 'ConquerSelectTip', with: 110001 }] },
  { name: 'a conquered floor', start: 'late', steps: [FLOOR] },
  {
    name: 'a boss',
    start: 'late',
    gm: ['pass conquer 214'],
    steps: [FLOOR, 'gBodyImg > 选择 > 确定 > gBodyImg > gGroupDropDown'],
  },
  { name: 'ConquerBagPanel', start: 'late', steps: [FLOOR, 'gBtnSoulWeaponBag'] },
  { name: 'ConquerPassConditionPanel', start: 'late', steps: [FLOOR, 'gBtnPassCondition'] },
  {
    name: 'ConquerSuccessView',
    start: 'late',
    steps: [
      FLOOR,
      '2-1 > gBtnAttack > 一键上阵 > 开战',
      { until: '跳过' },
      '跳过',
      { until: '统计', within: 60_000 },
      { wait: 1200 },
    ],
  },
] satisfies Visit[];
