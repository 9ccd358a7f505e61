/*
 * Checks the border between the client and its host: payments and role reports, the back key, web
 * requests, the offer of the mini game, and the server number in a player's id. The host is
 * replaced by recorders, such as a global `nativeShell` or a spy on `loadURL`, and the tests
 * compare the exact texts that reach it. Replaced globals and spies are mostly put back before the
 * expectations, since a failing one would skip whatever follows it.
 */
import { expect, test, vi } from 'vitest';
import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { furnishGame } from '#test/game/furnish';
import { openPage } from '#test/game/openPage';
import { TestGame } from '#test/game/TestGame';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { ConfigManager } from '../login/ConfigManager';
import { network } from '../page/http';
import { LUM_SDK } from './LUM_SDK';
import { PlatformType } from './PlatformType';
import { platform_Id } from './platform_Id';
import { WebInterfaceUtil } from './WebInterfaceUtil';

/** Makes a shell for a test in the app, and returns the list of its calls. */
function shellCalls(): [name: string, text: string][] {
  const calls: [string, string][] = [];
  // Stays in place until the caller runs `vi.unstubAllGlobals`.
  vi.stubGlobal('nativeShell', { call: (...call: [string, string]) => calls.push(call) });
  return calls;
}

test('the platform gets the whole order to take its payment, and the role as it is', () => {
  const game = new TestGame();
  openPage(game, { app: true });
  const calls = shellCalls();
  Object.assign(ConfigManager, { serverID: 3, serverName: '洛阳', accname: 'abc', pf_id: 51 });
  // `more` isn't part of `Order`. It has to turn up in `backData`, because the platform gets the
  // whole record.
  const order = { order_id: 'o1', more: [1] };
  // The name and level are left out: the name becomes an empty text, and level 0 is raised to 1.
  WebInterfaceUtil.callSdkPay(order, 8, '元宝', 6, '77');
  WebInterfaceUtil.callSdkRoleInfo({ userId: '77', userName: '曹操', userLv: 2 });
  WebInterfaceUtil.initPayment(['gold6', 'gold30']);
  vi.unstubAllGlobals();
  // The records are compared as JSON text, so the order of their fields counts as well.
  expect(calls).toEqual([
    [
      'callNativeSdkPay',
      '{"orderId":"o1","productId":8,"productName":"元宝","serverId":3,"serverName":"洛阳","userId":"77","userName":"",' +
        '"userLv":1,"accountId":"abc","pfId":51,"channelId":"","money":6,"backData":{"order_id":"o1","more":[1]}}',
    ],
    ['callNativeSdkRoleInfo', '{"userId":"77","userName":"曹操","userLv":2}'],
    ['initPayment', '["gold6","gold30"]'],
  ]);
});

test.each([
  ['a window over the city is closed', Scene_Type.MAINCITY_MAP, true, {}, 'closed'],
  ['the bare city is left', Scene_Type.MAINCITY_MAP, false, {}, 'asked'],
  ['another map leads to the city', Scene_Type.WARWORLD_MAP, true, {}, 'city'],
  ['a fight is not left for the city', Scene_Type.FIGHT_MAP, false, { isFight: true }, 'asked'],
  ['the tutorial keeps its windows', Scene_Type.MAINCITY_MAP, true, { isStageGuideEnd: false }, 'asked'],
])('the back key: %s', async (_, scene, hasWindow, state, outcome) => {
  const game = new TestGame();
  await furnishGame(game);
  // `state` comes last, so a row can override the defaults, as the tutorial's row does with
  // `isStageGuideEnd`.
  Object.assign(GameManager.getInstance(), { isGameStart: true, isStageGuideEnd: true }, state);
  SceneManager.getInstance().sceneId = scene;
  // Both window functions are replaced, so a row needs no real window, and closing is merely
  // noted.
  vi.spyOn(PopPanelManager, 'hasOpenView').mockReturnValue(hasWindow);
  const closeAll = vi.spyOn(PopPanelManager, 'closeAll').mockReturnValue();
  let happened = '';
  GameDispatcher.getInstance().addEventListener(EventName.SHOW_MAINCITY_MAP, () => {
    happened = 'city';
  });
  // Takes the host's way in, which does nothing unless the client has registered `goBack` in
  // `clientSide`.
  WebInterfaceUtil.nativeClickBackKey('');
  await game.run(500);
  if (closeAll.mock.calls.length) happened = 'closed';
  // The test starts with an empty outcome, so a key press without any effect would fail in each
  // row.
  if (game.texts().some((text) => text.includes('是否离开游戏'))) happened = 'asked';
  vi.restoreAllMocks();
  expect(happened).toBe(outcome);
});

