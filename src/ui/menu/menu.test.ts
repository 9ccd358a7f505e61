/*
 * Opens the menus through `MenuManager` and taps them as a player would. It checks that a new menu
 * replaces the open one, that the player's own name offers no action, and what the callback and
 * the event bus receive.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { RoleManager } from '#player/role/RoleManager';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { BaseMenu } from '../window/BaseMenu';
import { MenuManager } from './MenuManager';

test('one menu at a time is open on other players, and none on oneself', async () => {
  const game = new TestGame();
  await furnishGame(game);
  const { stage } = game.engine;
  // The menus compare user ids with this one, so '7' counts as the player and '8' as somebody
  // else.
  RoleManager.selfPlayerVo.userId = '7';
  const asked: unknown[] = [];
  GameDispatcher.getInstance().addEventListener(EventName.SEND_FRIEND_ADD, ({ data }: LumEvent) => asked.push(data));

  MenuManager.showAddFriendMenu('7', '自己', stage);
  expect(game.find(BaseMenu)).toBeNull();
  MenuManager.showChatMenu('7', '自己', stage);
  expect(game.texts()).toEqual([]);
  await game.tap({ x: 600, y: 1000 });
  expect(game.find(BaseMenu)).toBeNull();

  MenuManager.showFriendContactMenu(stage, ['私聊', '删除'], [1, 2], (id) => asked.push(id));
  await game.run();
  await game.tap('删除');
  expect(game.find(BaseMenu)).toBeNull();

  MenuManager.showFriendContactMenu(stage, ['私聊'], [1], () => {});
  // This replaces the friend menu just opened, so its label must be gone from the texts below.
  MenuManager.showChatMenu('8', '赵云', stage, { x: 600, y: 1130 });
  await game.run();
  expect(game.texts()).toEqual(['加为好友']);
  await game.tap('加为好友');
  // The 2 is the button id from the callback, and the name comes from the event.
  expect([asked, game.texts()]).toEqual([[2, '赵云'], []]);
});
