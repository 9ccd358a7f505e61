import type { Step, Visit } from '#test/tour/Visit';

const menuAt = (x: number, y: number): Step[] => [
  `@ENTER_WARFARE_MAP=${JSON.stringify({ pos: { x, y }, showMenu: true })}`,
  { wait: 3500 },
];
const SCOUT: Step[] = [...menuAt(115, 157), '侦察', '确定', { wait: 5500 }, '@SHOW_MAIL_PANEL=4', { wait: 500 }];

export default [
  { name: 'MapPlayerInfoPanel', steps: [...menuAt(115, 157), '查看'] },
  { name: 'MapPointDetailsPanel', steps: [...menuAt(105, 175), '介绍'] },
  { name: 'of a village', steps: [...menuAt(122, 163), '介绍'] },
  { name: 'InvestigateDetailsPanel', start: 'late', steps: [...SCOUT, '查看详情'] },
  { name: 'InvestigateReportItem', gm: ['rival scout'], steps: SCOUT },
  {
    name: 'InvestigateSelfDetailsPanel',
    gm: ['rival scout'],
    steps: [{ wait: 5500 }, '@OPEN_INVESTIGATE_SELF_DETAILS_PANEL=1'],
  },
] satisfies Visit[];
