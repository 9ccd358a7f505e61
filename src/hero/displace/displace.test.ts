/*
 * Plays displacing and transfers through the pages by tapping texts and controls, and then checks
 * the manager, the bag and the heroes. openPage enters the world, opens the panel with tabIndex 2
 * and hands out the helpers. The transfer tests share pickForGuanYu, which prepares a transfer up
 * to the picked cards. They differ in what follows: a plain transfer, a late answer, or heroes who
 * vanish.
 */
import { expect, test } from 'vitest';
import { cardOf } from '#content/features/hero/roster';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { BagManager } from '#items/bag/BagManager';
import { ownHero, removeHero, tellHero } from '#sandbox/game/hero/owning';
import { enterWorld } from '#test/game/startClient';
import type { Touchable } from '#test/game/TestGame';
import { PickType } from '../config/materials';
import { HeroManager } from '../own/HeroManager';
import { objectionTo } from '../star/material/MaterialSlot';
import { HeroDisplaceManager } from './HeroDisplaceManager';
import { HeroTransferSelectPanel } from './HeroTransferSelectPanel';
import { HeroTransferTabView } from './HeroTransferTabView';

const [GUAN_YU, HUANG_ZHONG, LU_XUN, YAN_LIANG] = [2002, 2006, 3003, 4008];

const manager = () => HeroDisplaceManager.getInstance();
const heroOf = (id: number) => HeroManager.getInstance().getOneHeroInfoMsg(id);
const cardsOf = (id: number) => BagManager.getInstance().getPropCountByTid(cardOf(id));

async function openPage() {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_HERO_UPGRADE_QUALITY_PANEL, { tabIndex: 2 });
  await game.run(500);
  const tap = (...places: Touchable[]) => game.tapAll(places, 400);
  const pickForGuanYu = async () => {
    // From this star on, the hero equals two copies.
    tellHero(game.server, Object.assign(ownHero(game.server, GUAN_YU), { star: 30 }));
    await tap('武将传承', '蜀', '关羽');
    await tap(game.find(HeroTransferTabView)!.gGroupMaterial, '陆逊', '一键选择');
  };
  return { game, tap, pickForGuanYu };
}

test('a card is displaced, cancelled, displaced again and saved; meanwhile nobody may use it', async () => {
  const { game, tap } = await openPage();
  const jade = MoneyUtil.getMoneyCountByTid(MoneyId.EXCHANGE_JADE);
  await tap('群');
  await game.drag({ x: 320, y: 940 }, { x: 320, y: 740 }, 800);
  await game.run(1000);
  await tap('颜良', '开始置换');
  // While a displacement waits for the player's decision, its card is refused as a material.
  expect(objectionTo({ type: PickType.ITEM, id: manager().fromId })).toBe('该将魂正在置换中');
  await tap('取消');
  expect([manager().fromId, cardsOf(YAN_LIANG)]).toEqual([0, 3]);

  await tap('开始置换');
  const { toHeroId } = manager();
  // The result comes as a hero if the player lacks him and otherwise as an item, so both are
  // counted and the sum grows by 1 in either case.
  const copies = () => cardsOf(toHeroId) + Number(heroOf(toHeroId) !== null);
  const before = copies();
  await tap('保存');
  expect([manager().fromId, cardsOf(YAN_LIANG), copies()]).toEqual([0, 2, before + 1]);
  // The jade was counted before the first start, so 10 is the total for the cancelled and the
  // saved displacement together.
  expect(MoneyUtil.getMoneyCountByTid(MoneyId.EXCHANGE_JADE)).toBe(jade - 10);
});

test('a transfer swaps the stars, takes the cards of the target and returns those of the source', async () => {
  const { game, tap, pickForGuanYu } = await openPage();
  const before = cardsOf(GUAN_YU);
  await pickForGuanYu();
  // A target and a card are picked by now, so another hero is refused and the picks stay as they
  // are.
  await tap('张角');
  expect(game.texts()).toContain('更换目标前，请先取消已选的将魂');
  await tap('确定', '开始传承', '确定');
  expect([heroOf(LU_XUN)?.star, heroOf(GUAN_YU)?.star]).toEqual([30, 12]);
  // At star 30 the source equals two copies, himself and an absorbed one; the absorbed one comes
  // back as a card.
  expect([cardsOf(LU_XUN), cardsOf(GUAN_YU), manager().transferFromId]).toEqual([1, before + 1, 0]);
});

test.each([
  ['the same hero', [], 0],
  ['another hero', ['黄忠'], HUANG_ZHONG],
])('a late transfer ends only the choice for its own hero: %s', async (_, next, left) => {
  const { game, tap, pickForGuanYu } = await openPage();
  tellHero(game.server, Object.assign(ownHero(game.server, HUANG_ZHONG), { star: 30 }));
  await pickForGuanYu();
  game.delay = 2500;
  // After the confirming tap come at most two more, 400 apart, so the window is open before the
  // answer, which is delayed by 2500.
  await tap('确定', '开始传承', '确定', ...next, game.find(HeroTransferTabView)!.gGroupMaterial);
  expect(HeroTransferSelectPanel.getInstance().isPop).toBe(true);
  await game.run(3000);
  // The answer clears its own hero and closes the window that was opened for him, but leaves
  // another source and his window alone.
  expect([manager().transferFromId, HeroTransferSelectPanel.getInstance().isPop]).toEqual([left, left > 0]);
});

test('a target or source who was consumed elsewhere is forgotten with the materials', async () => {
  const { game, tap, pickForGuanYu } = await openPage();
  await pickForGuanYu();
  await tap('确定');
  const chosenWithout = async (id: number) => {
    removeHero(game.server, ownHero(game.server, id));
    await game.run(200);
    return [manager().transferFromId, manager().transferToId, manager().getSelectSoulList()];
  };
  // The two steps build on each other: without the target the source stays, and without the source
  // nothing does.
  expect(await chosenWithout(LU_XUN)).toEqual([GUAN_YU, 0, []]);
  expect(await chosenWithout(GUAN_YU)).toEqual([0, 0, []]);
});
