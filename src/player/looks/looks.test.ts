/*
 * Plays two stories about looks on a started client with a test server. The first goes through the
 * window by taps, from saving a portrait to wearing a title. The second sends the server's
 * messages directly, to change the end of looks that are already owned. Both let the time of a
 * title run out and expect the standard title afterwards.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { enterWorld } from '#test/game/startClient';
import type { LumScroller } from '#ui/list/LumScroller';
import { RoleManager } from '../role/RoleManager';
import { MainRoleChangHeadTab } from './MainRoleChangHeadTab';
import { LOOK_WIRE } from './messages';
import { PLAIN_LOOK, RoleMsgManager } from './RoleMsgManager';

test('a portrait is saved; a new title is marked until it is seen, and is taken off when its time is over', async () => {
  const game = await enterWorld();
  const looks = RoleMsgManager.getInstance();
  // The last number is the id of the look: it is title 3 that is worn and checked below.
  game.server.gm('add look 4 3');
  GameDispatcher.send(EventName.OPEN_ROLE_CHANGE_HEAD_VIEW);
  await game.run(300);
  const portraits = game.find(MainRoleChangHeadTab)!.gListPlace.children[0] as LumScroller;
  // The third cell is the first after the two standard portraits, so it belongs to a hero, and the
  // saved id is greater than 2.
  await game.tap(portraits.shownCells[2]);
  await game.tap('保存');
  await game.run(100);
  // The title is still marked, because its page hasn't been opened and saving a portrait leaves it
  // alone.
  expect([RoleManager.selfPlayerVo.sexResId > 2, looks.title.marks.any]).toEqual([true, true]);

  // The tab of the titles, then title 3 by its name, then the button that puts it on.
  for (const label of ['称号', '一方诸侯', '使用']) {
    await game.tap(label);
    await game.run(200);
  }
  expect([looks.dressTitleId, looks.title.marks.any]).toEqual([3, false]);

  game.server.gm('skip days 8');
  await game.run(1000);
  expect([looks.dressTitleId, looks.getTitleVo(3)?.isActive]).toEqual([PLAIN_LOOK, false]);
});

test('a look whose end was told later is taken off and no longer offered, without another word from the server', async () => {
  const game = await enterWorld();
  const { server } = game;
  const { headFrame, title } = LOOK_WIRE;
  // The head frame and the title can share an id, since each kind has its own wardrobe.
  const id = 3;
  GameDispatcher.send(EventName.OPEN_ROLE_CHANGE_HEAD_VIEW, 1);
  server.send(headFrame.Gained, { look: { id, expireDate: 0 } });
  // Without an end the controller starts no timer for this title. The later message has to start
  // it.
  server.send(title.Gained, { look: { id, expireDate: 0 } });
  server.send(title.Switched, { id });
  await game.run(500);
  await game.tap(RoleMsgManager.getInstance().headFrame.get(id)!.name);
  await game.run(200);
  expect(game.texts()).toContain('使用');

  // Just ahead of the server's clock, so that the end falls within the run below.
  const expireDate = server.now() + 2;
  server.send(headFrame.Gained, { look: { id, expireDate } });
  server.send(title.Gained, { look: { id, expireDate } });
  await game.run(4000);
  expect([game.texts().includes('使用'), RoleMsgManager.getInstance().dressTitleId]).toEqual([false, PLAIN_LOOK]);
});
