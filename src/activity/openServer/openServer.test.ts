/*
 * Tests the hall of the server opening through a running client and the sandbox server. `openHall`
 * opens a page by its place: 1 to 3 are targets to claim, 4 to 6 are rankings. The target tests
 * follow a claim from the tap to the coins, the red dot and the flying award; the ranking tests
 * look at rows, boxes and hints. The last test needs no page and skips ahead to the mails.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { Mailbox } from '#sandbox/game/mail/sendMail';
import { enterWorld } from '#test/game/startClient';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { ClaimState } from '../shared/ClaimState';
import { RewardBoxView } from '../shared/RewardBoxView';
import { type TargetItem, TargetPage } from '../shared/targets/TargetPage';
import { C_ACTIVITY_QM_FIGHT_RANK_INFO, M_ACTIVITY_QM_FIGHT_RANK_INFO } from './rank/messages';
import { HallRankPage } from './rank/pages';
import type { HallRankEntry, HallRankRow } from './rank/rows';
import { HeroNumManager } from './target/managers';
import { C_ACTIVITY_HERONUM_TARGET_GET, M_ACTIVITY_HERONUM_TARGET_GET } from './target/messages';

/**
 * A type without a count yet is read as 0, so that the tests can calculate with it.
 */
const dotOf = (type: number) => CampaignHallManager.getInstance().getHadllIconRedVo(type) ?? 0;

async function openHall(place: number) {
  const game = await enterWorld({ gm: true });
  // The spy still calls the real method and merely counts. It is restored even when the test
  // fails, so no count reaches the next one.
  const flights = vi.spyOn(MoveMotionUtil, 'moveToBag');
  onTestFinished(() => flights.mockRestore());
  GameDispatcher.send(EventName.OPEN_SERVER_ACTVITY, place);
  await game.run(600);
  // `topRow` is a function because the list is sorted again after a claim, and the first cell may
  // then show another target.
  return { game, flights, topRow: () => game.find(TargetPage)?.gList.shownCells[0] as TargetItem };
}

test.each([
  ['level', 1, CampaignType.RECHARGE],
  ['power', 2, CampaignType.TARGET],
  ['hero', 3, CampaignType.HERONUM],
])('a double tap claims one %s target, which flies and goes to the end', async (_, place, type) => {
  const { game, flights, topRow } = await openHall(place);
  // Taken before the taps, since the claim changes all three.
  const [gold, waiting, { id }] = [game.server.player.goldCoin.value, dotOf(type), topRow().data];
  await game.tap(topRow().gBtnGet);
  await game.tap(topRow().gBtnGet);
  await game.run(300);
  // Two taps bring 20 coins once and take one from the red dot; a second claim would show in
  // either number.
  expect([game.server.player.goldCoin.value, dotOf(type)]).toEqual([gold + 20, waiting - 1]);
  expect(flights).toHaveBeenCalledTimes(1);
  expect(game.find(TargetPage)?.gList.dataProvider.slice(-1)).toMatchObject([{ id }]);
});

test('of two targets claimed at once each is told for itself', async () => {
  const { game } = await openHall(1);
  const told: number[] = [];
  GameDispatcher.getInstance().addEventListener(EventName.ACT_LEVEL_AWARD_GET_SUCCESS, ({ data }) => told.push(data));
  // The ids are noted before the claims, because the cells may hold other targets once the answers
  // are in.
  const rows = game.find(TargetPage)!.gList.shownCells.slice(0, 2) as TargetItem[];
  const ids = rows.map(({ data: { id } }) => id);
  // With answers a second late and 400 ms between the taps, the second claim goes out while the
  // first is still waiting. Each success must then carry its own id.
  game.delay = 1000;
  for (const { gBtnGet } of rows) {
    await game.tap(gBtnGet);
    await game.run(400);
  }
  await game.run(1500);
  expect(told).toEqual(ids);
});

