/*
 * Lists the visits of a tour through the god-equipment views. A visit has a name, a starting
 * state, setup commands and the steps that lead to the view. Steps are texts, paths joined with
 * `>`, points or waits, and the shared beginnings below are spread into longer routes.
 */
import type { Visit } from '#test/tour/Visit';

/**
 * Dresses two heroes in different suits; the visits that raise a star replace these commands with
 * their own.
 */
const late = { start: 'late', gm: ['wear suit 2003 1 5', 'wear suit 2010 2 5'] } as const;
const page = ['gBtnHero > cell:2003 > 神装', { wait: 600 }];
const tips = [...page, '104,-326', { wait: 400 }];
const wear = 'gBtnHero > cell:4001 > 神装 > 104,-342';
/**
 * Ends in the star window of hero 2010. Two upgrades from there leave one step to go, and a third
 * completes the star.
 */
const raise = ['gBtnHero > cell:2010 > 神装', { wait: 600 }, '248,-326', { wait: 400 }, '升星'];

export default [
  { name: 'HeroGodEquipTabView', ...late, steps: page },
  { name: 'GodEquipTips', ...late, steps: tips },
  { name: 'GodEquipTypePreviewView', ...late, steps: [...tips, 'gBtnTypePreview'] },
  { name: 'GodEquipAddAttrView', ...late, steps: [...page, '属性总览'] },
  { name: 'GodEquipWearPanel', ...late, steps: [wear, '全部星级'] },
  { name: 'nothing to wear', ...late, steps: [wear, '全部星级', '6星'] },
  { name: 'GodEquipRebuildPanel', ...late, steps: [...tips, '重铸', 'gBtnRebuild', 'gBtnLock'] },
  { name: 'GodEquipUpgradeStarPanel', ...late, steps: [...tips, '升星'] },
  { name: 'GodEquipUpgradeStarOverviewPanel', ...late, steps: [...tips, '升星', '升星一览'] },
  {
    name: 'the last step',
    start: 'late',
    gm: ['wear suit 2010 2 5'],
    steps: [...raise, 'gBtnUpgrade', { wait: 300 }, 'gBtnUpgrade'],
  },
  {
    name: 'the last star',
    start: 'late',
    gm: ['wear suit 2010 3 5'],
    steps: [...raise, 'gBtnUpgrade', { wait: 300 }, 'gBtnUpgrade', { wait: 300 }, 'gBtnUpgrade'],
  },
  { name: 'GodEquipShowAllPanel', ...late, steps: [...page, '神装图鉴'] },
  { name: 'GodEquipShowAllTips', ...late, steps: [...page, '神装图鉴', '星陨护腕'] },
  { name: 'GodEquipShopPanel', ...late, steps: [...page, '神装商店', '天罡', { wait: 800 }] },
  { name: 'GodEquipOneKeySellPanel', ...late, steps: ['gBtnBag > 神装', '一键出售'] },
  { name: 'GodEquipSellReturnPrePanel', ...late, steps: ['gBtnBag > 神装 > 一键出售', 'gBtnSell'] },
] satisfies Visit[];
