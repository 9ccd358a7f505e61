/*
 * Checks how the client makes, watches, renews and gives up its connection to the game server.
 * `beforeEach` points the socket at the test server and fills three shared records: `addresses`
 * for attempts, `heard` for bus events and `logouts` for returns to the login. A test starts the
 * connection with `CONNECT_SOCKET`, disturbs the server, lets time pass with `game.run`, and
 * compares the records and the texts on the screen. Most expectations depend on how many seconds
 * have passed in total, so changing one `game.run` shifts the later ones.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GameView } from '#core/app/GameView';
import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { GameUtil } from '#core/util/GameUtil';
import { attempt } from '#core/wire/Attempt';
import { BaseCmd } from '#core/wire/BaseCmd';
import { questionShown, runAs } from '#core/wire/decisions';
import { GameSocket } from '#core/wire/GameSocket';
import { C_PING, M_PING, M_SYS_KICE, M_SYSTEM_ERROR } from '#core/wire/messages';
import type { Link } from '#engine/net/BinarySocket';
import { ResourceManager } from '#engine/res/ResourceManager';
import { TestGame } from '#test/game/TestGame';
import { Message } from '#ui/message/Message';
import { packVersions } from '../../../tools/versionList';
import { GAME_APP_TYPE } from '../host/GAME_APP_TYPE';
import { goBack } from '../host/goBack';
import { ConfigManager } from '../login/ConfigManager';
import { LoginContoller } from '../login/LoginContoller';
import { network } from '../page/http';
import { page } from '../page/page';
import { ReConnectView } from './ReConnectView';
import { SocketController } from './SocketController';
import '../login/register';

class C_BUY extends BaseCmd {
  static readonly CMD = 65201;
}

let game: TestGame;
/** The addresses to which the client tried to connect. */
let addresses: string[];
let heard: string[];
let logouts: number;

const tell = (event: string) => GameDispatcher.getInstance().dispatchEventWith(event);
/**
 * Empties the list as it returns it, so an expectation sees just the events since the previous
 * call.
 */
const news = () => heard.splice(0);

beforeEach(async () => {
  game = new TestGame();
  await ResourceManager.getInstance().loadConfig('default.res.json', 'resource/');
  LanguageUtil.initStaticLanguage();
  game.engine.stage.addChild(new GameView());
  addresses = [];
  heard = [];
  logouts = 0;
  const socket = GameSocket.getInstance();
  // Records the attempt before the server answers, so that refused attempts count too.
  socket.open = (address) => {
    addresses.push(address);
    return game.server.open();
  };
  // In the app, the login waits for that of the platform.
  page.gameAppType = GAME_APP_TYPE.APP;
  // Counts the return to the login instead of performing it. It still closes the socket, because
  // `expectPeace` demands that nothing goes on after a logout.
  vi.spyOn(LoginContoller.prototype, 'refreshWebToLogin').mockImplementation(() => {
    logouts++;
    SocketController.getInstance().closeSocket();
  });
  ConfigManager.ip = 'game';
  ConfigManager.port = 8001;
  SocketController.getInstance().init();
  for (const type of ['SOCKET_CONNECT', 'SOCKET_CLOSE', 'SOCKET_RECONNECT', 'SHOW_MAINCITY_MAP'] as const) {
    GameDispatcher.getInstance().addEventListener(EventName[type], () => heard.push(type));
  }
});

afterEach(() => {
  vi.restoreAllMocks();
});

/** Expects that nothing is running any more: no attempt to connect, no ping and no dialog. */
async function expectPeace(): Promise<void> {
  // Pings sent earlier in the test stay in the list, so only the growth from here on counts.
  const { length } = game.server.sent;
  addresses.length = 0;
  await game.run(60_000);
  expect([addresses, game.server.sent.length - length, game.texts()]).toEqual([[], 0, []]);
}

test('a server that refuses is tried six times in half a minute; then the player is told, and the next login tries anew', async () => {
  game.server.stop();
  // The second pass proves that the count of attempts starts afresh: it must again reach six, and
  // `logouts` must go from 1 to 2.
  for (let login = 1; login <= 2; login++) {
    addresses.length = 0;
    tell(EventName.CONNECT_SOCKET);
    // Just short of the limit: six attempts have been made, but the player sees nothing yet. The
    // dialog has to appear in the two seconds that follow, so by second 31.
    await game.run(29_000);
    expect([addresses.length, game.texts()]).toEqual([6, []]);
    await game.run(2000);
    expect(game.texts()[0]).toContain('errorId:6');
    await game.tap('确定');
    expect(logouts).toBe(login);
  }
  await expectPeace();
  // A set, because the number of `SOCKET_CLOSE` events doesn't matter here, only that no other
  // recorded event came.
  expect(new Set(news())).toEqual(new Set(['SOCKET_CLOSE']));
});