test('who leaves before the answer is told what he has won', async () => {
  const { game, topRow } = await openHall(1);
  game.delay = 500;
  await game.tap(topRow().gBtnGet);
  // The page is gone before the delayed answer arrives, so the awards have to be shown without it.
  PopPanelManager.closeAll();
  await game.until(() => game.texts().includes('点击任意处继续'), 'the awards');
});

test('a new level makes its target claimable', async () => {
  const { game } = await openHall(1);
  const waiting = dotOf(CampaignType.RECHARGE);
  // Level 12 reaches one target more, which raises the red dot by one without a new visit to the
  // page.
  game.server.gm('set level 12');
  await game.run(300);
  expect(dotOf(CampaignType.RECHARGE)).toBe(waiting + 1);
});

test('a refused claim lets nothing fly, and the states end with the logout', async () => {
  const { game, flights, topRow } = await openHall(3);
  const target = topRow().data;
  // The answer names the right target but leaves it READY instead of TAKEN, so an answer alone
  // must not start the flight.
  game.server.instead(C_ACTIVITY_HERONUM_TARGET_GET, () =>
    game.server.send(M_ACTIVITY_HERONUM_TARGET_GET, { id: target.id, state: ClaimState.READY }),
  );
  await game.tap(topRow().gBtnGet);
  await game.run(300);
  expect(flights).not.toHaveBeenCalled();
  expect(HeroNumManager.getInstance().stateOf(target)).toBe(ClaimState.READY);
  // Logging out has to empty the manager: the same target falls from READY back to LOCKED.
  GameDispatcher.send(EventName.CLEAR_GAME);
  await game.run();
  expect(HeroNumManager.getInstance().stateOf(target)).toBe(ClaimState.LOCKED);
});

test.each([4, 5, 6])('ranking %i has the best first, the player with his own value, and boxes', async (place) => {
  const { game } = await openHall(place);
  const page = game.find(HallRankPage) as HallRankPage;
  const entries = page.gList.dataProvider as HallRankEntry[];
  const own = entries.find(({ name }) => name === game.server.player.name);
  expect(entries.slice(0, 3).map(({ place }) => place)).toEqual([1, 2, 3]);
  expect(page.gOwnPlace.gTxtPlace.text).toBe(`${own?.place}`);
  // The text has a label before the space and the value after it.
  expect(page.gTxtOwnValue.text.split(' ')[1]).toBe(own?.value);
  // The third row is tapped, so the box must speak of third place; a position counted from zero
  // would show as second.
  await game.tap((page.gList.shownCells[2] as HallRankRow).gBox);
  await game.run(400);
  expect(game.find(RewardBoxView)?.gTxtHint.text).toContain('第3名');
});

test('of a ranking nothing is said before it has come, and one thing when nobody is on it', async () => {
  const { game } = await openHall(1);
  const { server } = game;
  // Matches the general hint for an empty list as well as the ranking's own, so that two hints at
  // once would be noticed.
  const hints = () => game.texts().filter((text) => /暂无内容|榜上还没有人/.test(text));
  // The request is swallowed, which keeps the page waiting for its ranking.
  server.instead(C_ACTIVITY_QM_FIGHT_RANK_INFO, () => {});
  GameDispatcher.send(EventName.OPEN_SERVER_ACTVITY, 5);
  await game.run(600);
  expect([!!game.find(HallRankPage), hints()]).toEqual([true, []]);
  // An empty ranking is an answer too, and from here on the hint is right.
  server.send(M_ACTIVITY_QM_FIGHT_RANK_INFO, { rankMsg: [] });
  await game.run(300);
  expect(hints()).toEqual(['榜上还没有人，虚位以待']);
});

test('the prizes of the rankings come by mail when the opening is over', async () => {
  const game = await enterWorld({ gm: true });
  // Five days on, the opening is over. Other letters may lie in the mailbox, so the check asks
  // just that these three titles are among them, in any order.
  game.server.gm('skip days 5');
  await game.run(300);
  const titles = [...game.server.state(Mailbox).letters.values()].map(({ mailTitle }) => mailTitle);
  expect(titles).toEqual(expect.arrayContaining(['等级比拼奖励', '战力排行奖励', '点将争锋奖励']));
});
