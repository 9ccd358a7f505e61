/*
 * Plays the login as a player would, from the consent through the choice of a server and the
 * creation of a role into the world. The real Main runs against a sandbox server, whose world the
 * tests prepare and inspect. Failing, late or odd answers are made by replacing network.fetch,
 * usually with a function that passes the other requests on to the former one. Time passes through
 * game.run and game.until, so a step that depends on an answer has to wait for it there.
 */
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FilterDirtyUtil } from '#core/filter/FilterDirtyUtil';
import { GameManager } from '#core/state/GameManager';
import { GameSocket } from '#core/wire/GameSocket';
import { ResourceManager } from '#engine/res/ResourceManager';
import { TextInput } from '#engine/text/TextInput';
import { fetchContent } from '#test/game/network';
import { enterGame, openPage } from '#test/game/openPage';
import { TestGame } from '#test/game/TestGame';
import { Alert } from '#ui/alert/Alert';
import { clientSide } from '../host/clientSide';
import { platform_Id } from '../host/platform_Id';
import { LoadingView } from '../loading/LoadingView';
import { network } from '../page/http';
import { page } from '../page/page';
import { Main } from '../start/Main';
import { ConfigManager } from './ConfigManager';
import { CreateRoleView } from './CreateRoleView';
import { FramedView } from './FramedView';
import { LoginContoller } from './LoginContoller';
import { LoginView } from './LoginView';
import { ProtocolView } from './ProtocolView';
import { serviceAddress } from './serviceAddress';

// The first run may take long, since the sample's pictures have to be drawn first.
vi.setConfig({ testTimeout: 30_000 });
afterAll(() => vi.resetConfig());

let game: TestGame;

// The storage is new for each test, so no consent or last server carries over from the one before.
// It gives null for a missing key, as the browser's does.
beforeEach(() => {
  const kept = new Map<string, string>();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => void kept.set(key, value),
  });
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  game = new TestGame();
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** Opens the game in the app with this account. */
function open(account = 'player'): void {
  // Main goes on the stage once the page is set up, and enterGame comes last. Tests that need
  // other parameters or answers from the very start do these steps themselves, with their changes
  // in between.
  openPage(game, { app: true, account });
  game.engine.stage.addChild(new Main());
  enterGame();
}

async function see<View>(Class: abstract new (...args: never[]) => View): Promise<View> {
  // The name is handed over too, so that a wait in vain can say what it was waiting for.
  await game.until(() => game.find(Class as never), Class.name);
  // The view gets its place in the next frame.
  await game.run();
  return game.find(Class as never) as View;
}

async function agree(): Promise<void> {
  await game.tap((await see(ProtocolView)).gBtnAgree);
}

/** Creates roles for two accounts, and opens the login of the first. */
async function openFirstOfTwo(): Promise<void> {
  // The world creates a role for its current account, so the account has to be set before each
  // call.
  for (const account of ['first', 'second']) {
    game.server.world.account = account;
    game.server.world.createRole('刘备', 1);
  }
  open('first');
  await agree();
}

/**
 * Acts as the host does when the player changes accounts while the game is running: the new name
 * is put into the page's parameters first, then the login hook is called.
 */
function logInSecond(): void {
  page.parameters!.user_name = 'second';
  clientSide.login?.();
}

/**
 * Waits for the view in which the role is created, and for the tables. Without the tables, the mini game would follow.
 */
async function seeRole(): Promise<CreateRoleView> {
  const view = await see(CreateRoleView);
  await game.until(() => GameManager.getInstance().isLoadedMustRes, 'the tables');
  return view;
}

/**
 * The game can have started while the loading picture still covers it, so both are asked.
 */
const inWorld = () => GameManager.getInstance().isGameStart && !LoadingView.isShow;

test('a new player agrees, finds a name that suits him, and is in the world with two taps', async () => {
  open();
  await agree();
  const create = await seeRole();
  // Read before the tap, since the view and its input are gone once the role exists.
  const name = game.find(TextInput)?.text;
  await game.tap(create.gBtnCreate);
  await game.until(inWorld, 'the world');
  expect(game.server.world.player?.name).toBe(name);
  expect(game.find(CreateRoleView)).toBeNull();
});

