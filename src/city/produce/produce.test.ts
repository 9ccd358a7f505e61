/*
 * Checks the gold price at the edges of its bands, and a double harvest in a running game. The
 * price test makes its own manager, so its two bands don't reach the shared one. The harvest test
 * reads the shared manager, because that is the one the controller fills.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { PRODUCE_TYPE } from '#core/const/ProduceType';
import { RoleManager } from '#player/role/RoleManager';
import { enterWorld } from '#test/game/startClient';
import { ProduceManager } from './ProduceManager';

test.each([
  [-5, 0],
  [0, 0],
  [1, 1],
  [60, 1],
  [61, 2],
  [3600, 70],
  [3601, 75],
  [4201, 80],
  [100_000_000, 0],
])('saving %i seconds costs %i gold', (seconds, gold) => {
  const produce = new ProduceManager();
  // The later band comes first, so the prices also depend on the sort. 4201 seconds cost 70 +
  // ceil(601 / 600) * 5 = 80.
  produce.parseGoldSpeedConfig({
    1: { start_time: 3600, unit_time: 600, price: 5, init_price: 70 },
    2: { start_time: 0, unit_time: 60, price: 1, init_price: 0 },
  });
  expect(produce.getSpeedGoldCountByTime(seconds)).toBe(gold);
});

test('the buildings that stand make the rates, and one harvest empties them all', async () => {
  const game = await enterWorld();
  const produce = ProduceManager.getInstance();
  const waiting = () => [1001, 1003, 4000].map((id) => produce.getBuildHasAwardByType(id));
  const flights: number[] = [];
  const onFlight = ({ data }: LumEvent<number>) => flights.push(data);
  GameDispatcher.getInstance().addEventListener(EventName.SHOW_STORE_HERO_EXP_MOTION, onFlight);
  GameDispatcher.send(EventName.SEND_PRODUCE_REQ);
  await game.run(100);
  expect(Object.values(PRODUCE_TYPE).map((type) => produce.getProduceRate(type))).toEqual([3600, 1800, 1400, 600, 600]);
  expect(waiting()).toEqual([true, false, true]);

  // A delay of 1200 outlasts both rounds of 300, so the second harvest starts before the first is
  // answered. Only one flight of 600 is expected.
  game.delay = 1200;
  for (let harvest = 0; harvest < 2; harvest++) {
    GameDispatcher.send(EventName.REQUEST_GET_PRODUCT_AWARD);
    await game.run(300);
  }
  await game.run(1200);
  expect([waiting(), RoleManager.selfPlayerVo.food, flights]).toEqual([[false, false, false], 203_600, [600]]);
});
