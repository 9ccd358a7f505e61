/*
 * Lists the screens of the invasion for a tour, each with the state of the game it needs and the
 * steps that lead there.
 */
import type { Visit } from '#test/tour/Visit';

/**
 * Shared by the panels that open from the icon; the visits of a wave use `invasion 2` instead.
 */
const INVADED = { start: 'late', gm: ['invasion 1'] } as const;
const OPEN = 'icon:NANBAN_INVASION';

export default [
  { name: 'NanbanInvasionPanel', ...INVADED, steps: [OPEN] },
  { name: 'NanbanInvasionAwardPanel', ...INVADED, steps: [OPEN, 'gBtnAward'] },
  { name: 'rank awards', ...INVADED, steps: [OPEN, 'gBtnAward', '排名奖励'] },
  { name: 'NanbanInvasionRankPanel', ...INVADED, steps: [OPEN, 'gBtnRank'] },
  { name: 'NanbanShopPanel', ...INVADED, steps: [OPEN, 'gBtnTokenShop'] },
  { name: 'a wave marches', start: 'late', gm: ['invasion 2'], steps: ['gBtnWarMap', { wait: 26_000 }] },
  {
    name: 'the report of a wave',
    gm: ['invasion 2'],
    steps: [{ wait: 32_000 }, 'gBtnMail > 战斗', { wait: 400 }, '320,210'],
  },
] satisfies Visit[];
