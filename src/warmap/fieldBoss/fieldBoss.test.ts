/*
 * Plays field bosses in a started game with a sandbox server. The tests tap buttons, let the game
 * run so that messages and windows can arrive, and then compare the manager's state and the reward
 * window with what they expect. The last test instead sends the server's messages itself, to reach
 * a tile with masses of two nations.
 */
import { expect, test, vi } from 'vitest';
import { LAIRS } from '#content/features/warmap/lairs';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MapType } from '#core/const/MapType';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { changePlayer } from '#sandbox/game/player';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { LumScroller } from '#ui/list/LumScroller';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { WarfareManager } from '../army/WarfareManager';
import { MapHud } from '../scene/MapHud';
import { FieldBossMainPanel } from './FieldBossMainPanel';
import { FieldBossManager } from './FieldBossManager';
import { C_FIELD_BOSS_AWARD_RECEIVE, M_FIELD_BOSS_WAR_DATA, M_FIELD_BOSS_WAR_LIST } from './messages';

/**
 * The row class is not exported, so its cells are typed by the buttons that the test taps.
 */
type Row = DisplayObject & { gBtnDelete: SimpleButton; gBtnReceive: SimpleButton };

const bosses = () => FieldBossManager.getInstance();
const pos = LAIRS.find(({ x, y, type }) => type === MapType.FIELD_BOSS_1 && Math.hypot(x - 120, y - 160) < 15)!;

test('a mass is called and joined, allies come, and the award is claimed with tokens', async () => {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP, { pos, showMenu: true });
  await game.run(3500);
  // The second '集结' confirms the window of waiting times, where option 1, of 45 seconds, is marked
  // from the start.
  for (const step of ['介绍', '集结', '集结', '加入', '出征']) {
    await game.tap(step);
    await game.run(500);
  }
  game.server.skip(20);
  await game.run(300);
  expect(WarfareManager.getInstance().getEmbattleVoById(1)?.isFieldBossWar).toBe(true);
  await game.tap(game.find(MapHud)!.gBtnCountryWar);
  await game.run(300);
  await game.tap('详情');
  await game.run(300);
  expect(bosses().fieldBossTeamCount).toBe(3);

  // Together with the 20 before, this passes the 45 seconds of waiting, so the mass has attacked
  // and left the list.
  game.server.skip(30);
  await game.run(300);
  expect([bosses().bossWarVoArray, bosses().hasUnseenAwards]).toEqual([[], true]);
  await game.tap('奖励');
  await game.tap('领取');
  await game.run(300);
  expect([bosses().awards, bosses().propCount, game.find(GetRewardTipsPanel) !== null]).toEqual([[], 500, true]);
});

test('a refused award is not shown as won; another is deleted, and tokens are bought', async () => {
  const game = await enterWorld({ gm: true });
  game.server.gm('boss awards');
  // The refusal leaves the award in place, so a reward window here could come just from the client
  // taking the request for a success.
  game.server.instead(C_FIELD_BOSS_AWARD_RECEIVE, () => refuse(Refused.BUSY));
  GameDispatcher.send(EventName.OPEN_FIELD_BOSS_MAIN_PANEL);
  await game.run(300);
  // The first '购买' opens the purchase window from the award window, and the second one buys.
  for (const step of ['领取', '删除', '确定', '购买', '购买']) {
    await game.tap(step);
    await game.run(300);
    expect(game.find(GetRewardTipsPanel)).toBeNull();
  }
  // Of three awards, the deletion took one and the refused claim none.
  expect([bosses().awards.length, bosses().propCount, bosses().propBoughtCount]).toEqual([2, 2000, 1]);
});

test('on a slow line, a deleted award stays in its row, and is not shown as won', async () => {
  const game = await enterWorld({ gm: true });
  const shown = vi.spyOn(GetRewardTipsPanel, 'show').mockImplementation(() => {});
  const ids = () => bosses().awards.map(({ id }) => id);
  game.server.gm('boss awards');
  // Enough tokens that the row's own check lets the claim through to the server.
  changePlayer(game.server, { fieldBossPropCount: 9000 });
  GameDispatcher.send(EventName.OPEN_FIELD_BOSS_MAIN_PANEL);
  await game.run(600);
  const [, , third] = ids();
  const [list] = game.find(FieldBossMainPanel)!.gListPlace.children as LumScroller[];
  // Sorted from top to bottom, to match the order of `ids()`.
  const [first, second] = (list.shownCells as Row[]).sort((a, b) => a.y - b.y);
  // A point on the screen, taken before any award goes. The later tap hits whatever lies there: if
  // the rows had moved up after the first deletion, it would delete the third award instead of the
  // second.
  const place = second.gBtnDelete.toGlobal({ x: 30, y: 20 });
  game.delay = 1500;
  // The taps are 400 apart and the line delays by 1500, so the claim is tapped before the answer
  // to the deletion of the same award can arrive.
  await game.tapAll([first.gBtnDelete, '确定', first.gBtnReceive], 400);
  await game.until(() => ids().length === 2);
  await game.run(500);
  await game.tapAll([place, '确定'], 400);
  await game.run(3000);
  expect([ids(), shown.mock.calls]).toEqual([[third], []]);
});

test("only the own nation's mass is joined, and an empty answer removes only that", async () => {
  const game = await enterWorld();
  // The foreign mass comes first, so a search by tile alone would find the wrong one.
  const bossVoArray = [2, 1].map((camp) => ({ attackCampId: camp, attackId: camp, targetPosX: 3, targetPosY: 4 }));
  game.server.send(M_FIELD_BOSS_WAR_LIST, { bossVoArray });
  await game.run();
  expect(bosses().getBossWarVoByPostion(3, 4)?.attackId).toBe('1');
  // Leaves out `bossVoArray`, which means that the player's nation has no mass on this tile.
  game.server.send(M_FIELD_BOSS_WAR_DATA, { posX: 3, posY: 4 });
  await game.run();
  expect([bosses().getBossWarVoByPostion(3, 4), bosses().bossWarVoArray.length]).toEqual([null, 1]);
});
