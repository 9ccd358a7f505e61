/*
 * Plays the timed summon through its windows against a sandbox server and checks both the client's
 * state and the server's. openPage enters a game, opens the page and returns the helpers: asked
 * lists the sizes of the summons requested, set fixes the number of tickets, and seeResult taps on
 * to the result window. Within a test the steps share one game, so each builds on those before it
 * and asked keeps growing.
 */
import { expect, test } from 'vitest';
import { SURE_EVERY, WHOLE } from '#content/features/timedSummon/odds';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { GameSocket } from '#core/wire/GameSocket';
import { BagManager } from '#items/bag/BagManager';
import { addItems, charge, owned } from '#sandbox/game/bag/items';
import { Heroes } from '#sandbox/game/hero/Heroes';
import { enterWorld } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { LimitedTimeSummonChangeHeroPanel, type LimitedTimeSummonGrid } from './LimitedTimeSummonChangeHeroPanel';
import { LimitedTimeSummonManager } from './LimitedTimeSummonManager';
import { LimitedTimeSummonPanel } from './LimitedTimeSummonPanel';
import { LimitedTimeSummonResultPanel } from './LimitedTimeSummonResultPanel';
import { LimitedTimeSummonRewardPanel } from './LimitedTimeSummonRewardPanel';
import { C_LIMITED_TIME_SUMMON_HERO } from './messages';

const TICKET = 110511;
const ZHANG_FEI = 2003;
const summons = () => LimitedTimeSummonManager.getInstance();

async function openPage() {
  const game = await enterWorld({ start: 'late', gm: true });
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.LIMIT_TIME_SUMMON);
  await game.run(300);
  const page = game.find(LimitedTimeSummonPanel)!;
  const asked = () => game.server.sentOf(C_LIMITED_TIME_SUMMON_HERO).map(({ times }) => times.value);
  const set = (tickets: number) => {
    // Takes away the tickets already held before adding the new ones, so the count is exact
    // whatever the player had.
    charge(game.server, [{ tid: TICKET, count: owned(game.server, TICKET) }]);
    addItems(game.server, [{ tid: TICKET, count: tickets }]);
    return game.run(100);
  };
  /** Taps through the full-screen presentations of new heroes, which come before the result window. */
  const seeResult = async () => {
    for (let i = 0; i < 4; i++) {
      await game.tap({ x: 320, y: 300 });
      await game.run(800);
    }
    return game.find(LimitedTimeSummonResultPanel)!;
  };
  return { game, page, asked, set, seeResult };
}

test('one summon is free, the next ten are partly bought, and their stage is claimed', async () => {
  const { game, page, asked, set, seeResult } = await openPage();
  // Without tickets, a summon that goes out with no offer of gold must be the free one.
  await set(0);
  await game.tap(page.gBtnSummonOne);
  const result = await seeResult();
  expect([asked(), game.texts().some((text) => text.includes('后免费'))]).toEqual([[1], true]);
  await game.tap(result.gBtnSure);

  // Seven tickets leave three to be bought for ten summons. They cost 810 gold together, so 270
  // each.
  await set(7);
  const gold = owned(game.server, MoneyId.GOLD_COIN);
  await game.tap(page.gBtnSummonTen);
  expect(game.texts().join()).toContain('810元宝');
  await game.tap('确定');
  await seeResult();
  expect([asked(), owned(game.server, TICKET), gold - owned(game.server, MoneyId.GOLD_COIN)]).toEqual([
    [1, 10],
    0,
    810,
  ]);
  // 1 + 10 summons give 11, and the sure favourite has come closer by as many. Three tickets were
  // bought, so 57 left means that 60 could be bought before.
  expect([summons().times, summons().remindTimes, summons().leftTimes]).toEqual([11, SURE_EVERY - 11, 57]);

  // The repeat takes ten summons again, and twenty tickets cover them, so no offer of gold gets in
  // the way.
  await set(20);
  await game.tap(result.gBtnAgain);
  await seeResult();
  expect(asked()).toEqual([1, 10, 10]);
  await game.tap(result.gBtnSure);
  PopPanelManager.creatPanel('limitedtimesummon.LimitedTimeSummonRewardPanel', true);
  await game.run(300);
  // Noted before the claim, so that the check below measures what the claim adds and not the
  // total.
  const before = owned(game.server, 110043);
  expect(summons().isShowStageBubble()).toBe(true);
  await game.tap(game.find(LimitedTimeSummonRewardPanel)!.gRewards.children[0]);
  await game.run(600);
  // The dot goes out after one claim, so no other stage was waiting to be claimed.
  expect([owned(game.server, 110043) - before, summons().isShowStageBubble()]).toEqual([5, false]);
});

