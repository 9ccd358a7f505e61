import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { enterWorld } from '#test/game/startClient';
import type { LumScroller } from '#ui/list/LumScroller';
import { RoleManager } from '../role/RoleManager';
import { MainRoleChangHeadTab } from './MainRoleChangHeadTab';
import { PLAIN_LOOK, RoleMsgManager } from './RoleMsgManager';

test('a portrait is saved; a new title is marked until it is seen, and is taken off when its time is over', async () => {
  const game = await enterWorld();
  const looks = RoleMsgManager.getInstance();
  game.server.gm('add look 4 3');
  GameDispatcher.send(EventName.OPEN_ROLE_CHANGE_HEAD_VIEW);
  await game.run(300);
  const portraits = game.find(MainRoleChangHeadTab)!.gListPlace.children[0] as LumScroller;
  await game.tap(portraits.shownCells[2]);
  await game.tap('保存');
  await game.run(100);
  expect([RoleManager.selfPlayerVo.sexResId > 2, looks.title.marks.any]).toEqual([true, true]);

  for (const label of ['称号', '一方诸侯', '使用']) {
    await game.tap(label);
    await game.run(200);
  }
  expect([looks.dressTitleId, looks.title.marks.any]).toEqual([3, false]);

  game.server.gm('skip days 8');
  await game.run(1000);
  expect([looks.dressTitleId, looks.getTitleVo(3)?.isActive]).toEqual([PLAIN_LOOK, false]);
});
