/*
 * Plays the life of the texts on a simulated game and looks at what is on the screen at chosen
 * moments. Each test begins uncovered, and changes `covered` to put a loading screen before the
 * texts or take it away.
 */
import { beforeEach, expect, test } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { HtmlUtil } from '../text/HtmlUtil';
import { Message } from './Message';

let game: TestGame;
let covered: boolean;

beforeEach(async () => {
  covered = false;
  Message.isCovered = () => covered;
  game = new TestGame();
  await furnishGame(game);
});

test('ten texts stay on the screen, the newest below; they leave no touch out and nothing behind', async () => {
  for (let i = 1; i <= 11; i++) Message.show(HtmlUtil.hrefAndU(`第${i}条`, ''));
  Message.show('');
  await game.run(400);
  const items = LayerManager.msgLayer.children;
  // The eleventh text pushed out the first, and the empty one was ignored. The oldest of the ten
  // is at 519 - 9 * 40 = 159.
  expect(Message.FLYING_ITEM_LIST.map(({ y }) => y)).toEqual([159, 199, 239, 279, 319, 359, 399, 439, 479, 519]);
  expect(game.texts()[0]).toBe('第2条');
  let taps = 0;
  game.engine.stage.addEventListener(EngineTouchEvent.TOUCH_TAP, ({ target }: EngineTouchEvent) => {
    if (target === game.engine.stage) taps++;
  });
  await game.tap('第11条');
  expect(taps).toBe(1);
  // The older texts take longest, 300 + 1000 + 300 = 1600 ms, so all are gone by now.
  await game.run(1700);
  expect([items.length, Message.FLYING_ITEM_LIST.length]).toEqual([0, 0]);
});

test('texts wait behind a loading screen unless they are taken back, and then come one a second', async () => {
  covered = true;
  for (const text of ['请稍候', '甲', '乙', '丙']) Message.show(text);
  Message.hide('请稍候');
  await game.run(3000);
  expect(game.texts()).toEqual([]);
  covered = false;
  await game.run(1100);
  expect(game.texts()).toEqual(['甲']);
  covered = true;
  // The timer goes on behind the loading screen, but takes nothing from the queue.
  await game.run(2000);
  expect(Message.MESSAGE_POOL_LIST).toEqual(['乙', '丙']);
  covered = false;
  await game.run(2000);
  // The text before it may still be fading, so this doesn't ask for the whole list.
  expect(game.texts()).toContain('丙');
});

test('the name of an area is one text that begins anew', async () => {
  Message.showMapAreaTips('许昌');
  await game.run(1000);
  // The first name would begin to fade at 1300 ms. The second call has to cancel that, or the new
  // name would vanish too early.
  Message.showMapAreaTips('洛阳');
  await game.run(1000);
  expect(game.texts()).toEqual(['洛阳']);
  await game.run(1000);
  expect(LayerManager.mainUILayer.numChildren).toBe(0);
});

test('a logout takes away what the player was just told, and the next texts fly as ever', async () => {
  for (const text of ['甲', '乙']) Message.show(text);
  Message.showMapAreaTips('许昌');
  // By now all three texts are fading, so the two messages have already left the list of flying
  // texts.
  await game.run(1400);
  Message.clear();
  expect(game.texts()).toEqual([]);
  Message.show('丙');
  await game.run(1000);
  expect(game.texts()).toEqual(['丙']);
  await game.run(1000);
  expect(game.texts()).toEqual([]);
});
