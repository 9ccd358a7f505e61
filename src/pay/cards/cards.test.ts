/*
 * Plays the three cards through the game client: buying, claiming, skipping days and losing the
 * connection. Each test opens its card's page with enterPage, taps buttons by their text or cells
 * by their position, and compares the managers, the page and the player's gold. The waits between
 * steps matter, because messages and windows need game time before the next tap can find its
 * target.
 */
import { expect, test } from 'vitest';
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { RoleManager } from '#player/role/RoleManager';
import { enterWorld } from '#test/game/startClient';
import { takePayments } from '#test/game/takePayments';
import { RandomShopManager } from '../market/RandomShopManager';
import { DiyWeekCardItem } from './DiyWeekCardItem';
import { DiyWeekCardManager } from './DiyWeekCardManager';
import { DiyWeekCardView } from './DiyWeekCardView';
import { LuxuriousWeekCardManager } from './LuxuriousWeekCardManager';
import { C_DIY_WEEK_CARD_DRAW } from './messages';

async function enterPage(entry: number) {
  const game = await enterWorld({ gm: true });
  takePayments(game);
  await game.run(200);
  GameDispatcher.send(EventName.OPEN_WELFARE_HALL, entry);
  await game.run(800);
  // Taken before any purchase, so gained counts the gold from buying and claiming together.
  const gold = RoleManager.selfPlayerVo.goldCoin;
  return {
    game,
    gained: () => RoleManager.selfPlayerVo.goldCoin - gold,
    dot: () => CampaignHallManager.getInstance().getHadllIconRedVo(entry),
    takeReward: async () => {
      // Waits for the reward window's text, then closes it, since the window would otherwise stay
      // over the page.
      await game.until(() => game.texts().includes('点击任意处继续'), 'the reward');
      await game.run(1000);
      await game.tap('点击任意处继续');
      await game.run(1000);
    },
    skipDays: async (days: number) => {
      game.server.gm(`skip days ${days}`);
      await game.run(1500);
    },
  };
}

test("the lifetime card gives each day, and lowers the market's prices", async () => {
  const { game, gained, dot, takeReward, skipDays } = await enterPage(CampaignType.PERSONAL_CARD);
  const price = () => RandomShopManager.getInstance().itemVoList[4].newPrice;
  const before = price();
  await game.tap('98元');
  await takeReward();
  expect([hudQuestions.holdsCard(CampaignType.PERSONAL_CARD), dot(), price()]).toEqual([
    true,
    1,
    Math.ceil(before * 0.8),
  ]);
  await game.tap('领取');
  await takeReward();
  expect([gained(), dot()]).toEqual([1080, 0]);
  await skipDays(1);
  expect(dot()).toBe(1);
});

test('the week card is cheaper the first time, is renewed, and runs out', async () => {
  const { game, takeReward, skipDays } = await enterPage(CampaignType.LUXURIOUS_WEEK_CARD);
  // The second price appears because the first purchase has set effectTime.
  for (const price of ['12元', '30元']) {
    await game.tap(price);
    await takeReward();
  }
  // Two purchases add up to 14 days, so a renewal extends the card instead of restarting it. The
  // comparison allows 0.005 days, about seven minutes, for the time that passes in the test.
  expect(LuxuriousWeekCardManager.getInstance().surplusTime / 86400).toBeCloseTo(14);
  expect(hudQuestions.holdsCard(CampaignType.LUXURIOUS_WEEK_CARD)).toBe(true);
  await skipDays(14);
  expect(hudQuestions.holdsCard(CampaignType.LUXURIOUS_WEEK_CARD)).toBe(false);
  // The first-time price must not return after the card has ended.
  expect(game.texts()).not.toContain('12元');
});

test('the custom card gives exactly the picks, which keep their slots and are made anew each day', async () => {
  const { game, gained, dot, takeReward, skipDays } = await enterPage(CampaignType.DIY_WEEK_CARD);
  const view = game.find(DiyWeekCardView) as DiyWeekCardView;
  // An empty slot reads as 0.
  const slots = () => view.gSlots.map(({ pick }) => pick?.id ?? 0);
  const pick = async (...cells: [row: number, column: number][]) => {
    for (const [row, column] of cells) {
      const item = view.gList.getItemByIndex(row);
      if (item instanceof DiyWeekCardItem) await game.tap(item.cells[column]);
      await game.run(100);
    }
  };
  await game.tap('豪华自选');
  await game.tap('68元');
  await game.tap('确定');
  await takeReward();
  // Another tier's tab is tapped while a card runs; the page must return to the running tier for
  // the picks below to count there.
  await game.tap('超值自选');
  // The first three taps choose 101, 102 and 103. The fourth, on 100, is refused because group 1
  // is full, and the fifth because group 3 is locked in tier 2.
  await pick([0, 1], [1, 0], [1, 1], [0, 0], [0, 3]);
  expect(slots()).toEqual([101, 102, 103, 0, 0]);
  // Group 2 has no pick yet, so this claim must not go out, and the dot below is still 1.
  await game.tap('领取');
  // Tapping 102 again takes it back and leaves a gap in slot 1, while 201 goes to the slot of
  // group 2.
  await pick([1, 0], [1, 2]);
  expect([slots(), dot()]).toEqual([[101, 0, 103, 201, 0], 1]);
  // 100 fills the gap, so 101 and 103 don't move.
  await pick([0, 0]);
  await game.run(600);
  await game.tap('领取');
  await takeReward();
  expect([slots(), gained(), dot()]).toEqual([[101, 100, 103, 201, 0], 680 + 40, 0]);
  await skipDays(1);
  expect([slots(), DiyWeekCardManager.getInstance().isCanGet()]).toEqual([[0, 0, 0, 0, 0], true]);
});

test('picks whose award was lost with the connection can be claimed afterwards', async () => {
  const { game, takeReward } = await enterPage(CampaignType.DIY_WEEK_CARD);
  const { server } = game;
  // Looked up at each call, because the page is opened again after the connection is lost.
  const view = () => game.find(DiyWeekCardView) as DiyWeekCardView;
  server.gm('pay 54 1');
  await takeReward();
  const [first, second] = [0, 1].map((row) => view().gList.getItemByIndex(row) as DiyWeekCardItem);
  for (const cell of [first.cells[0], first.cells[1], second.cells[0]]) {
    await game.tap(cell);
    await game.run(100);
  }
  // The selection has been accepted by now, but the connection drops in place of the draw's
  // answer.
  server.instead(C_DIY_WEEK_CARD_DRAW, () => server.drop());
  await game.tap('领取');
  await game.run(4000);
  GameDispatcher.send(EventName.OPEN_WELFARE_HALL, CampaignType.DIY_WEEK_CARD);
  await game.run(1500);
  // The slots are filled from the choice that the server saved and sent back with the card's info.
  expect(view().gSlots.map(({ pick }) => pick?.id ?? 0)).toEqual([100, 101, 102, 0, 0]);
  await game.tap('领取');
  await game.run(300);
  // One draw request was lost with the connection; the other comes from the second claim.
  expect(server.sentOf(C_DIY_WEEK_CARD_DRAW)).toHaveLength(2);
});