test('a new player gets into the world too if the services write their numbers as texts', async () => {
  openPage(game, { app: true });
  const ask = network.fetch;
  network.fetch = async (url, ...rest) => {
    const answer = await ask(url, ...rest);
    if (!/service\/(servers|bulletin|login|token|role)/.test(url)) return answer;
    // The replacer visits values at every depth, so {"status":1} becomes {"status":"1"}, and the
    // numbers within the servers' records change as well.
    const reply = JSON.stringify(await answer.json(), (_, value) => (typeof value === 'number' ? `${value}` : value));
    return new Response(reply);
  };
  game.engine.stage.addChild(new Main());
  enterGame();
  await agree();
  await game.tap((await seeRole()).gBtnCreate);
  await game.until(inWorld, 'the world');
});

test('a returning player finds his server and his role, and enters with one tap, on a line that stands still too', async () => {
  game.server.world.createRole('刘备', 1);
  open();
  await agree();
  const login = await see(LoginView);
  // The window lies over the login view and has to go before the start button can be tapped.
  game.find(FramedView)?.closeView();
  await game.run(400);
  expect(game.texts().join()).toContain('洛阳');
  expect(game.texts().join()).toContain('刘备');
  const { fetch } = network;
  let move = () => {};
  const still = new Promise<void>((resolve) => {
    move = resolve;
  });
  // Every request from here on waits for the same promise, and goes out with the saved fetch once
  // move is called.
  network.fetch = (...request) => still.then(() => fetch(...request));
  await game.tap(login.gBtnStart);
  await game.run(1000);
  // After a second without an answer the loading picture must still be there, rather than an error
  // or the login view.
  expect(LoadingView.isShow).toBe(true);
  // Put back before the held requests are let go, so that those which follow them go out directly.
  network.fetch = fetch;
  move();
  await game.until(inWorld, 'the world');
  expect(game.find(LoginView)).toBeNull();
});

test('a closed server says so, and lets a new player in as soon as it has opened', async () => {
  game.server.world.serverOpen = false;
  open();
  await agree();
  await game.until(() => game.texts().join().includes('维护'), 'the notice');
  await game.tap('确定');
  await game.run(500);
  game.find(FramedView)?.closeView();
  await game.run(5000);
  // The account has no role yet, and the closed server must not have started an entry by itself in
  // these five seconds.
  expect(LoadingView.isShow).toBe(false);

  game.server.world.serverOpen = true;
  const login = await see(LoginView);
  // This tap still brings a dialog, although the server has opened by now. The next tap leads on
  // to the role.
  await game.tap(login.gBtnStart);
  await game.tap('确定');
  await game.run(2500);
  await game.tap(login.gBtnStart);
  await see(CreateRoleView);
});

test('who is in the game hears of a list of servers that comes late only that his server has closed', async () => {
  game.server.world.createRole('刘备', 1);
  open();
  await agree();
  const login = await see(LoginView);
  game.find(FramedView)?.closeView();
  await game.run(5000);
  const { fetch } = network;
  const late: ((answer: Promise<Response>) => void)[] = [];
  // Holds the answers back. The place in the list is the order of the requests: the first will
  // fail, the second will be empty, and the third will bring the closed server.
  network.fetch = () => new Promise((done) => late.push(done));
  for (let i = 0; i < 3; i++) {
    LoginContoller.getInstance().updateServerList();
    await game.run(5000);
  }
  // The entry itself needs working requests; the three lists stay open meanwhile.
  network.fetch = fetch;
  await game.tap(login.gBtnStart);
  await game.until(inWorld, 'the world');
  late[0](Promise.reject(new TypeError('offline')));
  late[1](Promise.resolve(Response.json({ status: 1, data: [] })));
  await game.run(500);
  // Neither the failure nor the empty list may show a dialog or cut the connection of somebody who
  // is playing.
  expect([game.find(Alert), GameSocket.getInstance().connected]).toEqual([null, true]);
  game.server.world.serverOpen = false;
  // This list is fetched only now, after the world has closed the server, so it carries the new
  // status.
  late[2](fetch(serviceAddress.servers(), {}, () => {}));
  await game.until(() => game.texts().join().includes('维护'), 'the notice');
  expect(GameSocket.getInstance().connected).toBe(false);
});