test('the favourite leads the odds, which come to a whole, and is sure to come', async () => {
  const { game, page, asked, set } = await openPage();
  await game.tap(page.gBtnChangeHero);
  const panel = game.find(LimitedTimeSummonChangeHeroPanel)!;
  const cells = panel.gList.shownCells as LimitedTimeSummonGrid[];
  // The tap has to hit the box, since a tap on the head would open the hero's details.
  await game.tap(cells.find(({ data }) => data.heroId === ZHANG_FEI)!.gGroupBox);
  await game.tap(panel.gBtnSure);
  await game.run(300);
  // The chosen hero is expected at the front because getRatePoolDicNow moves the favourite there.
  const [first, ...others] = summons().getRatePoolDicNow();
  expect([game.find(LimitedTimeSummonChangeHeroPanel), first.heroId, first.wishPercentStr]).toEqual([
    null,
    ZHANG_FEI,
    '1.6%',
  ]);
  // The favourite counts with his raised wishRate and the others with their plain rate, so the sum
  // starts from the first and adds the rest.
  expect(others.reduce((sum, { rate }) => sum + rate, first.wishRate)).toBe(WHOLE);

  // Enough tickets for the whole stretch after which the favourite is sure to come, spent ten at a
  // time.
  await set(SURE_EVERY);
  for (let i = 0; i < SURE_EVERY / 10; i++) {
    // The hero is taken away before each round, so owning him at the end means that the last ten
    // summons brought him.
    game.server.state(Heroes).owned.delete(ZHANG_FEI);
    // Sent straight through the socket, so that no button or window has to be tapped between the
    // rounds.
    GameSocket.getInstance().request(C_LIMITED_TIME_SUMMON_HERO, { times: 10 });
    await game.run(100);
  }
  expect(asked()).toHaveLength(5);
  expect(game.server.state(Heroes).owned.has(ZHANG_FEI)).toBe(true);
});

test('a double tap summons once, gold buys no more than is for sale, and a ticket leads here while the event runs', async () => {
  const { game, page, asked, set } = await openPage();
  await set(10);
  // The server now leaves the request unanswered, so the second tap comes while the first summon
  // is still pending.
  game.server.instead(C_LIMITED_TIME_SUMMON_HERO, () => {});
  for (let i = 0; i < 2; i++) await game.tap(page.gBtnSummonTen);
  await set(0);
  // Ten tickets are missing but gold may replace only nine. Accepting the offer must therefore
  // bring the notice and send nothing, which leaves the single request from before.
  summons().leftTimes = 9;
  await game.tap(page.gBtnSummonTen);
  await game.tap('确定');
  expect([game.texts().includes('今日可购的召将符不足'), asked()]).toEqual([true, [10]]);

  // One ticket has to be in the bag, since its tip is opened from the bag's own record.
  await set(1);
  const useTicket = async () => {
    GameDispatcher.send(EventName.TIPS_SHOW_GOODS_TIPS_BY_VO, BagManager.getInstance().getPropByTid(TICKET)!);
    await game.run(500);
    await game.tap('使用');
    await game.run(500);
    return !!game.find(LimitedTimeSummonPanel);
  };
  // The page is closed first, so that finding it afterwards proves that the ticket opened it.
  PopPanelManager.closeAll();
  expect(await useTicket()).toBe(true);
  PopPanelManager.closeAll();
  // Moves the server past the end of the event. Using the ticket then no longer opens the page,
  // and the ticket stays in the bag.
  game.server.gm('skip days 7');
  await game.run(1000);
  expect([await useTicket(), owned(game.server, TICKET)]).toEqual([false, 1]);
});
