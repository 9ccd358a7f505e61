/*
 * Plays the exchange window in a test world, from the click on the event's icon to the commands
 * that reach the server. The tests share `openEvent` and then either tap the button or let the
 * server send another list. Bubbles are intercepted only after the window is open, so those raised
 * while entering the world don't count.
 */
import { expect, test } from 'vitest';
import { cardOf } from '#content/features/hero/roster';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { BagManager } from '#items/bag/BagManager';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { HeroExchangePanel } from './HeroExchangePanel';
import { C_HERO_EXCHANGE, M_HERO_EXCHANGE_PANEL } from './messages';

const TOKEN = 110401;
const inBag = (tid: number) => BagManager.getInstance().getPropCountByTid(tid);

/**
 * The run lets the window open before it is looked up; without it `find` might have nothing to
 * return.
 */
async function openEvent() {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.HERO_EXCHANGE_1_ICON);
  await game.run(500);
  return { game, button: game.find(HeroExchangePanel)!.gBtnExchange };
}

test('a hero is bought until he is sold out, which raises no bubble again', async () => {
  const { game, button } = await openEvent();
  const bubbles = intercept(EventName.ADD_RIGHT_TOP_ICON_BUBBLE);
  const tokens = inBag(TOKEN);
  // Three rounds, but only two cards and 60 tokens are expected, 30 for each card. The third tap
  // must therefore buy nothing.
  for (let tap = 0; tap < 3; tap++) {
    await game.tap(button);
    await game.run(1500);
    await game.tap({ x: 320, y: 1000 });
    await game.run(1500);
  }
  expect([inBag(cardOf(1006)), inBag(TOKEN)]).toEqual([2, tokens - 60]);
  expect(game.texts()).toContain('已兑完');
  expect(JSON.stringify(bubbles)).not.toContain(`${SystemIconID.HERO_EXCHANGE_1_ICON}`);
});

test('a new list leaves no head of the old one, and none of its numbers', async () => {
  const { game, button } = await openEvent();
  // Its `index` of 5 differs from its place 0 in the new row, so the last check shows which of the
  // two is sent.
  const offer = { index: 5, maxChangeTimes: 1, exchangeTId: cardOf(2011), needItemTid: TOKEN, needItemCount: 5 };
  game.server.send(M_HERO_EXCHANGE_PANEL, { list: [{ activityId: 7621, exchangeInfo: [offer] }] });
  await game.run(200);
  expect(game.texts()).not.toContain('郭嘉');
  await game.tap(button);
  expect(game.server.sentOf(C_HERO_EXCHANGE).map(({ index }) => index.value)).toEqual([5]);
});

test('what the window doesn’t offer raises no bubble', async () => {
  const { game } = await openEvent();
  const bubbles = intercept(EventName.ADD_RIGHT_TOP_ICON_BUBBLE);
  // An offer whose item gives no hero gets `heroId` 0, and the manager leaves it out when it
  // decides on a bubble.
  const chest = { index: 6, maxChangeTimes: 1, exchangeTId: 110053, needItemTid: TOKEN, needItemCount: 5 };
  game.server.send(M_HERO_EXCHANGE_PANEL, { list: [{ activityId: 7621, exchangeInfo: [chest] }] });
  await game.run(200);
  expect(JSON.stringify(bubbles)).not.toContain(`${SystemIconID.HERO_EXCHANGE_1_ICON}`);
});
