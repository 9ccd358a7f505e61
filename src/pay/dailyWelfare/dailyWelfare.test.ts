/*
 * Plays a day of packs in a single game: one bought with currency, one with money, the free one
 * claimed, then the next day and a refused purchase. Counts come from the manager and the dot from
 * the campaign hall, so stored state is checked along with the page. Later expectations include
 * earlier purchases, so the order matters.
 */
import { expect, test } from 'vitest';
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { takePayments } from '#test/game/takePayments';
import type { DailyWelfarePackItem } from './DailyWelfarePackItem';
import { DailyWelfarePackManager } from './DailyWelfarePackManager';
import { DailyWelfarePackPanel } from './DailyWelfarePackPanel';
import { C_DAILY_WELFAREPACK_BUY } from './messages';

const BOUGHT = '购买成功，物品已放入行囊';

/**
 * The counts of the free pack, then of the first and the last sold pack.
 */
const taken = () => [1, 2, 5].map((id) => DailyWelfarePackManager.getInstance().getDirectBuyInfo(id));
const dot = () => CampaignHallManager.getInstance().getHadllIconRedVo(CampaignType.DAILY_WELFARE_PACK);

/**
 * The reward must be gone before the next step taps the page.
 */
async function closeReward(game: TestGame): Promise<void> {
  await game.until(() => game.texts().includes('点击任意处继续'), 'the reward');
  await game.run(500);
  await game.tap('点击任意处继续');
  await game.run(600);
}

test('one pack is free, others cost gold or money, and all return next day', async () => {
  const game = await enterWorld({ gm: true });
  const asked = takePayments(game);
  GameDispatcher.send(EventName.OPEN_WELFARE_HALL, CampaignType.DAILY_WELFARE_PACK);
  await game.run(1000);
  const { gFree, gPacks } = game.find(DailyWelfarePackPanel)!;
  const [first, , , last] = gPacks.children as DailyWelfarePackItem[];
  expect([dot(), last.gTxtPrice.text]).toEqual([1, '仅售6元']);

  // The server answers before the second tap, which must not buy the pack again.
  await game.doubleTap(first.gBtnBuy);
  await game.until(() => game.texts().includes(BOUGHT), 'the purchase');
  expect(first.gTxtLimit.text).toBe('每日限购3次');
  await game.drag(gPacks.children[2], first);
  await game.run(1000);
  await game.tap(last.gBtnBuy);
  await closeReward(game);
  // Pack 2 counts once in spite of the double tap, and the money pack is sold out after one
  // purchase.
  expect([taken(), asked.length, last.gBtnBuy.enabled]).toEqual([[0, 1, 1], 1, false]);

  await game.tap(gFree.gBtnGet);
  await closeReward(game);
  expect([taken(), dot()]).toEqual([[1, 1, 1], 0]);
  game.server.gm('skip days 1');
  await game.run(600);
  expect([taken(), dot()]).toEqual([[0, 0, 0], 1]);

  // With a refusal the count doesn't rise, so the success text must stay away.
  game.server.instead(C_DAILY_WELFAREPACK_BUY, () => refuse());
  await game.tap((gPacks.children[0] as DailyWelfarePackItem).gBtnBuy);
  await game.run(300);
  expect(game.texts()).not.toContain(BOUGHT);
  // One command came from the double tap and one was refused; the money pack sent none.
  expect(game.server.sentOf(C_DAILY_WELFAREPACK_BUY)).toHaveLength(2);
});
