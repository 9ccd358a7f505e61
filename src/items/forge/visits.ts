/*
 * Lists the visits to the forge's windows, each with a name, the steps that lead there and, where
 * needed, a start and gm commands. Visits that begin alike share RECIPES or BEGIN and add their
 * own steps behind.
 */
import type { Visit } from '#test/tour/Visit';

const RECIPES = ['building:FORGE > gBtnEnter', 'gBtnMake'];
/**
 * Visits built on this need a treasure in the making, so the wait gives the start time to take
 * effect before the next step.
 */
const BEGIN = ['building:FORGE > gBtnEnter > 550,543 > gBtnStart', { wait: 500 }];

export default [
  { name: 'CompoundPanel', steps: ['building:FORGE > gBtnEnter'] },
  { name: 'EquipCompoundView', steps: ['building:FORGE > gBtnEnter > 战马'] },
  { name: 'JewelCompoundView', steps: ['building:FORGE > gBtnEnter > 宝石'] },
  { name: 'TreasureCompoundPanel', steps: RECIPES },
  {
    name: 'TreasureCompoundMaterialExchangePanel',
    start: 'late',
    steps: [...RECIPES, '40/4'],
  },
  { name: 'TreasureTips', steps: ['building:FORGE > gBtnEnter > 236,520'] },
  { name: 'EquipComposePanel', steps: ['building:FORGE > gBtnOther'] },
  { name: 'TreasureCompoundTabView', start: 'late', steps: BEGIN },
  { name: 'TreasureCompoundSpeedUpPanel', start: 'late', gm: ['add gold 1'], steps: [...BEGIN, 'gBtnSpeedUp'] },
  {
    name: 'TreasureCompoundSpeedItemBatchUseView',
    start: 'late',
    gm: ['add gold 2'],
    steps: [...BEGIN, 'gBtnSpeedUp', '批量使用'],
  },
  {
    name: 'GetRewardTipsPanel2',
    start: 'late',
    steps: ['building:FORGE > gBtnOther', 'gBtnComposeAll', { wait: 500 }],
  },
] satisfies Visit[];
