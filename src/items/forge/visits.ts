import type { Visit } from '#test/tour/Visit';

const RECIPES = ['@OPEN_COMPOUND_PANEL=[0]', 'gBtnMake'];
/** A treasure that takes a while; whichever visit comes first begins it. */
const BEGIN = [
  '@OPEN_COMPOUND_PANEL=[0]',
  '@REQUEST_TREASURE_COMPOUNDING={"tid":117112,"isEquip":0,"isFinish":0}',
  { wait: 500 },
];

export default [
  { name: 'CompoundPanel', steps: ['@OPEN_COMPOUND_PANEL'] },
  { name: 'EquipCompoundView', steps: ['@OPEN_COMPOUND_PANEL=[2,1,115603]'] },
  { name: 'JewelCompoundView', steps: ['@OPEN_COMPOUND_PANEL=[3]'] },
  { name: 'TreasureCompoundPanel', steps: RECIPES },
  {
    name: 'TreasureCompoundMaterialExchangePanel',
    steps: [...RECIPES, '@OPEN_TREASURE_COMPOUMD_MATERIAL_EXCHANGE_PANEL={"tid":118102,"num":5}'],
  },
  { name: 'TreasureTips', steps: ['@TIPS_SHOW_GOODS_TIPS_BY_TID=117113'] },
  { name: 'EquipComposePanel', steps: ['@OPEN_EQUIP_COMPOSE_PANEL'] },
  { name: 'TreasureCompoundTabView', start: 'late', steps: BEGIN },
  { name: 'TreasureCompoundSpeedUpPanel', start: 'late', steps: [...BEGIN, 'gBtnSpeedUp'] },
  { name: 'TreasureCompoundSpeedItemBatchUseView', start: 'late', steps: [...BEGIN, 'gBtnSpeedUp', '批量使用'] },
  {
    name: 'GetRewardTipsPanel2',
    start: 'late',
    steps: ['@OPEN_EQUIP_COMPOSE_PANEL', 'gBtnComposeAll', { wait: 500 }],
  },
] satisfies Visit[];
