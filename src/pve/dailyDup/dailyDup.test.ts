import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { seeFightOut, tapAll } from '#test/game/challenges';
import { enterWorld } from '#test/game/startClient';
import { DailyDupManger } from './DailyDupManger';
import { DailyDupPanel } from './DailyDupPanel';
import { C_DAILY_DUP_BUY } from './messages';

test('a dungeon is fought, then swept; attempts are bought as far as VIP allows, and renew with the day', async () => {
  const game = await enterWorld({ gm: true });
  const left = () => DailyDupManger.getInstance().getRemainTimesBuyType(2);
  const buy = () => game.find(DailyDupPanel)!.gBtnBuy;
  GameDispatcher.send(EventName.OPEN_DAILY_DUP);
  await game.run(600);
  await tapAll(game, '摘星高台');
  expect(game.texts()).toContain('主城达到15级后开启');

  await tapAll(game, '校场演武', '挑战', '布阵', '一键上阵', '开战');
  expect(await seeFightOut(game)).toContain('已通关校场演武·简单');
  expect(game.texts()).toContain('今日剩余次数：1');

  await tapAll(game, buy(), '确定', buy());
  expect([left(), game.server.sentOf(C_DAILY_DUP_BUY).length]).toEqual([2, 1]);
  expect(game.texts()).toContain('提升贵族等级可购买更多次数');

  await tapAll(game, '扫荡');
  expect(left()).toBe(1);
  game.server.gm('skip days 1');
  await game.run(600);
  expect(left()).toBe(2);
});
