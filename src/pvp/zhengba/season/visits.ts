/*
 * Lists ways through the game to the season's windows, for a tour that visits them. Each entry
 * starts from the same kind of game, runs its `gm` commands if it has any, and then follows its
 * steps, which name a text or a part of the window.
 */
import type { Visit } from '#test/tour/Visit';

const start = 'late';
const fighting = ['join contest', 'contest fights 4'];
/** The way to the season's window, which begins on the contest's map. */
const SEASON = ['争鼎', { wait: 3000 }, '后休战'];

export default [
  { name: 'ZhengbaSeasonPanel', start, steps: ['争鼎'] },
  { name: 'daily rank awards', start, steps: ['争鼎', 'gBtnAward', '每日排名'] },
  { name: 'ZhengbaShopPanel', start, steps: ['争鼎', 'gBtnShop'] },
  { name: 'in the competition', start, gm: fighting, steps: SEASON },
  { name: 'ZhengbaAwardPanel', start, gm: fighting, steps: [...SEASON, 'gBtnAward'] },
  { name: 'ZhengbaSeasonRankPanel', start, gm: fighting, steps: [...SEASON, 'gBtnRank'] },
  { name: 'ZhengbaMembersPanel', start, gm: fighting, steps: [...SEASON, 'gBtnMembers'] },
  { name: 'ZhengbaFightLogPanel', start, gm: fighting, steps: [...SEASON, 'gBtnLog'] },
  { name: 'after the competition', start, gm: [...fighting, 'next contest stage'], steps: ['争鼎'] },
] satisfies Visit[];
