/*
 * Lists, for each window of the royal battle, the steps that lead to it from a late start with the
 * battle running. The main view and the awards are reached through the battle's icon, the others
 * through the game hall.
 */
import type { Visit } from '#test/tour/Visit';

const AT_WAR = { start: 'late', gm: ['royal battle'] } as const;
const LOBBY = 'gBtnGameHall > 限时玩法 > 皇城战';

export default [
  { name: 'RoyalBattleMainView', ...AT_WAR, steps: ['icon:ROYAL_BATTLE'] },
  { name: 'ReachAwardPanel', ...AT_WAR, steps: ['icon:ROYAL_BATTLE', 'gBtnReachAward'] },
  { name: 'RoyalBattlePanel', ...AT_WAR, steps: [LOBBY] },
  { name: 'RoyalDayAwardPanel', ...AT_WAR, steps: [LOBBY, 'gBtnAward'] },
  { name: 'RoyalBattleRankPanel', ...AT_WAR, steps: [LOBBY, 'gBtnRank'] },
  { name: 'RoyalStorePanel', ...AT_WAR, steps: [LOBBY, 'gBtnStore'] },
  { name: 'RoyalStoreBuyView', ...AT_WAR, steps: [LOBBY, 'gBtnStore', '20残片'] },
] satisfies Visit[];
