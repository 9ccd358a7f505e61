/*
 * Plays the buff window against a sandbox server. The first test follows a truce through its
 * questions, its use and its end. The second checks the layout and the swap between the use and
 * buy buttons. Both start with unfold, which enters the world, opens the window and taps the entry
 * with the given name.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { addItems, owned } from '#sandbox/game/bag/items';
import { Beauties } from '#sandbox/game/beauty/Beauties';
import { endTruce, truceEndOf } from '#sandbox/game/buff/buffs';
import { enterWorld } from '#test/game/startClient';
import { MainCityBuffPanel } from './MainCityBuffPanel';
import { MainCityBuffSubItem } from './MainCityBuffSubItem';

const SHORT_TRUCE = 110204;

async function unfold(name: string) {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_MAIN_CITY_BUFF_PANEL);
  await game.run(300);
  await game.tap(name);
  return game;
}

test('a truce asks about the captives, a second one about the first, and the entry follows its end', async () => {
  const game = await unfold('免战');
  const shows = (words: string) => game.texts().some((text) => text.includes(words));
  const tap = async (what: Parameters<typeof game.tap>[0]) => {
    await game.tap(what);
    await game.run(400);
  };
  const { gBtnUse } = game.find(MainCityBuffSubItem)!;
  await tap(gBtnUse);
  expect(shows('佳人将会离去')).toBe(true);
  await tap('确定');
  // A precision of -1 allows a difference of less than 5 seconds from the eight hours.
  expect(truceEndOf(game.server) - game.server.now()).toBeCloseTo(8 * 3600, -1);
  expect(shows('剩余 0')).toBe(true);
  expect(game.server.state(Beauties).held).toHaveLength(0);

  // The first truce has left 3 items. Cancelling keeps them at 3, and confirming takes one, which
  // leaves 2.
  for (const [choice, left] of [
    ['取消', 3],
    ['确定', 2],
  ] as const) {
    await tap(gBtnUse);
    expect(shows('免战尚未结束')).toBe(true);
    await tap(choice);
    expect(owned(game.server, SHORT_TRUCE)).toBe(left);
  }
  endTruce(game.server);
  await game.until(() => !shows('剩余 0'), 'the end of the truce');

  // The truce is over and no captives are left, so this tap uses an item without a question. The
  // next one meets the new truce and is asked about it.
  await tap(gBtnUse);
  await tap(gBtnUse);
  expect(shows('免战尚未结束')).toBe(true);
  // Clearing the game must also take away a question that is still open.
  GameDispatcher.send(EventName.CLEAR_GAME);
  expect(shows('免战尚未结束')).toBe(false);
});

test('an unfolded entry pushes the next down, and offers to buy what the player lacks', async () => {
  const game = await unfold('采集加速');
  // The folded first entry is 120 high, so the second lies at 130 after the gap of 10. Unfolded,
  // that one is 352 high, and the third lies at 130 + 352 + 10 = 492.
  expect(game.find(MainCityBuffPanel)?.gItemList.map(({ y }) => y)).toEqual([0, 130, 492]);
  const { gBtnUse, gBtnBuy } = game.find(MainCityBuffSubItem)!;
  expect([gBtnUse.visible, gBtnBuy.visible]).toEqual([false, true]);
  // The item arrives while the window is open, so the buttons must follow the bag without
  // reopening.
  addItems(game.server, [{ tid: 110241, count: 1 }]);
  await game.run(100);
  expect([gBtnUse.visible, gBtnBuy.visible]).toEqual([true, false]);
});
