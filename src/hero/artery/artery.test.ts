/*
 * Plays through the artery's screens against a sandbox server and checks hero levels, holdings,
 * sent commands and visible texts. Each test enters the world with the 'late' start, most of them
 * through openArtery, which also opens the panel by its icon event. The steps inside a test build
 * on each other, so the order of taps, waits and server changes matters.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import { BottomIconBarView } from '#maincity/iconBar/BottomIconBarView';
import { changePlayer } from '#sandbox/game/player';
import { refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import type { Touchable } from '#test/game/TestGame';
import { SuccessEffect } from '#ui/effect/SuccessEffect';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';
import { DragonArteryElitePanel } from './DragonArteryElitePanel';
import type { DragonArteryHeroHead } from './DragonArteryHeroHead';
import { DragonArteryManager, heldOf } from './DragonArteryManager';
import { DragonArteryPanel } from './DragonArteryPanel';
import { DragonArterySelectHeadItem } from './DragonArterySelectHeadItem';
import { DragonArterySelectHeroPanel } from './DragonArterySelectHeroPanel';
import { C_DRAGON_ARTERY_INCREASE, C_DRAGON_ARTERY_SLOT_HERO_OP, M_DRAGON_ARTERY_PROTO_RETURN } from './messages';
import { ELITE } from './records';

const artery = () => DragonArteryManager.getInstance();
/**
 * The cast assumes that the player owns the hero; an unknown id fails only where a field is read.
 */
const heroOf = (id: number) => HeroManager.getInstance().getOneHeroInfoMsg(id) as HeroVo;

async function openArtery() {
  const game = await enterWorld({ start: 'late' });
  const tap = (...places: Touchable[]) => game.tapAll(places, 1200);
  GameDispatcher.send(EventName.BOTTOM_ICON_CLICK, SystemIconID.DRAGON_ARTERY);
  await game.run(500);
  return { game, tap, panel: game.find(DragonArteryPanel) as DragonArteryPanel };
}

test('a hero in a new slot follows the artery, and leaves with his own level and a cooldown behind him', async () => {
  const { game, tap, panel } = await openArtery();
  // The cell is looked up at each use, so the test doesn't hold on to one that the list has
  // replaced.
  const slot = () => panel.gSlots.getItemByIndex(3) as DragonArteryHeroHead;
  // The first tap and its confirmation open the slot; the second tap brings up the choice of
  // heroes.
  await tap(slot(), '确定', slot());
  const cell = game.find(DragonArterySelectHeadItem) as DragonArterySelectHeadItem;
  const hero = heroOf(cell.data);
  // This is read before he enters the slot, because hero.level then becomes the artery's level
  // while srcLevel keeps his own.
  const own = hero.level;
  await tap(cell, '选择', '点击任意处关闭', panel.gBtnBreak, panel.gBtnBreak);
  expect([hero.srcLevel, hero.level, artery().dragonArteryLevel]).toEqual([own, 71, 71]);
  expect(artery().getSelectableHeroList()).not.toContain(hero.heroId);

  await tap(slot(), '确定', slot());
  expect([hero.level, game.find(DragonArterySelectHeroPanel)]).toEqual([own, null]);
  // Both clocks have to move: 45 seconds on the server, and 45,000 milliseconds of running time in
  // the client.
  game.server.skip(45);
  await game.run(45_000);
  expect(game.texts()).not.toContain('冷却中');
});

test('after a refusal the player can try again at once', async () => {
  const { game, panel } = await openArtery();
  // The command is answered with an errcode other than 0 instead of being carried out, so the slot
  // stays empty for the second attempt.
  game.server.instead(C_DRAGON_ARTERY_SLOT_HERO_OP, () =>
    game.server.send(M_DRAGON_ARTERY_PROTO_RETURN, { errcode: 1 }),
  );
  for (let attempt = 0; attempt < 2; attempt++) {
    await game.tapAll([panel.gSlots.getItemByIndex(0) as DragonArteryHeroHead], 300);
    await game.tapAll([game.find(DragonArterySelectHeadItem) as DragonArterySelectHeadItem, '选择'], 300);
  }
  // Two sent commands show that the first refusal has released the panel; if it still waited for
  // an answer, there would be only one.
  expect(game.server.sentOf(C_DRAGON_ARTERY_SLOT_HERO_OP)).toHaveLength(2);
});

test('the increase costs what it shows, and only what the server grants is celebrated', async () => {
  const { game, tap, panel } = await openArtery();
  await tap(panel.gBtnBreak);
  await game.run(3000);
  await tap('增幅');
  // Both values are taken before the increase, so that the check can compare: two elites fewer, as
  // the price shown says, and more fighting power for the hero.
  const [elites, fight] = [heldOf(ELITE), heroOf(2003).fight];
  expect(game.texts()).toContain(`${elites}/2`);
  await game.tap(panel.gBtnPromote);
  await game.run(200);
  expect([heldOf(ELITE), heroOf(2003).fight > fight, SuccessEffect.SuccessEffectDic.size]).toEqual([
    elites - 2,
    true,
    1,
  ]);

  // The first success effect has to be over by now, or it would still be counted in the check for
  // 0 below.
  await game.run(4000);
  game.server.instead(C_DRAGON_ARTERY_INCREASE, () => refuse());
  await game.tap(panel.gBtnPromote);
  await game.run(200);
  expect(SuccessEffect.SuccessEffectDic.size).toBe(0);
});

test('the refinery makes elites one by one, and gives back what it has not used', async () => {
  const { game, tap, panel } = await openArtery();
  // These are the amounts before anything is paid in; the last check measures the net change
  // against them.
  const [exp, elites] = [heldOf(MoneyId.GENERALS_EXP), heldOf(ELITE)];
  await tap(panel.gBtnEssence);
  const refinery = game.find(DragonArteryElitePanel) as DragonArteryElitePanel;
  await tap(refinery.gBtnBuy, '开始精炼');
  // After these 30 seconds one elite is ready, which the count of 1 in the reward confirms.
  game.server.skip(30);
  await game.run(500);
  await tap('领取');
  expect(game.find(GetRewardTipsPanel)?.gItems.cells.map(({ propVo }) => propVo?.count)).toEqual([1]);
  game.find(GetRewardTipsPanel)?.close();
  await game.run(1500);
  await tap(refinery.gGroupStop, '确定');
  // Only the finished elite has been paid for: 1000 experience is gone, and stopping has returned
  // the rest of what was paid in.
  expect([heldOf(MoneyId.GENERALS_EXP), heldOf(ELITE)]).toEqual([exp - 1000, elites + 1]);
});

test('the icon has its dot only while the player can pay, also after he has spent the price elsewhere', async () => {
  const game = await enterWorld({ start: 'late' });
  await game.tap('更多');
  await game.run(500);
  const icon = game.find(BottomIconBarView)?.getSceneIcon(SystemIconID.DRAGON_ARTERY);
  expect(icon?.gBubble).not.toBeNull();
  // The experience is removed without a visit to the artery, so the dot has to react to the
  // player's data alone.
  changePlayer(game.server, { heroExp: 0 });
  await game.run(100);
  expect(icon?.gBubble).toBeNull();
});
