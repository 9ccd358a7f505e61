/*
 * Plays the client from login onwards against a test server and disturbs it on the way: lost
 * connections, a kick, features that throw, tables that come late, damaged files and a slow line.
 * Each test builds its own `TestGame`, and whatever has to be present during the start, such as a
 * spy, a replaced fetch or a delay, is set up before the client starts. Several tests end with
 * `playGame`, which shows that a login still works after the disturbance.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { ReConnectView } from '#boot/connection/ReConnectView';
import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { CreateRoleView } from '#boot/login/CreateRoleView';
import { ProtocolView } from '#boot/login/ProtocolView';
import { Main } from '#boot/start/Main';
import { C_ENTER_WORLD } from '#boot/start/messages';
import { GameManager } from '#core/state/GameManager';
import { GameSocket } from '#core/wire/GameSocket';
import { M_SYS_KICE, M_SYSTEM_ERROR } from '#core/wire/messages';
import { ResourceManager } from '#engine/res/ResourceManager';
import { BagController } from '#items/bag/BagController';
import { C_BAG_USE } from '#items/bag/messages';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { Refused, refuse } from '#sandbox/game/refusal';
import { Alert } from '#ui/alert/Alert';
import { fetchContent } from './network';
import { enterGame, openPage } from './openPage';
import { playGame, startClient, tapOn } from './startClient';
import { TestGame } from './TestGame';

test('the game starts, survives a lost connection, and starts anew after a kick', async () => {
  const game = new TestGame();
  const listen = vi.spyOn(SelfPlayerVo.prototype, 'addEventListener');
  onTestFinished(() => listen.mockRestore());
  /** The classes that have begun to listen to the player's record, and the events that they listen to. */
  const newListeners = () => {
    // `splice(0)` empties the record, so each call returns only what was added since the previous
    // one.
    const calls = listen.mock.calls.splice(0);
    // The set merges equal entries, so a class that registers twice for the same event shows up
    // once here.
    return [...new Set(calls.map(([type, , owner]) => `${owner?.constructor.name} ${type}`))].sort();
  };
  startClient(game);
  await playGame(game);
  const firstListeners = newListeners();
  const starts = () => game.server.sentOf(C_ENTER_WORLD).length;
  expect(starts()).toBe(1);

  game.server.stop();
  await game.until(() => game.find(ReConnectView), 'the cover');
  game.server.running = true;
  await game.until(() => starts() === 2, 'the second start');
  await game.until(() => !game.find(ReConnectView), 'the city');

  // Throws away what was registered up to now, the reconnection included, so that the last
  // comparison covers only the login after the kick.
  newListeners();
  game.server.send(M_SYS_KICE, { value: 2 });
  await game.tap('确定');
  expect(GameManager.getInstance().isGameStart).toBe(false);
  await playGame(game);
  expect(starts()).toBe(3);
  expect(newListeners()).toEqual(firstListeners);
});

test('a broken feature keeps nobody from playing', async () => {
  const broken = (['init', 'gameStartCallBack'] as const).map((step) =>
    vi.spyOn(BagController.prototype, step).mockImplementation(() => {
      throw new Error(step);
    }),
  );
  onTestFinished(() => broken.forEach((step) => void step.mockRestore()));
  const game = new TestGame();
  startClient(game);
  await playGame(game);
  // The order shows that `gameStartCallBack` was still called after `init` had thrown.
  expect(game.faults.splice(0).map(String)).toEqual(['Error: init', 'Error: gameStartCallBack']);
});

/** Holds the tables back until the returned function is called. */
function holdTables(): () => void {
  // The promise runs its callback at once, so `arrive` is already the real resolver when it is
  // returned. Calling it repeatedly, as a loop may do, has no further effect.
  let arrive = () => {};
  const late = new Promise<void>((done) => {
    arrive = done;
  });
  ResourceManager.getInstance().setFetch(async (url) => {
    if (url.includes('res_mpt')) await late;
    return fetchContent(url);
  });
  return arrive;
}

test('who is sent away while the tables are read doesn’t enter the world behind the message', async () => {
  const game = new TestGame();
  const arrive = holdTables();
  startClient(game);
  while (!GameManager.getInstance().isGotPlayerData) {
    await game.run();
    await tapOn(game);
    if (GameManager.getInstance().canLoadMustRes) arrive();
  }
  // The kick has to fall into the gap where the player's data is there but the tables aren't
  // decoded yet. Without this check the test could pass without ever meeting that case.
  expect(GameManager.getInstance().isDecodedConfig).toBe(false);
  game.server.send(M_SYS_KICE, { value: 1 });
  await game.run(3000);
  // Proves that decoding went on to its end behind the message, so the missing `C_ENTER_WORLD`
  // isn't just a matter of waiting too briefly.
  expect(GameManager.getInstance().isDecodedConfig).toBe(true);
  expect(game.server.sentOf(C_ENTER_WORLD)).toEqual([]);
  await playGame(game);
});

