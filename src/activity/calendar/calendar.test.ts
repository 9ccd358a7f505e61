/*
 * Checks when the day's gift appears and goes away, and how the calendar counts its years. No gift
 * shows on entering the world, so the tests skip a day with a GM command and send `GAME_START`
 * themselves, which makes the controller look at the state again.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { FightManager } from '#fight/data/FightManager';
import { enterWorld } from '#test/game/startClient';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { CalendarAwardView } from './CalendarAwardView';
import { CalendarManager } from './CalendarManager';
import { C_CALENDAR_GET_AWARD, M_CALENDAR_GET_AWARD } from './messages';

/**
 * In seconds, like `clientTime`.
 */
const DAY = 86_400;

/**
 * Returns with the gift on screen, ready to be tapped.
 */
async function onNextDay() {
  const game = await enterWorld({ gm: true });
  expect(game.find(CalendarAwardView)).toBeNull();
  game.server.gm('skip days 1');
  // The new day's state has to reach the client before the start, when the controller reads it.
  await game.run(500);
  GameDispatcher.send(EventName.GAME_START);
  await game.until(() => game.find(CalendarAwardView), 'the gift');
  await game.run(300);
  return game;
}

test('the gift of a new day covers the game until the player takes it', async () => {
  const game = await onNextDay();
  await game.tap('领取节礼');
  await game.until(() => game.texts().includes('点击任意处继续'), 'the awards');
  expect(game.find(CalendarAwardView)).toBeNull();
});

test.each([
  { server: 'refuses', answer: [{ result: 65204 }], wait: 300, says: '尚未达到领取条件' },
  { server: "doesn't answer", answer: [], wait: 9000, says: '' },
])('the player goes on if the server $server; the gift comes again at the next login', async (row) => {
  const { answer, wait, says } = row;
  const game = await onNextDay();
  // Replaces the server's answer. With an empty `answer` nothing is sent at all, so the attempt
  // has to give up by itself, which is why that row waits 9000.
  game.server.instead(C_CALENDAR_GET_AWARD, () => {
    for (const message of answer) game.server.send(M_CALENDAR_GET_AWARD, message);
  });
  await game.tap('领取节礼');
  await game.run(wait);
  expect(game.find(CalendarAwardView)).toBeNull();
  expect(game.texts().join()).toContain(says);
  // The gift wasn't taken, so its state is still waiting and the next start shows it again.
  GameDispatcher.send(EventName.GAME_START);
  await game.until(() => game.find(CalendarAwardView), 'the gift');
});

test('it waits for the end of a battle in which a lost connection came back', async () => {
  const game = await enterWorld({ gm: true });
  game.server.gm('skip days 1');
  // Puts the player in a battle before the start, so the gift has to be held back until the flag
  // falls.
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
  // Goes back to this week's Monday: on a Thursday, weekday 4, three days are taken off.
  const monday = GameManager.getInstance().clientTime - (calendar.getWeekDay() - 1) * DAY;
  // The opening day moves while today stays. Opened this Monday, the server is in year 1; opened
  // the day before, a Sunday, it has already passed a Monday and is in year 2. The Monday a week
  // ago also gives 2, and the Sunday before that gives 3.
  const years = [0, -1, -7, -8].map((days) => {
    CampaignHallManager.getInstance().openServerTime = monday + days * DAY;
    return calendar.getWeek();
  });
  expect(years).toEqual([1, 2, 2, 3]);
});
