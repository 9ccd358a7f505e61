/*
 * Lists the altar's pages and windows for a tour, each with the steps that lead there. Most begin
 * at `OPEN`, while the altar's own window is opened directly by its key.
 */
import type { Visit } from '#test/tour/Visit';

const start = 'late';
const OPEN = 'building:UPGRADE_QUALITY_SCHOOL > 重生';

export default [
  { name: 'HeroRebirthTabView', start, steps: [OPEN] },
  { name: 'a hero to be reborn', start, steps: [OPEN, 'gBtnSelect', 'cell:2002', { until: '武将经验' }] },
  { name: 'HeroRebirthSelectPanel', start, steps: [OPEN, 'gBtnSelect'] },
  { name: 'HeroRollbackSelectPanel', start, steps: [OPEN, '回退', 'gBtnSelect'] },
  { name: 'a card to be rolled back', start, steps: [OPEN, '回退', 'gBtnSelect', '黄忠将魂', { wait: 600 }] },
  { name: 'HeroAltarPanel', steps: [{ open: 'heroAltar.HeroAltarPanel' }] },
] satisfies Visit[];