test('a list of servers that came empty is asked for again by whoever wants to enter', async () => {
  game.server.world.createRole('刘备', 1);
  openPage(game, { app: true });
  const ask = network.fetch;
  // Empties the list of servers alone, with a status of success, so this isn't handled as a failed
  // request.
  network.fetch = async (url, ...rest) =>
    url.includes('service/servers') ? Response.json({ status: 1, data: [] }) : ask(url, ...rest);
  game.engine.stage.addChild(new Main());
  enterGame();
  await agree();
  const login = await see(LoginView);
  game.find(FramedView)?.closeView();
  network.fetch = ask;
  await game.run(5000);
  // With no server to enter, this tap fetches the list again. The second tap then enters.
  await game.tap(login.gBtnStart);
  await game.until(() => game.texts().includes('洛阳'), 'the server');
  await game.tap(login.gBtnStart);
  await game.until(inWorld, 'the world');
});

test('a name that players may not have, or that another has, leaves the player with his role to name', async () => {
  const { world } = game.server;
  open();
  await agree();
  const { gBtnCreate, gBtnRoll } = await seeRole();
  // The client can refuse a word only after its list of forbidden words has been loaded.
  await game.until(() => FilterDirtyUtil.getInstance(), 'the words');
  await game.type('傻瓜');
  await game.tap(gBtnCreate);
  // The null shows that no role was created on the server for the refused name.
  expect([game.texts().join().includes('这个名字不能用'), world.player]).toEqual([true, null]);

  await game.tap(gBtnRoll);
  // Now the name passes the client's own check and the server refuses it, which gives a different
  // message.
  world.roleRefusal = 3;
  await game.tap(gBtnCreate);
  await game.until(() => game.texts().join().includes('已被使用'), 'the refusal');
  world.roleRefusal = 0;
  await game.run(2500);
  await game.type('赵子龙');
  await game.tap(gBtnCreate);
  await game.until(inWorld, 'the world');
  expect(world.player?.name).toBe('赵子龙');
});

test('a mini game names new players by itself, and asks them when that fails', async () => {
  openPage(game);
  page.windowLocationStr = `pf_id=${platform_Id.WEIXIN}`;
  game.engine.stage.addChild(new Main());
  // Set before the entry, so that the automatic creation fails and the view for naming the role
  // appears. Without this it wouldn't be shown.
  game.server.world.roleRefusal = 3;
  enterGame();
  await agree();
  const { gBtnCreate } = await see(CreateRoleView);
  game.server.world.roleRefusal = 0;
  await game.tap(gBtnCreate);
  await game.until(() => game.server.world.player, 'the role');
});

test.each(['service/servers', 'service/login', 'service/token', 'service/role', 'createRole_bg'])(
  'a request for "%s" that breaks is told, and the next step leads on',
  async (broken) => {
    let breaks = true;
    // Reads the flag at each call, so setting it to false repairs all later requests.
    const fails = (url: string) => breaks && url.includes(broken);
    open();
    const ask = network.fetch;
    network.fetch = async (url, ...rest) => (fails(url) ? Promise.reject(new TypeError('offline')) : ask(url, ...rest));
    // createRole_bg is a picture and not a service, so the loader of resources needs the same
    // failure as the network.
    ResourceManager.getInstance().setFetch(async (url) =>
      fails(url) ? new Response(null, { status: 503 }) : fetchContent(url),
    );
    // Does what a player would do with whatever is on the screen, every half second. A dialog
    // comes first, since it covers the rest. After 41 rounds, about 20 seconds of game time, the
    // login counts as stuck.
    for (let i = 0; !inWorld(); i++) {
      if (i > 40) throw new Error(`a dead end: ${game.texts().join(' | ')}`);
      await game.run(500);
      const consent = game.find(ProtocolView);
      const create = GameManager.getInstance().isLoadedMustRes && game.find(CreateRoleView);
      if (game.find(Alert)) {
        // The fault ends before the dialog is confirmed, so the next attempt can succeed.
        breaks = false;
        await game.tap('确定');
      } else if (consent) await game.tap(consent.gBtnAgree);
      else if (create) {
        await game.tap(create.gBtnCreate);
        // A failed creation is told as a passing text and not in a dialog. It has to be seen
        // before the service is repaired.
        if (breaks && broken === 'service/role')
          await game.until(() => game.texts().join().includes('创建失败'), 'the message');
        breaks = false;
      }
    }
    expect(breaks).toBe(false);
  },
);

