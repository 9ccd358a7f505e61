/*
 * Plays through the funds in a running game client and checks gold and red dots. `enterHall` opens
 * one page of the hall and hands each test helpers bound to that game. Within a test the steps
 * must keep their order, because gold is measured from the moment the page was open and each dot
 * count depends on the claims before it.
 */
import { expect, test } from 'vitest';
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { ClaimRow } from '#activity/shared/ClaimRow';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { SystemIconID } from '#core/const/SystemIconID';
import { RoleManager } from '#player/role/RoleManager';
import { DAY, midnightOf } from '#sandbox/game/time';
import { enterWorld } from '#test/game/startClient';
import { takePayments } from '#test/game/takePayments';
import { FundPage } from './FundPage';
import { OverFundManager } from './OverFundManager';
import { AwardItemView, OverFundView } from './OverFundView';

async function enterHall(entry: number, name: string) {
  const game = await enterWorld({ gm: true });
  const orders = takePayments(game);
  await game.run(200);
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.OVER_BALANCE_FUND);
  await game.run(800);
  const dot = () => CampaignHallManager.getInstance().getHadllIconRedVo(entry);
  const takeReward = async () => {
    // The reward window appears after a server reply, so its text is awaited before the tap that
    // closes it.
    await game.until(() => game.texts().includes('点击任意处继续'), 'the reward');
    await game.run(1000);
    await game.tap('点击任意处继续');
    await game.run(1000);
  };
  await game.tap(name);
  await game.run(600);
  // Read once the page is open, so `gained()` covers only what the test itself does.
  const gold = RoleManager.selfPlayerVo.goldCoin;
  const claimFirst = async () => {
    // Either kind of page may be open, and their rows have different claim buttons. Without a
    // first row nothing is tapped.
    const page = game.find(FundPage) ?? game.find(OverFundView);
    const cell = page?.gList.getItemByIndex(0);
    if (cell instanceof ClaimRow) await game.tap(cell.gBtnGet);
    else if (cell instanceof AwardItemView) await game.tap(cell.gImgClaim);
  };
  return { game, orders, dot, takeReward, claimFirst, gained: () => RoleManager.selfPlayerVo.goldCoin - gold };
}

test('the level fund costs gold and pays for the levels already reached', async () => {
  const { game, dot, takeReward, claimFirst, gained } = await enterHall(CampaignType.LEVEL_UP_FUND, '成长基金');
  expect(dot()).toBe(0);
  await game.tap('1000元宝');
  await game.tap('确定');
  await game.run(600);
  // The price has been paid, and two levels already reached wait to be claimed.
  expect([gained(), dot()]).toEqual([-1000, 2]);
  await claimFirst();
  await takeReward();
  // The first row gives 400 gold: −1000 + 400 = −600, with one row left.
  expect([gained(), dot()]).toEqual([-600, 1]);
});

test.each([
  { entry: CampaignType.BUILDING_FUND, name: '筑城基金', price: '88元', gold: 880 + 150, reached: 2 },
  { entry: CampaignType.TOWER_INVEST, name: '登塔投资', price: '68元', gold: 680 + 200, reached: 1 },
])('$name pays only once it is bought', async ({ entry, name, price, gold, reached }) => {
  const { game, dot, takeReward, claimFirst, gained } = await enterHall(entry, name);
  // A claim before the purchase must change neither the gold nor the dot.
  await claimFirst();
  await game.run(600);
  expect([gained(), dot()]).toEqual([0, 0]);
  await game.tap(price);
  await takeReward();
  expect(dot()).toBe(reached);
  await claimFirst();
  await takeReward();
  // In the first case 880 comes from the payment and 150 from the first row, 1030 in all, while
  // the dot drops from 2 to 1.
  expect([gained(), dot()]).toEqual([gold, reached - 1]);
});

test('a monthly fund wants the senior card, keeps the days that were missed, and ends', async () => {
  const { game, orders, dot, takeReward, claimFirst, gained } = await enterHall(
    CampaignType.OVER_FUND_128,
    '超值月基金',
  );
  await game.tap('128元购买');
  await game.run(600);
  // Without the card the button must not lead to an order; after the payment below, the same
  // button does.
  expect(orders).toHaveLength(0);
  game.server.gm('pay 30 1');
  await takeReward();
  await game.tap('128元购买');
  await takeReward();
  await claimFirst();
  await takeReward();
  expect([gained(), dot()]).toEqual([680 + 1280 + 100, 0]);
  const { server } = game;
  server.gm('skip days 1');
  // The server speaks of the new day a moment before the client's own clock reaches it.
  server.skip(midnightOf(server.now()) + DAY - server.now() - 2);
  // The clock stood two seconds before midnight, so four seconds carry both server and client into
  // the next day.
  await game.run(4000);
  // The first day was claimed, so the two left are the day that was missed and the one that has
  // just begun.
  expect(dot()).toBe(2);
  server.gm('skip days 28');
  await game.run(400);
  expect(dot()).toBe(0);
  expect(OverFundManager.getInstance().getMonthinvest(CampaignType.OVER_FUND_128)?.buyTime).toBe(0);
});