test('a proxy is given the address of the server', async () => {
  ConfigManager.getServerProxyUrl = 'wss://proxy';
  tell(EventName.CONNECT_SOCKET);
  // No time passes before this check, so the attempt has to be made while the event is being sent.
  // The path is built from `ip` and `port`: `game` and `8001`.
  expect(addresses).toEqual(['wss://proxy/wxs/game/wxp/8001']);
});

test('a lost connection is made anew behind a cover, and the city comes back unless there is a fight', async () => {
  tell(EventName.CONNECT_SOCKET);
  await game.run(1000);
  expect(GameManager.getInstance().serverSec).toBeGreaterThan(0);
  await game.run(2000);
  expect([game.server.sentOf(C_PING).length, news()]).toEqual([2, ['SOCKET_CONNECT']]);
  // The server's time is taken over even when it is lower than the one the client has.
  game.server.send(M_PING, { time: 500 });
  expect(GameManager.getInstance().serverSec).toBe(500);
  // After a first login this must cause neither `SOCKET_RECONNECT` nor a change of map. Both
  // belong to a renewed connection, as the loop below shows.
  tell(EventName.GAME_START);
  expect(news()).toEqual([]);

  for (const scene of [Scene_Type.MAINCITY_MAP, Scene_Type.FIGHT_MAP]) {
    SceneManager.getInstance().sceneId = scene;
    game.server.stop();
    await game.run(3000);
    expect(game.texts()).toEqual(['  正在重新连接...']);
    game.server.running = true;
    await game.run(3000);
    // The server takes no orders before the new login.
    expect(game.find(ReConnectView)).not.toBeNull();
    // Failed attempts may add further `SOCKET_CLOSE` events before these, so just the last two are
    // compared.
    expect(news().slice(-2)).toEqual(['SOCKET_CLOSE', 'SOCKET_CONNECT']);
    tell(EventName.GAME_START);
    // The map has to come before `SOCKET_RECONNECT`. In a fight it is left out, since it would
    // take the player out of the fight.
    const city = scene === Scene_Type.FIGHT_MAP ? [] : ['SHOW_MAINCITY_MAP'];
    expect(news()).toEqual([...city, 'SOCKET_RECONNECT']);
    await game.run(600);
    expect(game.find(ReConnectView)).toBeNull();
  }
});

test('an attempt that hangs, and a connection on which nobody answers, don’t leave the player waiting', async () => {
  tell(EventName.CONNECT_SOCKET);
  await game.run(1000);
  // State 0 means "connecting", as in a `WebSocket`. The link never opens, and its `close` reports
  // nothing, so the client has to give up on it by its own clock.
  const hanging = { readyState: 0, close() {} } as Link;
  GameSocket.getInstance().open = () => hanging;
  // The connection that is already open falls silent, because the server now swallows its pings.
  // The hanging link is used only for the attempts after that.
  game.server.instead(C_PING, () => {});
  await game.run(14_000);
  expect(news()).toEqual(['SOCKET_CONNECT', 'SOCKET_CLOSE']);
  expect(game.find(ReConnectView)).not.toBeNull();
  // 25 seconds after the start the hanging attempt has been given up, and the dialog with error 7
  // has replaced the wait.
  await game.run(10_000);
  expect(game.texts()).toContainEqual(expect.stringContaining('errorId:7'));
  await game.tap('确定');
  expect(logouts).toBe(1);
  await expectPeace();
});

test('only who has tapped for something hears that the network stands still', async () => {
  const say = vi.spyOn(Message, 'show');
  tell(EventName.CONNECT_SOCKET);
  await game.run(1000);
  game.server.instead(C_PING, () => {});
  // This command doesn't come from a tap, so its missing answer must stay unmentioned.
  attempt(C_PING);
  await game.run(4000);
  expect(say).not.toHaveBeenCalled();
  // The same silence, but now a command runs on behalf of a tap, and the message has to come
  // within two seconds.
  runAs(questionShown(), () => attempt(C_BUY));
  await game.run(2000);
  expect(say).toHaveBeenCalledWith('网络缓慢，正在等待回应…');
});

