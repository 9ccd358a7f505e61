import type { Step, Visit } from '#test/tour/Visit';

const toTile = (x: number, y: number): Step[] => [
  `@ENTER_WARFARE_MAP=${JSON.stringify({ pos: { x, y }, showMenu: true, updatePos: true })}`,
  { wait: 3000 },
];

// Finds lie on tiles that are drawn by lot.
const FIND = { name: '工匠营地', desc: '一队流落的工匠在此歇脚，以礼相待，他们会留下几道营造令。', resType: 1 };
const OFFER = { ...FIND, resourceId: 1, isCollectState: true, isCollectingState: false, costType: 4, costCount: 500 };
const LOOT = [110031, 120001, 110052].map((tid) => ({ tid, count: 2 }));

export default [
  { name: 'MapMonsterPanel', steps: [...toTile(117, 158), { until: '首杀奖励' }] },
  { name: 'too strong a monster', steps: [...toTile(125, 162), { until: '请先击败' }] },
  { name: 'MapOutputPanel', steps: [...toTile(119, 158), '查看'] },
  { name: 'gathered by a rival', steps: [...toTile(125, 165), '查看'] },
  { name: 'MapVillageDetailView', steps: [...toTile(122, 163), '查看'] },
  {
    name: 'MapSpecialResourcePanel',
    steps: [`@OPEN_MAP_SPECIAL_RESOURCE_PANEL=${JSON.stringify({ specialResourceVo: OFFER })}`],
  },
  {
    name: 'MapTreasureBoxAwardPanel',
    steps: [`@OPEN_TREASURE_BOX_AWARD_PANEL=${JSON.stringify({ level: 2, awards: LOOT })}`, { wait: 400 }],
  },
] satisfies Visit[];
