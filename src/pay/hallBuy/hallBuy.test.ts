/*
 * Buys goods on the opened page and compares texts, gold and sent requests. The test runs as one
 * story, in which later steps build on the gold, the level and the list that earlier ones left. In
 * its second half the server's answer is replaced, to show what the client does without a real
 * purchase.
 */
import { expect, test } from 'vitest';
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { RoleManager } from '#player/role/RoleManager';
import { changePlayer } from '#sandbox/game/player';
import { enterWorld } from '#test/game/startClient';
import { CampaignHallDailyBuyItem } from './CampaignHallDailyBuyItem';
import { CampaignHallDailyBuyPanel } from './CampaignHallDailyBuyPanel';
import { C_ACTIVITY_DAILY_BUY, M_ACTIVITY_DAILY_BUY } from './messages';

const CONTINUE = '点击任意处继续';

test('a good is paid once for a double tap until it is sold out, and shown only when it has been bought', async () => {
  const game = await enterWorld();
  const { server } = game;
  const entries = CampaignHallManager.getInstance().getCampaignHallVoArr(HallType.OPEN_SERVER_ACTIVITY);
  GameDispatcher.send(EventName.OPEN_SERVER_ACTVITY, entries.findIndex(({ id }) => id === CampaignType.LIMIT) + 1);
  await game.run(2000);
  // Looks the item up anew at each call, because every new list rebuilds the page. The filter
  // leaves out the boards, which are children of the same group.
  const cell = (place: number) =>
    game.find(CampaignHallDailyBuyPanel)!.gGoods.children.filter((child) => child instanceof CampaignHallDailyBuyItem)[
      place
    ];
  const gold = RoleManager.selfPlayerVo.goldCoin;
  for (const left of ['1次', '0次']) {
    // The first tap isn't awaited, so the second comes while the purchase is still under way.
    void game.tap(cell(2).gBtnGet);
    await game.tap(cell(2).gBtnGet);
    await game.until(() => game.texts().includes(CONTINUE), 'the good');
    await game.run(500);
    await game.tap(CONTINUE);
    await game.run(600);
    expect(cell(2).gTxtCount.text).toBe(left);
  }
  // Four taps led to two requests, and the two purchases cost 240 gold together.
  expect([gold - RoleManager.selfPlayerVo.goldCoin, server.sentOf(C_ACTIVITY_DAILY_BUY).length]).toEqual([240, 2]);
  expect([cell(2).gImgSoldOut.visible, cell(2).gBtnGet.visible]).toEqual([true, false]);
  expect([cell(4).gTxtInfo.text, cell(4).gTxtInfo.visible, cell(4).gBtnGet.visible]).toEqual([
    '贵族2可购买',
    true,
    false,
  ]);
  // The new level alone must bring the button; no new list of goods is sent for it.
  changePlayer(server, { vipLevel: 2 });
  await game.run(100);
  expect(cell(4).gBtnGet.visible).toBe(true);

  // The answer doesn't lower the number that is left, so the window with the goods must stay
  // closed.
  const good = { goodIndex: 1, goodId: 100213, goodNum: 5, discountPrice: 50, discount: 500, buytimes: 3 };
  server.instead(C_ACTIVITY_DAILY_BUY, () => server.send(M_ACTIVITY_DAILY_BUY, { cfg: [good] }));
  await game.tap(cell(0).gBtnGet);
  await game.run(1000);
  expect(game.texts()).not.toContain(CONTINUE);

  // One gold short of the price of 50.
  changePlayer(server, { goldCoin: 49 });
  await game.run(5000);
  await game.tap(cell(0).gBtnGet);
  await game.run(100);
  expect(game.texts()).toContain('元宝不足，购买需要50元宝');
  // The third request is the one with the replaced answer; the tap without enough gold sent none.
  expect(server.sentOf(C_ACTIVITY_DAILY_BUY)).toHaveLength(3);
});
