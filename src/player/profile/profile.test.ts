/*
 * Tests player cards, a new name, a change of sex, the captions of the round buttons and the
 * refill of marching orders in a sandbox game. Each test enters a world of its own, acts through
 * events, taps or server commands, and lets time pass with game.run before it looks at the result.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { MainUI } from '#maincity/hud/MainUI';
import { charge } from '#sandbox/game/bag/items';
import { rivalsOfAllServers } from '#sandbox/game/pvp/farRivals';
import { enterWorld } from '#test/game/startClient';
import { RoleManager } from '../role/RoleManager';
import { MainRoleSettingView } from '../settings/MainRoleSettingView';
import { C_OTHER_PLAYER_INFO, RenameConst } from './messages';
import { OtherPlayerInfoPanel } from './OtherPlayerInfoPanel';
import { RenamePanel } from './RenamePanel';
import { RoleMesController } from './RoleMesController';

test('a card copies its name, and offers nothing of the last player while it waits for the next', async () => {
  const game = await enterWorld();
  const [first, second] = game.server.world.rivals;
  GameDispatcher.send(EventName.OPEN_OTHER_PLAYER_INFO_PANEL, first.id);
  await game.run(300);
  const card = game.find(OtherPlayerInfoPanel)!;
  await game.tap(card.gBtnCopy);
  expect(RoleMesController.getInstance().otherName).toBe(first.name);

  card.close();
  // Replaces the server's answer with nothing, so that the second card stays in its waiting state.
  // This must come after the first card has been filled.
  game.server.instead(C_OTHER_PLAYER_INFO, () => {});
  GameDispatcher.send(EventName.OPEN_OTHER_PLAYER_INFO_PANEL, second.id);
  await game.run(300);
  expect([card.isPop, card.gFacts.visible, card.gBottom.visible]).toEqual([true, false, false]);
});

test('players of other servers have cards, and one of a player who is gone closes', async () => {
  const game = await enterWorld();
  const card = async (id: string) => {
    GameDispatcher.send(EventName.OPEN_OTHER_PLAYER_INFO_PANEL, id);
    await game.run(600);
    const shown = game.find(OtherPlayerInfoPanel);
    // A window that has closed gives null here, which is what the call for the missing player
    // expects.
    return shown && [shown.gTxtName.text, shown.gBottom.visible];
  };
  // Picks a rival who is not among those of the player's own world. His card is expected to show a
  // name but no bottom part.
  const far = rivalsOfAllServers(game.server).find((rival) => !game.server.world.rivals.includes(rival))!;
  expect([await card(far.id), await card('12345')]).toEqual([[far.name, false], null]);
});

test('a card pays for a new name, and a change of sex brings the other plain portrait', async () => {
  const game = await enterWorld();
  const player = RoleManager.selfPlayerVo;
  const { name, sex } = player;
  game.server.gm(`add prop ${RenameConst.RENAME_ITEM_ID} 1`);
  GameDispatcher.send(EventName.OPEN_RENAME_PANEL);
  await game.run(300);
  // This name belongs to a rival, so the rename must fail: the old name stays, the window stays
  // open and the card is not spent.
  GameDispatcher.send(EventName.SEND_RENAME, game.server.world.rivals[0].name);
  await game.run(100);
  expect([player.name, game.find(RenamePanel)?.gTxtCount.text]).toEqual([name, '1/1']);
  GameDispatcher.send(EventName.SEND_RENAME, '新名字');
  await game.run(100);
  expect([player.name, game.find(RenamePanel)]).toEqual(['新名字', null]);

  GameDispatcher.send(EventName.OPEN_RESEX_PANEL);
  await game.run(300);
  // Taps the portrait of the other sex, because the panel opens with the present one marked.
  await game.tap(sex === 1 ? '女主公' : '男主公');
  await game.tap('确定');
  await game.run(100);
  // Subtracting from 3 swaps the two values: 1 becomes 2 and 2 becomes 1.
  expect([player.sex, player.sexResId]).toEqual([3 - sex, 3 - sex]);
});

test("the names below the player's round buttons lead on as the buttons do", async () => {
  const game = await enterWorld();
  // The second tap goes to the caption's text, which has to work like the button above it.
  await game.tapAll([game.find(MainUI)!.gGroupPortrait, '设置'], 500);
  expect(game.find(MainRoleSettingView)).not.toBeNull();
});

test('spent marching orders come back one by one, up to their limit', async () => {
  const game = await enterWorld();
  const { powerVo } = RoleManager.selfPlayerVo;
  charge(game.server, [{ tid: MoneyId.MARCHING_ORDERS, count: 3 }]);
  game.server.gm('skip hours 0');
  game.server.skip(400);
  await game.run(100);
  // Spending 3 of 100 leaves 97, and the skipped time brings one back, which makes 98. An order
  // takes 360: of the 400 skipped, 40 count towards the next one, so 320 remain.
  expect(powerVo.curPower).toBe(98);
  // A precision of −1 accepts a difference of less than 5, which leaves room for the time that the
  // test itself takes.
  expect(powerVo.leftReplyTime).toBeCloseTo(320, -1);
  game.server.gm('skip days 1');
  await game.run(100);
  // At the limit there is no further order to wait for, hence null and not 0.
  expect([powerVo.curPower, powerVo.leftReplyTime]).toEqual([100, null]);
});
