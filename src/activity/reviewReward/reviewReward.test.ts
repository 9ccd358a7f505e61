/*
 * Plays the review offer against the test server on two platforms. `play` starts below the needed
 * level, checks that the icon is missing, and raises the level. The tests then look at the icon,
 * the commands sent and the calls to the native shell.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { platform_Id } from '#boot/host/platform_Id';
import { ConfigManager } from '#boot/login/ConfigManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import { enterWorld } from '#test/game/startClient';
import { C_DISCUSS_AWARD_DRAW, C_DISCUSS_AWARD_TIME, M_DISCUSS_AWARD_CFG } from './messages';

/** Starts the game at level 10 on the given platform, which may have a review page or not. */
async function play(platform: number) {
  const { pf_id } = ConfigManager;
  // The platform is set before the start and again after it, so it holds whatever the start does
  // to it.
  ConfigManager.pf_id = platform;
  // `ConfigManager` is shared, so without this the next test would begin with this platform.
  onTestFinished(() => {
    ConfigManager.pf_id = pf_id;
  });
  const game = await enterWorld({ gm: true });
  ConfigManager.pf_id = platform;
  await game.run(600);
  const icon = () => game.find(SceneTopIconBarView)?.getSceneIcon(SystemIconID.DISSCUSS_AWARD) ?? null;
  expect(icon()).toBeNull();
  game.server.gm('set level 12');
  await game.run(3000);
  return { game, icon };
}

test('the level brings the offer, and its button pays and opens the page that was named last', async () => {
  const calls: string[] = [];
  // Records a call as its name and text, such as "callNativeOpenBrowser new".
  vi.stubGlobal('nativeShell', { call: (name: string, text: string) => calls.push(`${name} ${text}`) });
  onTestFinished(() => void vi.unstubAllGlobals());
  const { game, icon } = await play(platform_Id.QUICK_QZT);
  expect(icon()).toBeTruthy();
  // Both entries name the same platform, so the test shows that the later address replaces the
  // earlier one.
  const pages = ['old', 'new'].map((url) => ({ pfId: platform_Id.QUICK_QZT, url }));
  game.server.send(M_DISCUSS_AWARD_CFG, { urlList: pages });
  await game.run(300);
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.DISSCUSS_AWARD);
  await game.run(600);
  await game.tap('去评价');
  await game.run(600);
  expect(game.server.sentOf(C_DISCUSS_AWARD_DRAW)).toHaveLength(1);
  expect([calls.pop(), icon()]).toEqual(['callNativeOpenBrowser new', null]);
});

test('a platform without such a page has no offer', async () => {
  const { game, icon } = await play(platform_Id.TW);
  expect([icon(), game.server.sentOf(C_DISCUSS_AWARD_TIME)]).toEqual([null, []]);
});
