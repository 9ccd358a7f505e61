/*
 * Plays the prayers from the client's windows against the sandbox server. `openPage` enters the
 * world, opens the main view and returns helpers for setting tickets and reading the commands
 * sent. The tests cover paying and claiming, the daily gold limit, wishes with their guarantee,
 * and the opening of the second type. Many steps are followed by `game.run`, which gives messages
 * and animations time before the state is checked.
 */
import { expect, test } from 'vitest';
import { FLAME_CHARM, STAR_CHARM, SURE_EVERY } from '#content/features/prayer/wishes';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { GameSocket } from '#core/wire/GameSocket';
import { Bag } from '#sandbox/game/bag/Bag';
import { addItems, charge, owned } from '#sandbox/game/bag/items';
import { enterWorld } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { GodEquipmentPrayMainView } from './GodEquipmentPrayMainView';
import { GodEquipmentPrayManager } from './GodEquipmentPrayManager';
import { GodEquipmentPrayResultPanel } from './GodEquipmentPrayResultPanel';
import { GodEquipmentPrayWishPanel } from './GodEquipmentPrayWishPanel';
import { GodEquipmentStageRewardPanel } from './GodEquipmentStageRewardPanel';
import { C_GOD_EQUIP_PRAY_DO, PrayType } from './messages';
import type { PrayPage } from './PrayPage';

const prayers = () => GodEquipmentPrayManager.getInstance();
/**
 * Returns the manager's live record, so a test can also write to it to set up a case.
 */
const info = () => prayers().infoOf(PrayType.FIRST)!;

async function openPage() {
  const game = await enterWorld({ start: 'late', gm: true });
  GameDispatcher.send(EventName.OPEN_GOD_EQUIP_PRAY_MAIN_VIEW);
  await game.run(500);
  const window = game.find(GodEquipmentPrayMainView)!;
  const page = window.getShowTabView() as PrayPage;
  const asked = () => game.server.sentOf(C_GOD_EQUIP_PRAY_DO).map(({ flag }) => flag.value);
  // Takes away all the charms owned before adding new ones, so the count is exact whatever the
  // player started with.
  const set = (count: number) => {
    charge(game.server, [{ tid: STAR_CHARM, count: owned(game.server, STAR_CHARM) }]);
    addItems(game.server, [{ tid: STAR_CHARM, count }]);
    return game.run(100);
  };
  return { game, window, page, asked, set };
}

test('one prayer is free, gold pays for what ten lack, and their stage is claimed once', async () => {
  const { game, page, asked, set } = await openPage();
  // With no tickets, the first prayer can go through only because it is free.
  await set(0);
  expect(prayers().isGodEquipShowBubble()).toBe(true);
  await game.tap(page.gBtnOne);
  await game.run(1000);
  const result = game.find(GodEquipmentPrayResultPanel)!;
  await game.tap(result.gBtnSure);
  expect([asked(), info().freeTimes, prayers().isGodEquipShowBubble()]).toEqual([[1], 0, false]);
  expect(game.texts().some((text) => text.includes('后免费'))).toBe(true);

  // Seven tickets leave three of ten to be paid with gold. 540 in all makes 180 for each.
  await set(7);
  const gold = owned(game.server, MoneyId.GOLD_COIN);
  await game.tap(page.gBtnTen);
  expect(game.texts().join()).toContain('540元宝');
  await game.tap('确定');
  await game.run(300);
  await game.tap({ x: 320, y: 300 });
  await game.run(300);
  // The free prayer and the ten make 11 in total, but just the three paid with gold count towards
  // the daily number.
  expect([gold - owned(game.server, MoneyId.GOLD_COIN), info().times, info().daliyTimes]).toEqual([540, 11, 3]);
  expect(game.texts()).toContain('再来一次');
  await game.tap(result.gBtnSure);

  await game.tap(page.gBtnStage);
  await game.run(300);
  const claim = () => game.tap(game.find(GodEquipmentStageRewardPanel)!.gRewards.children[0]);
  await claim();
  await game.run(800);
  expect([info().hasReward, game.texts().includes('点击任意处继续')]).toEqual([false, true]);
});

test('more than the day allows is refused before anything is sent', async () => {
  const { game, page, asked, set } = await openPage();
  await set(0);
  // Changes the client's copy only. 41 + 10 is 51, so the refusal expected below needs a limit of
  // at most 50.
  info().daliyTimes = 41;
  await game.tap(page.gBtnTen);
  await game.tap('确定');
  // An empty list shows that the client itself refused and no command went out.
  expect([game.texts().includes('今日元宝祈福次数不足'), asked()]).toEqual([true, []]);
});

test('a wish moves from slot to slot, and comes for certain in the end', async () => {
  const { game, page, set } = await openPage();
  const wishFor = async (slot: number, name: string) => {
    // Each point is the slot's place in `PrayPage` plus 56 across and 126 down: 30 + 56 = 86 and
    // 64 + 126 = 190 for the first. Moving the slots means changing these numbers too.
    await game.tap({ x: [86, 238, 402, 554][slot], y: page.gGroupWish.y + [190, 126, 126, 190][slot] });
    await game.run(300);
    await game.tap(name);
    await game.tap(game.find(GodEquipmentPrayWishPanel)!.gBtnTake);
    await game.run(300);
  };
  info().wishList = [];
  await wishFor(0, '星陨项链');
  await wishFor(2, '星陨项链');
  // Slot 2 was empty when it took the piece, so the swap leaves 0 in slot 0 and a single wish
  // remains.
  expect([info().wishList.filter(Boolean).length, info().wishList[2] > 0]).toEqual([1, true]);
  const wish = prayers().getVoFromTypeAndId(PrayType.FIRST, info().wishList[2])!.tid;
  // Enough tickets for the whole loop, so gold plays no part.
  await set(SURE_EVERY);
  const count = () => game.server.state(Bag).allOf(wish).length;
  const before = count();
  for (let i = 0; i < SURE_EVERY / 10; i++) {
    // Sent straight through the socket, past `pray` and its windows.
    GameSocket.getInstance().request(C_GOD_EQUIP_PRAY_DO, { type: PrayType.FIRST, flag: 10 });
    await game.run(100);
  }
  // After that many prayers the wished piece must have come, and the counter is back at its full
  // value.
  expect([count() > before, info().needTimes]).toEqual([true, SURE_EVERY]);
});

test('the second altar opens once a hero wears a strong suit, and is where the window then opens', async () => {
  const { game, window } = await openPage();
  await game.tap('神焰祈福');
  // The tap on the closed tab shows the condition, and the first tab stays.
  expect([window.getShowTabView()?.tabIndex, game.texts().some((text) => text.includes('总战力达到'))]).toEqual([
    0,
    true,
  ]);
  PopPanelManager.closeAll();
  game.server.gm('wear suit 2003 1 5');
  await game.run(300);
  // Sent without a tab, so the window picks the highest open one, which is now the second.
  GameDispatcher.send(EventName.OPEN_GOD_EQUIP_PRAY_MAIN_VIEW);
  await game.run(300);
  expect([window.getShowTabView()?.tabIndex, owned(game.server, FLAME_CHARM)]).toEqual([1, 0]);
});