test.each([
  ['service/servers', {}, 'errorId:4'],
  ['service/servers', [null], 'errorId:4'],
  ['service/token', { token: null }, 'errorId:3'],
])('"%s" that answers %j is told as %s', async (service, data, error) => {
  openPage(game, { app: true });
  const ask = network.fetch;
  // The test has no page that could show the error, so the answer waits until the dialog's pictures are loaded.
  const pictures = new Promise((there) => GameManager.getInstance().once(GameManager.LOAED_THEME_CONFIG, there));
  // The status says success and only the data is unusable, so the error must come from reading the
  // answer.
  network.fetch = (url, ...rest) =>
    url.includes(service) ? pictures.then(() => Response.json({ status: 1, data })) : ask(url, ...rest);
  game.engine.stage.addChild(new Main());
  enterGame();
  // The token is asked for after the consent, whereas a bad list of servers is told before it.
  if (service === 'service/token') await agree();
  await game.until(() => game.texts().join().includes(error), error);
});

test('testers say first whose account it is, and enter without a token', async () => {
  openPage(game, { app: true });
  // Has to be set before Main starts, because the form for testers takes the place of the usual
  // start.
  page.parameters!.isDebug = 1;
  game.engine.stage.addChild(new Main());
  enterGame();
  await game.run();
  await game.tap('进入游戏');
  expect(game.texts()).toContain('账号不能为空！');
  await game.type('tester');
  // Sends the form as the Enter key does, after the button was tried with an empty field.
  game.find(TextInput)?.dispatchEventWith(TextInput.SUBMIT);
  await agree();
  await game.tap((await seeRole()).gBtnCreate);
  await game.until(inWorld, 'the world');
  expect(game.server.world.account).toBe('tester');
});

test('what an abandoned login still hears changes nothing for the next account', async () => {
  await openFirstOfTwo();
  const login = await see(LoginView);
  game.find(FramedView)?.closeView();
  await game.run(400);
  const late: (() => void)[] = [];
  const ask = network.fetch;
  // Keeps the first account's requests back as functions. Calling one sends the real request and
  // passes on its answer.
  network.fetch = (url, ...rest) => new Promise((done) => late.push(() => done(ask(url, ...rest))));
  await game.tap(login.gBtnStart);
  // The second account's requests go through at once; those of the first are let go after its
  // login view is there.
  network.fetch = ask;
  logInSecond();
  await see(LoginView);
  for (const answer of late) answer();
  await game.run(500);
  // The second account hasn't tapped start yet, so it must have no accid and no loading picture.
  // Either would come from the first one's answers.
  expect([ConfigManager.accname, ConfigManager.accid, LoadingView.isShow]).toEqual(['second', '', false]);
});

test('the bulletin that was open when another account came can still be read', async () => {
  await openFirstOfTwo();
  await see(FramedView);
  logInSecond();
  const login = await see(LoginView);
  await game.run(500);
  // The index would be -1 if the window were gone or had another parent, and 0 if it lay beneath
  // the login view.
  expect(login.parent?.children.indexOf(game.find(FramedView)!)).toBeGreaterThan(0);
});
