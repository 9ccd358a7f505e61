/*
 * Plays the bag window in a running test game: each test enters the world, opens the bag by its
 * event and then taps, drags or sends server messages, checking the texts and objects that result.
 * They share `openBag`, which lets the game run on before anything is looked at or tapped. Item
 * names and amounts such as `x9` rest on the bag that the test world starts with.
 */
import { expect, onTestFinished, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { type GuidePoint, placeOf, tutorial } from '#guide/tutorial/tutorial';
import { countHeld } from '#test/game/countHeld';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { PropGrid } from '#ui/item/PropGrid';
import { LumScroller } from '#ui/list/LumScroller';
import { GoodsTips } from '#ui/tips/GoodsTips';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { BagManager } from './BagManager';
import { BagViewTab } from './BagViewTab';
import { M_BAG_DELETE, M_BAG_UPDATE } from './messages';

const CHEST = 110053;
const SOUL = 125001;

async function openBag(game: TestGame, page?: number): Promise<void> {
  GameDispatcher.send(EventName.OPEN_BAG_VIEW, page);
  await game.run(300);
}

test('a player looks for his chests, opens all with two taps and sees what was in them', async () => {
  const game = await enterWorld();
  await openBag(game, BagViewTab.EQUIP);
  expect(game.texts()).toEqual(expect.arrayContaining(['倚天剑', '前往合成']));
  await game.tap('道具');
  expect(game.texts()).toEqual(expect.arrayContaining(['白银宝箱', 'x9', '兵法精要']));
  expect(game.texts()).not.toContain('前往合成');

  await game.tap('x15');
  await game.tap('使用');
  await game.until(() => game.texts().includes('点击任意处继续'), 'the reward');
  await game.run(300);
  expect(game.texts()).toEqual(expect.arrayContaining(['x24', '1级赤焰石']));
  expect(game.texts()).not.toContain('白银宝箱');
});

test('the list stays where it is while the bag changes, and says when there is nothing in it', async () => {
  const game = await enterWorld();
  await openBag(game);
  const list = game.find(LumScroller)!;
  await game.drag('兵法残卷', '木箱');
  // The long run lets the list come to rest, so that the position read next isn't one in
  // mid-movement.
  await game.run(3000);
  const { scrollV } = list;
  game.server.send(M_BAG_UPDATE, { props: [{ id: 999, tid: CHEST, count: 1 }] });
  await game.run();
  // The first half proves that the drag moved the list. Without it, a list that stayed at 0 all
  // the time would pass too.
  expect([scrollV > 100, list.scrollV]).toEqual([true, scrollV]);

  await game.tap('龙魂');
  expect(list.scrollV).toBe(0);
  await game.tap('前往合成');
  expect(game.texts()).toContain('主城达到14级后开启');
  const empty = '主公，这里空空如也，去寻些宝物来吧';
  // Taking the ids from the manager empties the page whatever number of souls the test world
  // holds.
  const souls = BagManager.getInstance().getPropListByTabType(5);
  game.server.send(M_BAG_DELETE, { ids: souls.map(({ id }) => id) });
  expect(game.texts()).toContain(empty);
  game.server.send(M_BAG_UPDATE, { props: [{ id: 1000, tid: SOUL, count: 1 }] });
  expect(game.texts()).not.toContain(empty);
});

test('the row of tabs keeps the chosen one in view', async () => {
  const game = await enterWorld();
  // Taps the heroes' tab and tells by a text of its page whether the tap got through. A tab that
  // is scrolled out of view can't be reached, so the page stays closed.
  const seesHeroes = async () => {
    await game.tap('武将');
    return game.texts().includes('曹操碎片');
  };
  await openBag(game, BagViewTab.HERO_SOUL);
  expect(await seesHeroes()).toBe(false);
  await game.tap('其他');
  await game.run(300);
  expect(await seesHeroes()).toBe(true);

  await openBag(game, BagViewTab.HERO_SOUL);
  PopPanelManager.closeAll();
  await openBag(game);
  expect(await seesHeroes()).toBe(true);
});

test('the tutorial leads to the debris of a hero, and out of the bag', async () => {
  const { pointAt } = tutorial;
  // The tests share the `tutorial` object, so the real method is put back even if this test fails.
  onTestFinished(() => void Object.assign(tutorial, { pointAt }));
  const points: GuidePoint[] = [];
  // Only points of this stage are recorded; the others are dropped.
  tutorial.pointAt = (point) => point.stage === 'USE_BAG_HERO_DEBRIS' && points.push(point);
  const game = await enterWorld();
  await openBag(game, BagViewTab.HERO);
  // `placeOf` is relative to the point's view, while the touch lookup and the tap need places on
  // the stage.
  const fingerOf = (point: GuidePoint) => point.view.toGlobal(placeOf(point));
  const finger = fingerOf(points[0]);
  expect(game.engine.touch.findTarget(finger.x, finger.y).parent).toBe(game.find(PropGrid));
  points[0].tap();
  await game.run(300);
  expect(game.find(GoodsTips)).not.toBeNull();
  PopPanelManager.closeAll();
  await openBag(game, BagViewTab.HERO);
  // The second opening has added to `points`, so the last one belongs to the window that is open
  // now.
  await game.tap(fingerOf(points[points.length - 1]));
  expect(game.find(LumScroller)).toBeNull();
});

test('opening and closing the bag leaves nothing behind', async () => {
  const game = await enterWorld();
  // The city adds and removes clouds and talk by itself, which would change the count.
  GameDispatcher.send(EventName.HIDE_MAINCITY_MAP);
  // The music begins late, and would change the count too.
  await game.run(10_000);
  const held = countHeld(game);
  const visit = async () => {
    await openBag(game);
    PopPanelManager.closeAll();
    await game.run(1000);
  };
  // The first visit isn't counted, because it may create things that are rightly kept for later
  // visits. A leak of one object a visit would then show as five more after the loop.
  await visit();
  const before = held();
  for (let i = 0; i < 5; i++) await visit();
  expect(held()).toEqual(before);
});
