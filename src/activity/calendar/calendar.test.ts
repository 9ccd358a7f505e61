import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { FightManager } from '#fight/data/FightManager';
import { enterWorld } from '#test/game/startClient';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { CalendarAwardView } from './CalendarAwardView';
import { CalendarManager } from './CalendarManager';
import { C_CALENDAR_GET_AWARD, CalendarState, M_CALENDAR_GET_AWARD, M_CALENDAR_INFO } from './messages';

const DAY = 86_400;

async function onNextDay() {
  const game = await enterWorld({ gm: true });
  expect(game.find(CalendarAwardView)).toBeNull();
  game.server.gm('skip days 1');
  await game.run(500);
  GameDispatcher.send(EventName.GAME_START);
  await game.until(() => game.find(CalendarAwardView), 'the gift');
  await game.run(300);
  return game;
}

test('the gift of a new day covers the game until it is taken', async () => {
  const game = await onNextDay();
  await game.tap('领取节礼');
  await game.until(() => game.texts().includes('点击任意处继续'), 'the awards');
  expect(game.find(CalendarAwardView)).toBeNull();
});

test('it stays after a refusal, and goes when the state says taken without an answer', async () => {
  const game = await onNextDay();
  game.server.instead(C_CALENDAR_GET_AWARD, () => game.server.send(M_CALENDAR_GET_AWARD, { result: 65204 }));
  await game.tap('领取节礼');
  await game.run(300);
  expect(game.texts()).toEqual(expect.arrayContaining(['尚未达到领取条件', '领取节礼']));
  game.server.send(M_CALENDAR_INFO, { state: CalendarState.TAKEN });
  await game.run(300);
  expect(game.find(CalendarAwardView)).toBeNull();
});

test('it waits for the end of a battle in which a lost connection came back', async () => {
  const game = await enterWorld({ gm: true });
  game.server.gm('skip days 1');
  FightManager.getInstance().isFight = true;
  GameDispatcher.send(EventName.GAME_START);
  await game.run(3000);
  expect(game.find(CalendarAwardView)).toBeNull();
  FightManager.getInstance().isFight = false;
  await game.until(() => game.find(CalendarAwardView), 'the gift');
});

test('a year begins with each Monday', async () => {
  await enterWorld();
  const calendar = CalendarManager.getInstance();
  const monday = GameManager.getInstance().clientTime - (calendar.getWeekDay() - 1) * DAY;
  const years = [0, -1, -7, -8].map((days) => {
    CampaignHallManager.getInstance().openServerTime = monday + days * DAY;
    return calendar.getWeek();
  });
  expect(years).toEqual([1, 2, 2, 3]);
});
