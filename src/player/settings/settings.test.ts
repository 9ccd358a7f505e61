/*
 * Works the switches and the feedback panel by taps in a running game, and checks what the server
 * has saved and received.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { TextInput } from '#engine/text/TextInput';
import { enterWorld } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { RoleMsgManager } from '../looks/RoleMsgManager';
import { RoleManager } from '../role/RoleManager';
import { C_SUBMIT_FEEDBACK } from './messages';

test('the server keeps the switches, and takes feedback once in ten seconds', async () => {
  const game = await enterWorld();
  const settings = RoleMsgManager.getInstance();
  const view = PopPanelManager.creatPanel('roleMessage.MainRoleSettingView', true)!;
  await game.run(300);
  for (const button of [view.gBtnFightData, view.gBtnVip, view.gBtnFeedback]) await game.tap(button);
  // Set back to 1 by hand, so that only the server's saved value can make it 0 again.
  settings.isShowFightDataView = 1;
  GameDispatcher.send(EventName.REQUEST_CLIENT_CONFIG);
  await game.run(300);
  expect([settings.isShowFightDataView, settings.isShowEffect, RoleManager.selfPlayerVo.isShowVIP]).toEqual([0, 1, 1]);

  for (const words of ['好玩', '太快']) {
    game.find(TextInput)?.type(words);
    // The kind is tapped twice, as the second tap must not untick it.
    for (const label of ['游戏建议', '游戏建议', '提交']) await game.tap(label);
    await game.run(300);
  }
  // The second text is submitted within ten seconds of the first, so only the first arrives, with
  // kind 2.
  expect(game.server.sentOf(C_SUBMIT_FEEDBACK).map(({ type, content }) => [type.value, content])).toEqual([
    [2, '好玩'],
  ]);
});
