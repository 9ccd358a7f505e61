/*
 * Lists the visits of a test tour, each with a name and the steps that lead there, through a tile
 * or the map button.
 */
import type { Visit } from '#test/tour/Visit';
import { toTile } from '#test/tour/ways';

/**
 * Spread into a list this gives two steps: the button, then a wait of 2500.
 */
const MAP = ['gBtnWarMap', { wait: 2500 }];

export default [
  { name: 'MapMonsterPanel', steps: [...toTile(117, 158), { until: '首杀奖励' }] },
  { name: 'too strong a monster', steps: [...toTile(125, 162), { until: '请先击败' }] },
  { name: 'MapOutputPanel', steps: [...toTile(119, 158), '查看'] },
  { name: 'gathered by a rival', steps: [...toTile(125, 165), '查看'] },
  { name: 'MapVillageDetailView', steps: [...toTile(122, 163), '查看'] },
  {
    name: 'MapSpecialResourcePanel',
    gm: ['add gold 1'],
    steps: [{ clear: true }, ...MAP, '遗落粮车'],
  },
  {
    name: 'MapTreasureBoxAwardPanel',
    gm: ['add gold 2'],
    steps: [
      { clear: true },
      ...toTile(117, 156),
      'gBtnOperation_4',
      { wait: 500 },
      'gBtnExpedition',
      { until: '青铜宝箱', within: 60_000 },
    ],
  },
] satisfies Visit[];
