/*
 * Plays through the soldier page in a test world and compares the numbers in its rows with the
 * troops in the heroes' records. The two may differ while a save is waiting, and the tests check
 * which one wins after an answer, a refusal or a top-up.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import { MapEmbattleDistributeSoldierView } from '#warmap/army/armyViews';
import { MapEmbattlePanel } from '#warmap/army/MapEmbattlePanel';
import { C_SOLDIER_DISTRIBUTE, HeroSoldierCmdVo } from '#warmap/army/messages';
import { HeroManager } from '../own/HeroManager';

const [ZHAO, LIAO] = [2010, 1005];
/**
 * Reads the records at each call, so a later call sees what the server has changed meanwhile.
 */
const troops = () => [ZHAO, LIAO].map((id) => HeroManager.getInstance().getOneHeroInfoMsg(id)!.leftBingli);

test('soldiers that are shared out before the last save is answered stay, unless the server refuses them', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_MAP_EMBATTLE_PANEL);
  await game.run(500);
  const { gBtnDistribute } = game.find(MapEmbattlePanel)!;
  const rows = () => game.find(MapEmbattleDistributeSoldierView)!.rows.slice(0, 2);
  const shown = () => rows().map(({ soldierCount }) => soldierCount);
  const [zhao, liao] = troops();

  // The answers take longer than the next taps, so the page opens again while the first save is
  // still waiting.
  game.delay = 1500;
  await game.tapAll([gBtnDistribute], 500);
  await game.tapAll([rows()[0].gBtnMinus, '完成', gBtnDistribute], 400);
  expect(shown()).toEqual([zhao - 1, liao]);
  await game.tap(rows()[1].gBtnMinus);
  await game.run(2000);
  // The first answer has come, and the second row's change isn't saved yet. From 100 and 80, the
  // records have 99 and 80, and the rows show 99 and 79.
  expect([troops(), shown()]).toEqual([
    [zhao - 1, liao],
    [zhao - 1, liao - 1],
  ]);
  await game.tap('完成');
  await game.run(2000);
  expect(troops()).toEqual([zhao - 1, liao - 1]);

  game.server.instead(C_SOLDIER_DISTRIBUTE, () => refuse(Refused.BUSY), { list: [new HeroSoldierCmdVo()] });
  await game.tapAll([gBtnDistribute], 500);
  await game.tapAll([rows()[0].gBtnMinus, '完成', gBtnDistribute], 400);
  // The row shows the saved plan as long as the order waits. The refusal then brings back the
  // count in the record.
  expect(shown()[0]).toBe(zhao - 2);
  await game.run(2000);
  expect(shown()).toEqual([zhao - 1, liao - 1]);
});

test('a hero whose soldiers were just changed by hand stays full after a top-up', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_MAP_EMBATTLE_PANEL);
  await game.run(500);
  await game.tapAll([game.find(MapEmbattlePanel)!.gBtnDistribute], 500);
  const [row] = game.find(MapEmbattleDistributeSoldierView)!.rows;
  // The last tap leaves an unsaved change in the row. If it outlived the top-up, '完成' would save
  // one soldier fewer than the full number.
  await game.tapAll([row.gBtnMinus, '完成', game.find(MapEmbattlePanel)!.gBtnDistribute, row.gBtnMinus], 500);
  await game.tapAll(['补兵', '完成'], 500);
  expect(troops()[0]).toBe(HeroManager.getInstance().getOneHeroInfoMsg(ZHAO)!.totalHp);
});
