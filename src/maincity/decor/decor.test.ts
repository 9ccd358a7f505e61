/*
 * Drives movies, speech bubbles and clouds by handing them elapsed milliseconds directly, and
 * compares where they end up. Only the walker's look needs real frames, since its clip has to
 * play.
 */
import { expect, test } from 'vitest';
import { MovieClip } from '#core/clip/MovieClip';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { MainCityMovieConfigVo, type MovieRow } from '../city/MainCityMovieConfigVo';
import { GROUND_WIDTH } from '../ground/mapSize';
import { MainCityCloundItem } from './MainCityCloundItem';
import { MainCityMovieItem } from './MainCityMovieItem';
import { MainCityTalkItem } from './MainCityTalkItem';

const movieOf = (row: Partial<MovieRow>) => new MainCityMovieItem(new MainCityMovieConfigVo().parseConfig(1, row));
/**
 * Each point is x, y, alpha and the milliseconds of the leg that leads to it. So 0 to 100 takes
 * 100, 100 to 300 takes 200, and the way back to 0 takes 400: 700 a round.
 */
const WAY = '0,0,1,400|100,0,1,100|300,0,1,200';

// `places` holds x after each step. In the case of whole rounds, 1750 leaves 350 after two rounds
// of 700. The first two legs use up 300, and 50 of 400 on the way back gives 300 - 37 = 263.
test.each([
  { what: 'loops', row: {}, steps: [50, 50, 200, 200, 200, 50], places: [50, 100, 300, 150, 0, 50] },
  { what: 'turns at its ends', row: { isBack: 1 }, steps: [300, 50, 250, 250], places: [300, 200, 50, 50] },
  { what: 'waits for its start', row: { delay: 500 }, steps: [499, 1, 50], places: [0, 0, 50] },
  { what: 'skips whole rounds', row: {}, steps: [1750], places: [263] },
  { what: 'jumps where a leg takes no time', row: { chang: '0,0,1,0|9,0,1,90' }, steps: [80, 20], places: [8, 1] },
  { what: 'stands on a way without time', row: { chang: '7,0,1,0|9,0,1,0' }, steps: [33], places: [7] },
  { what: 'stands on a single point', row: { chang: '7,0,1,50' }, steps: [33], places: [7] },
])('a movie $what', ({ row, steps, places }) => {
  const movie = movieOf({ chang: WAY, ...row });
  const walked = steps.map((step) => {
    movie.updateTime(step);
    return movie.x;
  });
  expect(walked).toEqual(places);
});

test('a walker fades on his way, and turns his back when he goes up the street again', async () => {
  const game = new TestGame();
  await furnishGame(game);
  const movie = game.engine.stage.addChild(movieOf({ effect: 3001, isBack: 1, chang: '0,0,1,1000|80,40,0,1000' }));
  movie.create();
  // Samples 30 frames while the clip plays. A single entry in the result means that it never left
  // its half of the frames or flipped over.
  const looks = async () => {
    const clip = game.find(MovieClip) as MovieClip;
    const seen = new Set<string>();
    for (let frame = 0; frame < 30; frame++) {
      await game.run();
      seen.add(`${clip.scaleX > 0 ? 'right' : 'left'} ${clip.currentFrame > clip.totalFrames / 2 ? 'back' : 'front'}`);
    }
    return [...seen];
  };
  movie.updateTime(500);
  expect([movie.x, movie.y, movie.alpha]).toEqual([40, 20, 0.5]);
  expect(await looks()).toEqual(['right front']);
  // 500 of these finish the first leg and 500 go halfway back. Both x and y now shrink, hence left
  // and back.
  movie.updateTime(1000);
  expect(await looks()).toEqual(['left back']);
});

test('two talk at a time, and their time runs only once the words can be read', async () => {
  const game = new TestGame();
  await furnishGame(game);
  const bubble = game.engine.stage.addChild(MainCityTalkItem.getChatItem('主公万福', 1000));
  const other = MainCityTalkItem.isCanShowTalkItem();
  expect(MainCityTalkItem.isCanShowTalkItem()).toBeNull();
  other?.reset();
  // The second call finds the bubble already gone from the set, so the count still stands for the
  // one that talks.
  other?.reset();
  expect(MainCityTalkItem.mainCityTalkCount).toBe(1);
  // From 0.1 in steps of 0.05, the bubble takes 18 calls to reach its full size. None of them uses
  // up its time.
  for (let frame = 0; frame < 18; frame++) bubble.updateGap(100);
  expect([game.texts(), bubble.showTime]).toEqual([[], 1000]);
  bubble.updateGap(100);
  expect([game.texts(), bubble.showTime]).toEqual([['主公万福'], 900]);
});

test('a cloud crosses the map, stops at its far side, and sets out anew when it is used again', () => {
  new TestGame();
  const cloud = MainCityCloundItem.getItem();
  cloud.update(124_000);
  expect(cloud.isCanClearn).toBe(false);
  // 124 seconds weren't enough to cross the map, but 184 are, and x stays at the map's width.
  cloud.update(60_000);
  expect([cloud.isCanClearn, cloud.x, cloud.y % 100]).toEqual([true, GROUND_WIDTH, 0]);
  cloud.reset();
  expect(MainCityCloundItem.getItem()).toBe(cloud);
  expect([cloud.isCanClearn, cloud.x]).toEqual([false, -400]);
});
