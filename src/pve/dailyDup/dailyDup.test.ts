/*
 * Plays the daily dungeons in a sandbox client by tapping labels and reading the texts that
 * appear. The first test follows the number of attempts through a win, a purchase, a sweep and a
 * new day. The second forces a defeat and checks the way back to the team.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { FightType } from '#fight/data/enums';
import { M_CITY_ATTACK } from '#fight/data/messages';
import { liveFight } from '#sandbox/game/battle/makeBattle';
import { quickFight } from '#sandbox/game/battle/showFights';
import { seeFightOut, tapAll } from '#test/game/challenges';
import { enterWorld } from '#test/game/startClient';
import { DailyDupManger } from './DailyDupManger';
import { DailyDupPanel } from './DailyDupPanel';
import { C_DAILY_DUP_ATTACK, C_DAILY_DUP_BUY } from './messages';

test('a dungeon is fought, then swept; attempts are bought as far as VIP allows, and renew with the day', async () => {
  const game = await enterWorld({ gm: true });
  // The attempts of type 2 go from 2 to 1 by the win, to 2 by the purchase, to 1 by the sweep and
  // back to 2 the next day.
  const left = () => DailyDupManger.getInstance().getRemainTimesBuyType(2);
  const buy = () => game.find(DailyDupPanel)!.gBtnBuy;
  GameDispatcher.send(EventName.OPEN_DAILY_DUP);
  await game.run(600);
  await tapAll(game, '摘星高台');
  expect(game.texts()).toContain('主城达到15级后开启');

  await tapAll(game, '校场演武', '挑战', '布阵', '一键上阵', '开战');
  expect(await seeFightOut(game)).toContain('已通关校场演武·简单');
  expect(game.texts()).toContain('今日剩余次数：1');

  // The second tap on the button meets the VIP limit, so only one purchase is sent.
  await tapAll(game, buy(), '确定', buy());
  expect([left(), game.server.sentOf(C_DAILY_DUP_BUY).length]).toEqual([2, 1]);
  expect(game.texts()).toContain('提升贵族等级可购买更多次数');

  await tapAll(game, '扫荡');
  expect(left()).toBe(1);
  game.server.gm('skip days 1');
  await game.run(600);
  expect(left()).toBe(2);
});

test('a lost dungeon leads to the team that has lost it, and that one fights there again', async () => {
  const game = await enterWorld({ gm: true });
  // Replaces the server's answer to the attack with a lost fight, so the outcome doesn't depend on
  // the team.
  game.server.instead(C_DAILY_DUP_ATTACK, () =>
    game.server.send(M_CITY_ATTACK, liveFight(quickFight(game.server, false), FightType.FIGHT_DAILY_DUP)),
  );
  GameDispatcher.send(EventName.OPEN_DAILY_DUP);
  await game.run(600);
  await tapAll(game, '挑战', '布阵', '一键上阵', '开战');
  await game.run(6000);
  await tapAll(game, '跳过');
  await game.until(() => game.texts().includes('调整阵容'));
  await game.run(500);
  await tapAll(game, '调整阵容', '开战');
  // One attack before the defeat and one after it: the team screen still knew its dungeon.
  expect(game.server.sentOf(C_DAILY_DUP_ATTACK)).toHaveLength(2);
});
