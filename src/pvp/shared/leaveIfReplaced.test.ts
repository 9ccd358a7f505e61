/*
 * Checks that a challenge window opened while a refresh is still under way closes once the refresh
 * has replaced its opponent, for a window with one team and for one with three.
 */
import { expect, test } from 'vitest';
import type { EmbattleBasePanelNew } from '#hero/team/EmbattleBasePanelNew';
import { playLate } from '#test/game/playLate';
import { playStep } from '#test/tour/playStep';
import { ArenaBattleListPanel } from '../arena/ArenaBattleListPanel';
import { HegemonyBattleListPanel } from '../hegemony/teamPanels';

test.each<[string, new () => EmbattleBasePanelNew, string]>([
  ['one team', ArenaBattleListPanel, 'building:ARENA > cell:1'],
  ['three teams', HegemonyBattleListPanel, 'building:ARENA > cell:2 > gBtnBattle'],
])('a challenge with %s closes if a refresh replaces the opponent meanwhile', async (_, Window, way) => {
  const { game } = await playLate();
  const run = (time: number) => game.run(time);
  await playStep(way, run);
  // With this delay the old opponents are still listed at the next step, so `gBtnFight` challenges
  // one of them before the new ones arrive.
  game.delay = 1500;
  await playStep('gBtnRefresh > gBtnFight', run);
  expect(game.find(Window)).not.toBeNull();
  await run(1500);
  expect([game.find(Window), game.texts().at(-1)]).toEqual([null, '内容刚有变化，请看过再确认']);
});