test('a connection on which anything comes lives, however long a ping waits for its answer', async () => {
  tell(EventName.CONNECT_SOCKET);
  await game.run(1000);
  game.server.instead(C_PING, () => {});
  // Messages arrive at seconds 0, 8 and 16 of the loop, so no silence lasts longer than 8 seconds,
  // though no ping is answered in all that time.
  for (let seconds = 0; seconds < 24; seconds += 8) {
    game.server.send(M_SYSTEM_ERROR);
    await game.run(8000);
  }
  expect(news()).toEqual(['SOCKET_CONNECT']);
  // Now 13 seconds have passed since the last message, and the connection counts as lost.
  await game.run(5000);
  expect(news()).toContain('SOCKET_CLOSE');
});

test('a player who is sent away is told why, once', async () => {
  // The last row has a value without a reason of its own, which gets the general text.
  for (const [value, text] of [
    [1, '其他设备'],
    [2, '维护'],
    [3, '限制'],
    [9, '请离'],
  ] as const) {
    tell(EventName.CONNECT_SOCKET);
    await game.run(1000);
    game.server.send(M_SYS_KICE, { value });
    game.server.drop();
    // The drop right after the message must not be heard as `SOCKET_CLOSE`, or the client would
    // try to reconnect behind the dialog.
    expect([game.texts()[0], news()]).toEqual([expect.stringContaining(text), ['SOCKET_CONNECT']]);
    await game.tap('确定');
    await expectPeace();
  }
  // An ordinary failure afterwards must not bring up the reason of the last dismissal again.
  game.server.stop();
  tell(EventName.CONNECT_SOCKET);
  await game.run(1000);
  expect(game.texts()).toEqual([]);
});

test('whoever connects on a page from before a release is sent to the new one, once', async () => {
  const ask = vi.spyOn(network, 'fetch');
  let release = '1';
  // `release` is read when the request is made, so assigning it later changes what the server
  // answers.
  ask.mockImplementation(async () => new Response(packVersions({ main: release, files: {} }) as BodyInit));
  const reconnect = async () => {
    tell(EventName.CONNECT_SOCKET);
    await game.run(1000);
    return game.texts();
  };
  // The page keeps release 1 while the server moves on to 2. As `releaseTime` is recent, the page
  // doesn't ask at all, which the empty list of calls proves.
  Object.assign(page, { release, releaseTime: Date.now() });
  release = '2';
  expect([await reconnect(), ask.mock.calls]).toEqual([[], []]);
  // A page this old has to ask, and learns that 2 is not its own release.
  page.releaseTime = 0;
  expect((await reconnect())[0]).toContain('已更新');
  await game.tap('确定');
  expect(logouts).toBe(1);
  // The page counts as old again, but the player has already been sent away once and must not be
  // caught in a loop.
  page.releaseTime = 0;
  expect(await reconnect()).toEqual([]);
});

test('a connection lost in the background leads to the login', async () => {
  tell(EventName.CONNECT_SOCKET);
  await game.run(1000);
  GameUtil.gameIsPauseStatus = true;
  // No time passes before the check: the logout happens during the drop itself, without a dialog
  // or a new attempt.
  game.server.drop();
  expect(logouts).toBe(1);
  await expectPeace();
});

test('the dialog that leads to the login comes back after the back key’s, until it is tapped', async () => {
  tell(EventName.CONNECT_SOCKET);
  await game.run(1000);
  game.server.send(M_SYS_KICE, { value: 1 });
  // Twice the back key's dialog covers the one about the dismissal and gives way to it again. In
  // the third round that one has been tapped first, so nothing may return.
  for (const kicked of [true, true, false]) {
    if (!kicked) await game.tap('确定');
    goBack();
    await game.tap('继续');
    expect(game.texts().join().includes('其他设备')).toBe(kicked);
  }
  expect(logouts).toBe(1);
});

test('each connection has half a minute to bring the player, however long he then loads', async () => {
  tell(EventName.CONNECT_SOCKET);
  await game.run(20_000);
  game.server.drop();
  await game.run(29_000);
  // This is second 49 since the start, but 29 since the drop. A limit that ran on from the first
  // connection would have ended at second 30.
  GameManager.getInstance().isGotPlayerData = true;
  await game.run(40_000);
  expect(game.texts()).toEqual([]);

  // The player's data arrived on the old connection, yet the new one has to bring it again:
  // without it, error 7 follows between 30 and 33 seconds after the drop.
  game.server.drop();
  await game.run(30_000);
  expect(game.texts()).toEqual(['  正在重新连接...']);
  await game.run(3000);
  expect(game.texts()[0]).toContain('errorId:7');
  await game.tap('确定');
  expect(logouts).toBe(1);
  await expectPeace();
});
