/*
 * Plays levies in a running client against a test server. The first two tests open the window and
 * tap through `openLevy`: one uses up the levies and waits for a new one, the other runs short of
 * the cost. The third needs no window, since it sends lists from the server and looks at which
 * requests come back.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { addItems, charge, owned } from '#sandbox/game/bag/items';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { ReputationNotEnoughTipsView } from '#ui/tips/ReputationNotEnoughTipsView';
import { WarfareManager } from '../army/WarfareManager';
import { C_MAP_LEVY, C_MAP_LEVY_DATA, M_MAP_LEVY_DATA } from './messages';

const CITY = { posX: 85, posY: 155 };

// Undoes the spy on `doHandler`, which would otherwise last into the next test.
afterEach(() => vi.restoreAllMocks());

/**
 * Opens the window as the map does, over the bus. The returned `levy` plays one whole round and
 * also works when no reward appears, as after a refused tap.
 */
async function openLevy() {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_LEVY_PANEL, CITY);
  await game.run(300);
  const levy = async () => {
    await game.tap('征收');
    await game.run(1000);
    game.find(GetRewardTipsPanel)?.close();
    await game.run(1000);
  };
  return { game, levy };
}

test('levies are paid for, run out and come back', async () => {
  const { game, levy } = await openLevy();
  const copper = owned(game.server, MoneyId.COPPER_COIN);
  // Three levies at 50 bring the player from 300 down to 150. The fourth could still be paid for,
  // so it's the count of 0 that stops it before a request is sent.
  for (let taps = 0; taps < 4; taps++) await levy();
  expect(game.server.sentOf(C_MAP_LEVY)).toHaveLength(3);
  expect(owned(game.server, MoneyId.COPPER_COIN)).toBeGreaterThan(copper);
  expect(game.texts()).toEqual(expect.arrayContaining(['剩余征收次数：0', '150/50']));
  await game.run(600_000);
  expect(game.texts()).toContain('剩余征收次数：1');
});

test('a cost that is lacking leads to where it is got', async () => {
  const { game, levy } = await openLevy();
  const tips = ReputationNotEnoughTipsView.getInstance();
  // Leaves 10 of 300, which is less than the 50 needed. The 60 added further down make it 70.
  charge(game.server, [{ tid: MoneyId.REPUTATION, count: 290 }]);
  await game.run(300);
  await levy();
  expect([!!tips.stage, game.server.sentOf(C_MAP_LEVY)]).toEqual([true, []]);
  // Keeps the next tap from leading anywhere, so that just the closing of the window is tested.
  vi.spyOn(HandlerUtil, 'doHandler').mockReturnValue();
  await game.tap('前往任务');
  expect(game.texts()).not.toContain('征收可得');
  GameDispatcher.send(EventName.OPEN_LEVY_PANEL, CITY);
  addItems(game.server, [{ tid: MoneyId.REPUTATION, count: 60 }]);
  await game.run(300);
  expect(game.texts()).toContain('70/50');

  const sent = intercept(EventName.OPEN_MERGE_SEASON_SHOP_PANEL);
  game.server.send(M_MAP_LEVY_DATA, { levyList: [{ ...CITY, levyCosts: [{ tid: 100228, count: 999 }] }] });
  await game.run(300);
  await levy();
  await game.tap('赛季商店');
  expect(sent).toHaveLength(1);
  expect(game.texts()).not.toContain('征收可得');
});

test('a levy that falls due is asked for until an empty list stops the check', async () => {
  const game = await enterWorld();
  // Requests for the list stay unanswered, so no other list replaces the one a case sends.
  game.server.instead(C_MAP_LEVY_DATA, () => {});
  const asked = async (levyList: object[]) => {
    // Requests from before this list must not count.
    game.server.sent.length = 0;
    game.server.send(M_MAP_LEVY_DATA, { levyList });
    await game.run(1100);
    return game.server.sentOf(C_MAP_LEVY_DATA).length > 0;
  };
  const now = game.server.now();
  // `now` is read once. The first case uses up 1.1 seconds, so `now + 2` falls due within the
  // second case, which ends after 2.2.
  expect([await asked([{ nextTime: now + 60 }]), await asked([{ nextTime: now + 2 }])]).toEqual([false, true]);
  // The phone sleeps over the time at which it falls due.
  await asked([{ nextTime: game.server.now() + 60 }]);
  game.server.skip(90);
  await game.run(1100);
  expect(game.server.sentOf(C_MAP_LEVY_DATA)).not.toEqual([]);
  // The size is read after the empty list has come. It is still 1, so the old record stays.
  expect([await asked([]), WarfareManager.getInstance().getLevyList().size]).toEqual([false, 1]);
});
