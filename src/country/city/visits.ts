/*
 * Describes, as plain data, how to reach each city window: a starting state, commands that prepare
 * it, and the steps to take. Longer routes are built by spreading shorter ones, so a change to
 * `LIST` also alters the visits that begin with it.
 */
import type { Visit } from '#test/tour/Visit';
import { toTile } from '#test/tour/ways';

/**
 * Builds one step as a string: `details(175, 151)` gives `gBtnCountryLevy > (175,151)`.
 */
const details = (x: number, y: number) => `gBtnCountryLevy > (${x},${y})`;
const LIST = ['gBtnCountryLevy', { until: '弘农东关' }];
/**
 * `as const` keeps `'late'` a literal type; otherwise the spread would pass on a mere string.
 */
const won = { start: 'late', gm: ['win city'] } as const;
const RUN_FOR = [...LIST, 'gBtnRunFor', { until: '竞选名单' }];
const REBUILD = [...LIST, 'gBtnMaster', { until: '重建' }];
const merged = { start: 'late', gm: ['merge server'] } as const;

export default [
  { name: 'CountryCityView', ...won, steps: LIST },
  { name: 'a city of the list', ...won, steps: [...LIST, 'gGroupCity', { until: '城池增益' }] },
  { name: 'MapRunForPanel', ...won, steps: RUN_FOR },
  { name: 'MapRunforApplyList', ...won, steps: [...RUN_FOR, 'gBtnApplyList'] },
  { name: 'MapCityDetailPanel', ...won, steps: [details(175, 151), { until: '城池增益' }] },
  { name: 'MapCityRebuildConfirmView', ...won, steps: [...REBUILD, 'gBtnApply'] },
  { name: 'the capital', ...won, steps: [details(151, 175), { until: '城池增益' }] },
  { name: 'CapitalBuildPanel', ...won, steps: [...toTile(151, 175), '查看', 'gBtnBuild'] },
  { name: 'a topic of the guide', ...won, steps: ['gBtnWarMap', { wait: 2500 }, 'gBtnManorGuide', 'gImgTopic#1'] },
  { name: 'ManorGuidePanel', ...won, steps: ['gBtnWarMap', { wait: 2500 }, 'gBtnManorGuide'] },
  { name: 'FamousCityBuildPanel', ...merged, steps: [...toTile(245, 105), '查看', 'gBtnBuild'] },
  {
    name: 'FamousCityValuePanel',
    ...merged,
    steps: ['gBtnWarMap', { wait: 2500 }, 'gBtnScale', 'gBtnFamousCityValue'],
  },
] satisfies Visit[];
