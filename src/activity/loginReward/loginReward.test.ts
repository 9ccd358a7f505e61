/*
 * Follows the login rewards from the first claim to the last through the client and a test server.
 * The first claim is made in the window, the later ones by bus event with the window closed, which
 * shows that the reward's display doesn't depend on it.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import { enterWorld } from '#test/game/startClient';
import { NewLoginAwardView } from './NewLoginAwardView';

test('a claim leads on to the next day, which opens tomorrow; the icon goes with the last', async () => {
  const game = await enterWorld({ gm: true });
  const icon = () => game.find(SceneTopIconBarView)!.getSceneIcon(SystemIconID.LOGINREWARD_ICON);
  GameDispatcher.send(EventName.OPEN_LOGINREWARD_VIEW);
  await game.run(500);
  const view = game.find(NewLoginAwardView)!;
  const seeReward = async () => {
    await game.until(() => game.texts().includes('点击任意处继续'), 'the reward');
    await game.run(1000);
    await game.tap('点击任意处继续');
    await game.run(1000);
  };
  await game.tap(view.gBtnGet);
  await seeReward();
  // The view has moved on by itself to day 4, which is still locked.
  expect([view.gTxtDay.text, view.gBtnGet.enabled]).toEqual(['第4天', false]);
  game.server.gm('skip days 1');
  // The open window must follow the server's new state without being opened again.
  await game.until(() => view.gBtnGet.enabled, 'the next day');
  view.close();

  for (const day of [4, 5, 6, 7]) {
    expect(icon()?.gStateTxt.text).toBe('可领取');
    GameDispatcher.send(EventName.SEND_LOGINREWARD_RECEIVE, day);
    await seeReward();
    game.server.gm('skip days 1');
    await game.run(500);
  }
  // With day 7 taken, no day is ready or locked any more.
  await game.until(() => !icon(), 'the icon to go');
});
