/*
 * Runs the two widgets that show a hero's head inside a furnished test game. Each test starts with
 * a new game, and looks come from a mocked `heroQuestions`, so no hero feature is needed. One test
 * reads a cell's groups and texts after each change, the other follows a head through its pool.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { HeroCommonHeadGrid } from './HeroCommonHeadGrid';
import { HeroHeadItem } from './HeroHeadItem';
import { heroQuestions } from './heroQuestions';

let game: TestGame;

// `heroQuestions` is one object shared by the tests, so its spies have to be undone.
afterEach(() => vi.restoreAllMocks());

beforeEach(async () => {
  game = new TestGame();
  await furnishGame(game);
  vi.spyOn(heroQuestions, 'looksOf').mockImplementation((id) =>
    id === 1 ? { headpic: 1, belongCamp: 1, armType: 1, name: '曹操', quality: 3 } : null,
  );
});

test('a hero in an army shows level and stars where he has them', () => {
  vi.spyOn(heroQuestions, 'starsOf').mockImplementation((_quality, star) => ({ starNum: star, stage: 1 }));
  const cell = LayerManager.popLayer.addChild(new HeroCommonHeadGrid());
  // Stars are counted only if both groups are visible, since a star keeps its own `visible` flag
  // inside a hidden group.
  const look = () => {
    const { gGroupHero, gImgNoHero, gGroupStar } = cell;
    const stars =
      gGroupHero.visible && gGroupStar.visible ? gGroupStar.children.filter(({ visible }) => visible).length : 0;
    return [gGroupHero.visible, gImgNoHero.visible, stars, game.texts()];
  };
  expect(look()).toEqual([false, true, 0, []]);
  cell.setData(1, 30, 5, 3);
  expect(look()).toEqual([true, false, 3, ['30级', '曹操']]);
  cell.showName = false;
  cell.setData(1, 0, 5, 0);
  expect(look()).toEqual([true, false, 0, []]);
  // The mock has no looks for id 0, so the picture for no hero is expected.
  cell.setData(0, 1, 1, 1);
  expect(look()).toEqual([false, true, 0, []]);
});

test('heads that nobody needs are kept for a minute', async () => {
  const head = HeroHeadItem.getItem();
  head.data = { heroId: 1, name: '主将', isShowUp: true };
  // The id from `data` wins: 99 is set later, yet 1 is expected.
  head.heroId = 99;
  expect(head.heroId).toBe(1);
  LayerManager.popLayer.addChild(head);
  expect(game.texts()).toEqual(['主将']);
  head.removeFromParent();
  head.dispose();
  // The second call must not put the head into the pool twice, or two users would get the same
  // one.
  head.dispose();
  expect([HeroHeadItem.getItem(), head.data, head.heroId]).toEqual([head, null, 0]);
  expect(HeroHeadItem.getItem()).not.toBe(head);

  head.dispose();
  // 92 seconds are well past the minute, so the pool must have let go of the head.
  await game.run(92_000);
  expect(HeroHeadItem.getItem()).not.toBe(head);
});