test('a new player plays while the tables load, and enters the world when both are done', async () => {
  const game = new TestGame();
  const arrive = holdTables();
  // The mock returns at once and reports no end, so the mini game counts as running until
  // `miniGamePlayComplete` is called below.
  const play = vi.spyOn(WebInterfaceUtil, 'callPlayMiniGame').mockReturnValue();
  onTestFinished(() => play.mockRestore());
  openPage(game, { app: true });
  game.engine.stage.addChild(new Main());
  enterGame();
  await game.until(() => game.find(ProtocolView));
  await game.run(200);
  await tapOn(game);
  await game.until(() => game.find(CreateRoleView));
  await game.run(500);
  await game.tap(game.find(CreateRoleView)!.gBtnCreate);
  await game.run(500);
  arrive();
  await game.run(2000);
  expect(play).toHaveBeenCalledOnce();
  // The tables have arrived by now, but the mini game isn't over: one of the two conditions must
  // not be enough.
  expect(game.server.sent).toEqual([]);
  WebInterfaceUtil.miniGamePlayComplete();
  await playGame(game);
});

test.each([
  ['the configuration of resources', /default\.res/],
  ['the first pictures', /loading\.(json|png)/],
  ['the tables', /res_mpt/],
])('without %s the player is told, and the next login asks again', async (_, file) => {
  const game = new TestGame();
  // The response has status 200, so the request itself succeeds and only reading the content can
  // fail.
  const broken = (url: string) => (file.test(url) ? Promise.resolve(new Response('damaged')) : fetchContent(url));
  ResourceManager.getInstance().setFetch(broken);
  startClient(game);
  const told = () => game.texts().some((text) => text.includes('请检查网络'));
  for (let i = 0; i < 60 && !told(); i++) {
    await game.run(500);
    // Asks again after the run, since a tap could close the message that has just appeared.
    if (!told()) await tapOn(game);
  }
  expect(told()).toBe(true);
  // The player reads the message.
  await game.run(1500);
  expect(game.faults.splice(0)).not.toEqual([]);
  game.online();
  await game.tap('确定');
  await playGame(game);
});

test('a server that comes and goes leaves nobody waiting, and nothing behind', async () => {
  const game = new TestGame();
  let seed = 7;
  const random = (most: number) => {
    // The fixed seed gives the same pauses in every run. The first value is 7 * 16807 = 117649,
    // which makes 0.33 of at most 6000 milliseconds, and `play` rounds that up to one step of 500.
    seed = (seed * 16807) % 2147483647;
    return (seed / 2147483647) * most;
  };
  /** Lets time pass, and taps what a player would tap meanwhile. */
  const play = async (milliseconds: number) => {
    for (let left = milliseconds; left > 0; left -= 500) {
      await game.run(500);
      await tapOn(game);
    }
  };
  /**
   * What the client sends when it loses its connection in the middle of the game. Leftovers of an earlier login would
   * send more.
   */
  const traffic = async () => {
    game.server.sent.length = 0;
    game.server.drop();
    await game.run(60_000);
    // Sorted, because only the kinds and numbers of the commands are compared, not their order.
    return game.server.sent.map(({ id }) => id).sort();
  };
  startClient(game);
  await playGame(game);
  const before = await traffic();
  for (let round = 0; round < 20; round++) {
    await play(random(round % 3 ? 1500 : 6000));
    game.server.stop();
    await play(random(round % 5 ? 4000 : 40_000));
    game.server.running = true;
  }
  await play(40_000);
  expect([GameManager.getInstance().isGameStart, GameSocket.getInstance().connected]).toEqual([true, true]);
  expect([game.find(ReConnectView), game.find(Alert)]).toEqual([null, null]);
  expect(await traffic()).toEqual(before);
});

test('on a slow line every answer takes its time, and nothing arrives while it stands still', async () => {
  const game = new TestGame();
  game.delay = 800;
  startClient(game);
  await playGame(game);
  const { clock } = game.engine;
  const start = clock.now;
  const heard: number[] = [];
  const socket = GameSocket.getInstance();
  socket.addMsgListener(M_SYSTEM_ERROR, () => heard.push(Math.round(clock.now - start)));
  game.server.instead(C_BAG_USE, () => refuse(Refused.BUSY));

  socket.request(C_BAG_USE, { props: [] });
  await game.run(200);
  socket.request(C_BAG_USE, { props: [] });
  await game.run(700);
  // At about 900 the first answer is through, while the second, due at 1000, is held back.
  game.server.line.isStill = true;
  socket.request(C_BAG_USE, { props: [] });
  await game.run(3000);
  expect(heard).toEqual([800]);
  game.server.line.isStill = false;
  await game.run(500);
  // The line moves again at about 3900. The second answer comes right after that, and the third,
  // whose request was made during the standstill, 400 later.
  expect(heard).toEqual([800, 3933, 4333]);
});
