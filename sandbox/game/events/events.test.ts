/*
 * Plays the rules of events, tiers, goods and draws through on a game whose clock is moved on by
 * whole days. `beforeEvent` sets up one hall event with hooks that write a log, and `nextDay`
 * moves the time on and returns what was logged. Since the player starts on day 3, the first
 * `nextDay` opens the event. The last test does without that event and only watches the texts that
 * a returning player gets.
 */
import { expect, test } from 'vitest';
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { ClaimState } from '#activity/shared/ClaimState';
import { rowsOf } from '#content/tables';
import { HallType } from '#core/const/HallType';
import { MoneyId } from '#core/money/MoneyId';
import { TEXT_EVENT_OVER } from '#core/text/words';
import { enterWorld } from '#test/game/startClient';
import { addItems, charge, owned } from '../bag/items';
import { reportDeed } from '../deeds';
import { Refused } from '../refusal';
import { DAY } from '../time';
import { Draws } from './draws';
import { Goods } from './goods';
import { hallEvent } from './schedule';
import { Tiers } from './tiers';

const ID = 9001;
const awards = [{ tid: 110051, count: 2 }];

/**
 * An event on the days 4 and 5, which comes again every four days and is shown for one day more. The player is on day
 * 3.
 */
async function beforeEvent() {
  const game = await enterWorld();
  const { server } = game;
  const halls = CampaignHallManager.getInstance();
  halls.table.parse({ ...rowsOf('campaignHall'), [ID]: { name: '活动' } });
  const log: string[] = [];
  const note = (what: string) => () => void log.push(what);
  const hooks = { begin: note('begin'), renew: note('renew'), end: note('end'), tell: note('tell') };
  const event = hallEvent(server, { id: ID, hall: HallType.WELFARE, days: [4, 5], every: 4, lingers: 1, ...hooks });
  const nextDay = async () => {
    server.skip(DAY);
    await game.run(100);
    // Emptying the log here leaves each result with only the hooks called since the result before.
    return [log.splice(0).join(), !!halls.getCampaignHallVo(ID)];
  };
  return { server, event, nextDay };
}

test('an event is begun, renewed and ended, and its entry comes and goes', async () => {
  // The five results are for the days 4 to 8: begun on 4, renewed on 5, still shown on 6 because
  // of `lingers`, gone on 7, and begun again on 8, which is 4 + 4.
  const { nextDay } = await beforeEvent();
  expect(await nextDay()).toEqual(['begin,tell', true]);
  expect(await nextDay()).toEqual(['renew,tell', true]);
  expect(await nextDay()).toEqual(['renew,tell', true]);
  // `follow` calls `event.tell()` for an ended event too, but the plan's own `tell` must stay
  // silent without a run.
  expect(await nextDay()).toEqual(['end', false]);
  expect(await nextDay()).toEqual(['begin,tell', true]);
});

test('tiers count the deeds of the run, are claimed once, and begin anew with the next', async () => {
  const { server, event, nextDay } = await beforeEvent();
  const rows = [1, 2, 3].map((id) => ({ id, need: id, awards }));
  const tiers = new Tiers(server, event, { rows, deed: 'harvest' });
  const states = () => tiers.list().map(({ state }) => state);
  const { LOCKED, READY, TAKEN } = ClaimState;
  const before = owned(server, 110051);
  // This harvest is on day 3, before the run. If it counted, the 2 of the next day would make 3,
  // and the last tier could be claimed.
  reportDeed(server, 'harvest');
  await nextDay();
  reportDeed(server, 'harvest', { count: 2 });
  tiers.claim(1);
  expect(() => tiers.claim(1)).toThrow(`${Refused.CLAIMED}`);
  expect(() => tiers.claim(3)).toThrow(`${Refused.NOT_MET}`);
  await nextDay();
  await nextDay();
  // Day 6 still shows the event, but the run's end has passed, so the count stays at 2 and the
  // third tier stays locked.
  reportDeed(server, 'harvest');
  expect([states(), owned(server, 110051)]).toEqual([[TAKEN, READY, LOCKED], before + 2]);
  // Two more days lead to day 8, where the second run has neither deeds nor claims.
  await nextDay();
  await nextDay();
  expect(states()).toEqual([LOCKED, LOCKED, LOCKED]);
});

