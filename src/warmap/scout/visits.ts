/*
 * Lists the visits of a tour through the scouting windows. Each has a name and the steps that lead
 * to the window, and some have `gm` commands or another start.
 */
import type { Step, Visit } from '#test/tour/Visit';
import { toTile } from '#test/tour/ways';

/**
 * Shared by two visits. The long wait leaves time for the report to arrive before the mail is
 * opened.
 */
const SCOUT: Step[] = [...toTile(115, 157), '侦察', '确定', { wait: 5500 }, 'gBtnMail > 侦察', { wait: 500 }];

export default [
  {
    name: 'MapInvestigateResultView',
    gm: ['rival scout'],
    steps: [{ until: '侦察', within: 12_000 }],
  },
  {
    name: 'a notice over another window',
    gm: ['rival scout'],
    steps: ['gGroupWood', { until: '侦察了', within: 12_000 }, { wait: 600 }, 'gLblResult', { wait: 500 }, '查看详情'],
  },
  { name: 'MapPlayerInfoPanel', steps: [...toTile(115, 157), '查看'] },
  { name: 'MapPointDetailsPanel', steps: [...toTile(105, 175), '介绍'] },
  { name: 'of a village', steps: [...toTile(122, 163), '介绍'] },
  { name: 'of a treasure box', steps: [...toTile(117, 156), '查看'] },
  { name: 'InvestigateDetailsPanel', start: 'late', steps: [...SCOUT, '查看详情'] },
  { name: 'InvestigateReportItem', gm: ['rival scout'], steps: SCOUT },
  {
    name: 'InvestigateSelfDetailsPanel',
    gm: ['rival scout'],
    steps: [{ wait: 5500 }, 'gBtnMail > 侦察', '查看详情'],
  },
] satisfies Visit[];
