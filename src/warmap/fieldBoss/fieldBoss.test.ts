import { expect, test } from 'vitest';
import { LAIRS } from '#content/features/warmap/lairs';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MapType } from '#core/const/MapType';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { WarfareManager } from '../army/WarfareManager';
import { MapHud } from '../scene/MapHud';
import { FieldBossManager } from './FieldBossManager';
import { C_FIELD_BOSS_AWARD_RECEIVE, M_FIELD_BOSS_WAR_DATA, M_FIELD_BOSS_WAR_LIST } from './messages';

const bosses = () => FieldBossManager.getInstance();
const pos = LAIRS.find(({ x, y, type }) => type === MapType.FIELD_BOSS_1 && Math.hypot(x - 120, y - 160) < 15)!;

test('a mass is called and joined, allies come, and the award is claimed with tokens', async () => {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP, { pos, showMenu: true });
  await game.run(3500);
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
  game.server.instead(C_FIELD_BOSS_AWARD_RECEIVE, () => refuse(Refused.BUSY));
  GameDispatcher.send(EventName.OPEN_FIELD_BOSS_MAIN_PANEL);
  await game.run(300);
  for (const step of ['领取', '删除', '确定', '购买', '购买']) {
    await game.tap(step);
    await game.run(300);
    expect(game.find(GetRewardTipsPanel)).toBeNull();
  }
  expect([bosses().awards.length, bosses().propCount, bosses().propBoughtCount]).toEqual([2, 2000, 1]);
});

test("only the own nation's mass is joined, and an empty answer removes only that", async () => {
  const game = await enterWorld();
  const bossVoArray = [2, 1].map((camp) => ({ attackCampId: camp, attackId: camp, targetPosX: 3, targetPosY: 4 }));
  game.server.send(M_FIELD_BOSS_WAR_LIST, { bossVoArray });
  await game.run();
  expect(bosses().getBossWarVoByPostion(3, 4)?.attackId).toBe('1');
  game.server.send(M_FIELD_BOSS_WAR_DATA, { posX: 3, posY: 4 });
  await game.run();
  expect([bosses().getBossWarVoByPostion(3, 4), bosses().bossWarVoArray.length]).toEqual([null, 1]);
});
