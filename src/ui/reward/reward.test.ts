/*
 * Plays the reward panels in a furnished test game and reads the results from the visible texts,
 * the panel state and recorded calls. Time passes through `game.run`, so the waits in the tests
 * are chosen around two delays: the short time after opening in which taps are ignored, and the
 * 300 between closing and the callback.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { heroQuestions } from '../item/heroQuestions';
import { PropRow } from '../item/PropRow';
import { GetRewardAndHeroTipsPanel } from './GetRewardAndHeroTipsPanel';
import { GetRewardTipsPanel } from './GetRewardTipsPanel';
import { GetRewardTipsPanel2 } from './GetRewardTipsPanel2';
import { GetWayPanel } from './GetWayPanel';

const BESIDE = { x: 320, y: 1100 };
const COIN = { tid: 100004, count: 5 };
const BOOK = { tid: 110031, count: 2 };
const RUBY = { tid: 120101, count: 1 };
const SWORD = { tid: 115101, count: 1 };

let game: TestGame;

// Without this, the replaced `doHandler` and `looksOf` would stay in place for later tests.
afterEach(() => vi.restoreAllMocks());

beforeEach(async () => {
  game = new TestGame();
  await furnishGame(game);
});

test('rewards come one after the other, each followed by its callback', async () => {
  const owner = { calls: [] as string[] };
  const rewards = [COIN, BOOK, RUBY, SWORD];
  GetRewardTipsPanel.show(
    rewards,
    function (this: typeof owner) {
      this.calls.push('first');
    },
    owner,
  );
  GetRewardTipsPanel.getInstance().show([COIN], () => owner.calls.push('second'));
  // Leaves out the counts, such as x5, and the hint, so that only item names remain.
  const names = () => game.texts().filter((text) => !text.startsWith('x') && text !== '点击任意处继续');
  // The sword comes before the ruby although its id is lower, 115101 against 120101, since the
  // type counts first. The book and the coin share the last group, where the higher id leads.
  expect(names()).toEqual(['铁剑', '1级赤焰石', '兵法残卷', '铜钱']);
  // Sorting has to work on a copy, so the caller's list still starts with the coin.
  expect(rewards[0]).toBe(COIN);

  // This tap comes right after the opening and is ignored.
  await game.tap(BESIDE);
  expect(GetRewardTipsPanel.getInstance().isPop).toBe(true);
  await game.run(500);
  // The finger touched the screen before the rewards appeared, but the game was busy.
  game.engine.touch.touchBegin(BESIDE.x, BESIDE.y, 1, 600);
  game.engine.touch.touchEnd(BESIDE.x, BESIDE.y, 1);
  expect(GetRewardTipsPanel.getInstance().isPop).toBe(true);
  await game.tap(BESIDE);
  // The panel is closed, but its callback is still waiting for the delay.
  expect([GetRewardTipsPanel.getInstance().isPop, owner.calls]).toEqual([false, []]);
  await game.run(1000);
  // The first callback has run, and the second rewards have opened in the same step. Their own
  // callback waits until they are closed.
  expect([names(), owner.calls]).toEqual([['铜钱'], ['first']]);
  await game.tap('点击任意处继续');
  await game.run(400);
  expect([names(), owner.calls]).toEqual([[], ['first', 'second']]);
});

test('a player who taps on quickly still sees the next rewards', async () => {
  const panel = GetRewardTipsPanel.getInstance();
  // The first call opens the panel, and the second waits in its queue.
  for (const item of [COIN, BOOK]) GetRewardTipsPanel.show([item]);
  await game.run(1000);
  const press = async () => {
    game.engine.touch.touchBegin(BESIDE.x, BESIDE.y, 1);
    await game.run(50);
    game.engine.touch.touchEnd(BESIDE.x, BESIDE.y, 1);
  };
  await press();
  await game.run(400);
  // The first rewards were closed, and 400 is enough for the next to open.
  expect(panel.isPop).toBe(true);
  await press();
  // The new rewards have been open for only about 150, so the same kind of tap doesn't close them.
  expect(panel.isPop).toBe(true);
});

test('the large panel grows with its rewards up to its limit, and has to be confirmed', async () => {
  const panel = GetRewardTipsPanel2.getInstance();
  const heights = [4, 5, 9].map((count) => {
    panel.show(Array.from({ length: count }, () => BOOK));
    const { height } = panel.gScroll;
    panel.close();
    return height;
  });
  expect(heights).toEqual([125, 276, 355]);
  await game.run(400);

  const done = vi.fn();
  panel.showByTid([SWORD.tid], done);
  // Unlike the band, this panel ignores a tap beside it and waits for its button.
  await game.tap(BESIDE);
  expect(panel.isPop).toBe(true);
  await game.tap('确定');
  await game.run(400);
  expect([panel.isPop, done.mock.calls.length]).toEqual([false, 1]);
});

test('heroes stand before items', async () => {
  const cao = { headpic: 1, belongCamp: 1, armType: 1, name: '曹操', quality: 3 };
  vi.spyOn(heroQuestions, 'looksOf').mockReturnValue(cao);
  GetRewardAndHeroTipsPanel.getInstance().show([{ heroId: 1, quality: 5 }], [BOOK]);
  await game.run(100);
  expect(game.texts()).toEqual(expect.arrayContaining(['曹操', '兵法残卷']));
  expect(game.find(PropRow)?.y).toBeGreaterThan(100);
});

test('a way to get something closes all windows and leads there', async () => {
  // The jump is only recorded, so no other window opens.
  const jump = vi.spyOn(HandlerUtil, 'doHandler').mockReturnValue();
  GetWayPanel.show([]);
  expect(GetWayPanel.getInstance().isPop).toBe(false);
  GetWayPanel.show([1, 2, 3, 4, 5]);
  // Five ways would need 64 + 5 * 140 - 12 + 15 = 767, which is cut to the limit.
  expect(GetWayPanel.getInstance().height).toBe(543);
  // A single row is left, so the text of the button is found just once.
  GetWayPanel.show([1]);
  await game.run(100);
  await game.tap('前往');
  expect([GetWayPanel.getInstance().isPop, jump.mock.calls]).toEqual([false, [[21, ['1']]]]);
});
