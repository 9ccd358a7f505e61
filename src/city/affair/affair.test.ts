/*
 * Plays the affairs against the test server, from the open event through the window to the bubble
 * on the main building. The first test follows one affair from the token to the reward, and the
 * second covers an account whose level is too low, and the logout.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { enterWorld } from '#test/game/startClient';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { AffairItem } from './AffairItem';
import { AffairManager } from './AffairManager';
import { AffairPanel } from './AffairPanel';

const bubble = () => MainCityManager.getInstance().getMapRedBubble(MainCityMapId.MAINCITY);

test('a token brings an affair, a touch settles it, and the next comes with time', async () => {
  const game = await enterWorld();
  const { food } = RoleManager.selfPlayerVo;
  game.server.gm('set affairs 0');
  GameDispatcher.send(EventName.OPEN_AFFAIR_PANEL);
  await game.run(300);
  expect(game.texts()).toContain('暂无待办政务');
  await game.tap('使用');
  await game.run(300);
  expect(game.texts()).toContain('流民来投');

  // The reward has to appear before `touchEnd` is called, which proves that the button reacts to
  // the beginning of the touch and not to a tap.
  const { x, y } = game.find(AffairItem)!.gBtnHandle.toGlobal({ x: 20, y: 20 });
  game.engine.touch.touchBegin(x, y, 1);
  await game.until(() => !!game.find(GetRewardTipsPanel), 'the reward');
  game.engine.touch.touchEnd(x, y, 1);
  expect(RoleManager.selfPlayerVo.food).toBe(food + 3000);
  // The token brought a single affair, and it is settled, so the bubble is gone.
  expect(bubble()).toBe(0);

  game.server.gm('skip hours 9');
  await game.until(() => game.texts().includes('待办政务：5/5'), 'a full desk');
  expect(bubble()).toBe(1);
});

test('the bubble and the window wait for the level, and the affairs end with the logout', async () => {
  const game = await enterWorld({ start: 'new' });
  GameDispatcher.send(EventName.OPEN_AFFAIR_PANEL);
  await game.run(300);
  // The open event was sent, but `mayUse` kept the window shut. The bubble stays at 0 because the
  // system isn't opened yet.
  expect([bubble(), game.find(AffairPanel)]).toEqual([0, null]);
  game.server.gm('set level 6');
  await game.until(() => bubble() === 1, 'the bubble');

  GameDispatcher.send(EventName.CLEAR_GAME);
  await game.run();
  expect(AffairManager.getInstance().affairInfoVo).toBeNull();
});