test('goods are sold within their limits and their time', async () => {
  const { server, event, nextDay } = await beforeEvent();
  const cost = [{ tid: MoneyId.GOLD_COIN, count: 10 }];
  const goods = new Goods(server, event, [
    { id: 1, limit: 2, cost, awards },
    { id: 2, limit: 1, daily: true, awards },
  ]);
  await nextDay();
  const gold = owned(server, MoneyId.GOLD_COIN);
  // 3 is above the limit of 2. The counts 0 and -1 would pass that check and are stopped by `count
  // > 0`.
  for (const count of [3, 0, -1]) expect(() => goods.buy(1, count)).toThrow();
  expect(goods.buy(1, 2)).toEqual([{ tid: 110051, count: 4 }]);
  goods.buy(2);
  expect([goods.left(1), goods.left(2), owned(server, MoneyId.GOLD_COIN)]).toEqual([0, 0, gold - 20]);
  await nextDay();
  // On day 5 only the daily good is back; the other one's limit holds for the whole run.
  expect([goods.left(1), goods.left(2)]).toEqual([0, 1]);
  // Day 6 is the day on which the event is shown but no longer sells.
  await nextDay();
  expect(() => goods.buy(2)).toThrow(`${TEXT_EVENT_OVER}`);
});

test('a draw takes the free turn, then tickets, then gold, all or nothing, and a pool runs empty', async () => {
  const { server, event, nextDay } = await beforeEvent();
  const TICKET = 110051;
  const pool = [
    { id: 1, weight: 1, stock: 1, awards: [{ tid: 110053, count: 1 }] },
    { id: 2, weight: 999, stock: 4, awards: [{ tid: 110053, count: 1 }] },
  ];
  const fare = { free: 1, ticket: { tid: TICKET, count: 2 }, gold: 10, goldLimit: 3 };
  const draws = new Draws(server, event, { of: ID, pool: () => pool, fare });
  await nextDay();
  // The player is left with exactly 3 tickets, one turn and a half, so that a later turn must be
  // paid with both tickets and gold.
  charge(server, [{ tid: TICKET, count: owned(server, TICKET) }]);
  addItems(server, [{ tid: TICKET, count: 3 }]);
  const gold = owned(server, MoneyId.GOLD_COIN);
  const spent = () => [draws.total, owned(server, TICKET), gold - owned(server, MoneyId.GOLD_COIN)];

  // With a weight of 1 in 1000 the first prize would hardly come by chance.
  server.gm('fix award 1');
  expect(draws.draw().map(({ id }) => id)).toEqual([1]);
  expect(spent()).toEqual([1, 3, 0]);
  // The stock would do for 4 turns, but they need 8 tickets: 3 are held, and the missing 5 exceed
  // the gold limit of 3. Nothing may be taken then.
  expect(() => draws.draw(4)).toThrow();
  expect(spent()).toEqual([1, 3, 0]);
  // Two turns need 4 tickets: the 3 held and one bought for 10 gold.
  draws.draw(2);
  expect(spent()).toEqual([3, 0, 10]);
  // Today's free turn is used up and no ticket is left, so 2 are bought for 20. That makes 30 gold
  // in all and 3 tickets sold, which is the limit.
  draws.draw();
  expect([...spent(), draws.goldLeft]).toEqual([4, 0, 30, 0]);
  await nextDay();
  expect(draws.draw().map(({ id }) => id)).toEqual([2]);
  // The four prizes with id 2 are now gone as well. The empty fare costs nothing, so only the
  // empty pool can be the reason to refuse.
  expect(() => draws.draw(1, { fare: {} })).toThrow();
  draws.refill();
  expect(draws.left).toHaveLength(2);
});

test('who has been away for days is told of no event that ended meanwhile', async () => {
  const game = await enterWorld({ start: 'late' });
  // The second round starts with whatever events the first one has left running.
  for (let time = 0; time < 2; time++) {
    game.server.skip(5 * DAY);
    await game.run(500);
    expect(game.texts()).not.toContain('活动已结束');
  }
});
