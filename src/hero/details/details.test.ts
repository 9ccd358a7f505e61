/*
 * Plays two scenarios in a test client: paging to a hero and recruiting him, and opening the
 * details of a hero the player owns. The requests enter through `GameDispatcher`, taps go to the
 * shown views, and the outcome is read from the texts on screen, the messages the server received
 * and the managers. Requests for windows of other features are captured by `intercept` and
 * compared as data.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { BagManager } from '#items/bag/BagManager';
import { addItems } from '#sandbox/game/bag/items';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { ArrowTips } from '#ui/tips/ArrowTips';
import { HeroManager } from '../own/HeroManager';
import { C_HERO_RECRUIT } from '../own/messages';
import { HeroDetailsView } from './HeroDetailsView';

const ZUO_CI = 4002;
const ZHANG_BAO = 4015;
const ZHOU_YU = 3010;

test('a player pages to a hero, is shown the ways to his debris, and recruits him once it suffices', async () => {
  const game = await enterWorld();
  const asked = intercept(EventName.OPEN_ITEM_NOT_ENOUGH_PANEL);
  // The order matters: a single tap on the left arrow, starting from the first id, is expected to
  // end at the last one, ZHANG_BAO.
  const heroArr = [ZUO_CI, ZHOU_YU, ZHANG_BAO];
  GameDispatcher.send(EventName.SHOW_HERODETAILS_PANEL, { currentHeroVo: { id: ZUO_CI }, heroArr });
  await game.run(300);
  const explained = () => game.find(ArrowTips) !== null;
  await game.tap(game.find(HeroDetailsView)?.gGroupType ?? '');
  expect(explained()).toBe(true);
  await game.tap(game.find(HeroDetailsView)?.gBtnLeft ?? '');
  expect(explained()).toBe(false);
  await game.tap('获取途径');
  expect(asked).toEqual([['OPEN_ITEM_NOT_ENOUGH_PANEL', { itemId: 134015, needCount: 10 }]]);

  addItems(game.server, [{ tid: 134015, count: 12 }]);
  await game.run(300);
  expect(game.texts()).toContain('武将碎片：12/10');
  await game.tap('招募');
  await game.run(300);
  expect(game.server.sentOf(C_HERO_RECRUIT)).toHaveLength(1);
  expect(HeroManager.getInstance().checkHasHeroId(ZHANG_BAO)).toBe(true);
  // 12 pieces were added and 10 spent, so 2 remain; the details must have closed by themselves.
  expect([BagManager.getInstance().getPropCountByTid(134015), game.find(HeroDetailsView)]).toEqual([2, null]);
});

test('an owned hero has his own window, unless his details are asked for', async () => {
  const game = await enterWorld();
  const asked = intercept(EventName.SHOW_HERO_PANEL);
  const request = { currentHeroVo: { id: ZHOU_YU } };
  GameDispatcher.send(EventName.SHOW_HERODETAILS_PANEL2, request);
  await game.run(300);
  expect([game.find(HeroDetailsView) !== null, asked]).toEqual([true, []]);
  GameDispatcher.send(EventName.SHOW_HERODETAILS_PANEL, request);
  // There is no `run` in between, so the switch to the other window has to happen within `send`
  // itself.
  expect([game.find(HeroDetailsView), asked]).toEqual([null, [['SHOW_HERO_PANEL', [0, ZHOU_YU]]]]);
});