test('a request hands its own data back, and says nothing when the network fails', async () => {
  const game = new TestGame();
  await furnishGame(game);
  const heard: unknown[][] = [];
  const ask = (url: string, options?: { data?: number }) =>
    WebInterfaceUtil.getDataXHR(url, (...values: unknown[]) => heard.push(values), null, options);
  // One address fails like a lost network. The others answer with status 500, whose text still has
  // to reach the callback.
  network.fetch = async (url) => {
    if (url.endsWith('gone')) throw new TypeError('no network');
    return new Response('yes', { status: 500 });
  };
  ask('service');
  // With `data` the callback gets two values, without it just one; hence `['yes', 5]` beside
  // `['yes']`.
  ask('service', { data: 5 });
  ask('gone', { data: 6 });
  await game.run();
  expect(heard).toHaveLength(3);
  // The answers may arrive in any order, so it isn't checked.
  expect(heard).toEqual(expect.arrayContaining([['yes'], ['yes', 5], ['', 6]]));
  // This address has no host and can't be parsed. The request throws at once instead of failing
  // later, which gives `false` and an alert.
  expect(ask('http://')).toBe(false);
  await game.until(() => game.texts().some((text) => text.endsWith('  errorId:1')), 'the alert');
});

test('the game for the waiting is offered once, to new players with nothing else to do', () => {
  new TestGame();
  expect(WebInterfaceUtil.isPlayMiniGame()).toBe(false);
  ConfigManager.pf_id = platform_Id.WEIXIN;
  ConfigManager.zc = 1;
  // Nothing but `zc` differs from the next step, so it alone holds the offer back. A refusal
  // doesn't use up the offer.
  expect(WebInterfaceUtil.isPlayMiniGame()).toBe(false);
  ConfigManager.zc = 0;
  // The first call marks the game as offered, so the second one gets `false` under the same
  // conditions.
  expect([WebInterfaceUtil.isPlayMiniGame(), WebInterfaceUtil.isPlayMiniGame()]).toEqual([true, false]);
});

test('a player is from the server in his id', () => {
  // The upper 32 bits hold 12 and the lower ones 5. The plain `5` has an empty upper half and
  // therefore gives 0.
  const id = String(12n * 2n ** 32n + 5n);
  // The method is passed without its class, which works because it doesn't use `this`.
  expect([id, '5', '0', ''].map(PlatformType.getServerIdByUserId)).toEqual([12, 0, 0, 0]);
});

test('a shell without calls reads payments and roles from addresses, unescaped', () => {
  const load = vi.spyOn(LUM_SDK, 'loadURL').mockReturnValue();
  // 17,900 milliseconds have to become 17 in `roleTime`: the seconds are cut off, not rounded.
  vi.spyOn(Date, 'now').mockReturnValue(17_900);
  LUM_SDK.recharge({ orderId: 'o', goodId: 8, serverId: 3, userId: '77', accid: 'a' });
  // `serverName`, `vip` and `fight` are missing, and `JSON.stringify` drops undefined fields, so
  // the address has no trace of them.
  LUM_SDK.report({ reportType: 3, userId: '77', userName: '曹 操', level: 5, serverId: 3, yb: 10, accid: 'a' });
  // Type 4 has no entry in `SCENES`, so `scene_Id` is left out, but the address is still opened.
  LUM_SDK.report({ reportType: 4 });
  const addresses = load.mock.calls.map(([address]) => address);
  vi.restoreAllMocks();
  expect(addresses).toEqual([
    'krelm://payment?{"billNo":"o","productId":8,"extraInfo":"","serverId":3,"roleName":"","roleId":"77","level":"",' +
      '"balance":"","vip":"","currency":"","partyName":"","uid":"a"}',
    'krelm://submitAccount?{"scene_Id":"levelUp","processId":"","roleId":"77","roleTime":17,"roleName":"曹 操",' +
      '"level":5,"serverId":3,"balance":"","currency":10,"uid":"a"}',
    'krelm://submitAccount?{"processId":"","roleTime":17,"balance":""}',
  ]);
});
