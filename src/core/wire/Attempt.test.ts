/*
 * Plays purchases against a test server and checks how each attempt ends: by an answer, a refusal,
 * a timeout or a lost connection. `buy` begins an attempt that writes its outcome to `heard`,
 * `sent` lists the ids that reached the server, and `answer` and `refuse` return what was added
 * since `heard` was last emptied. Time passes only through `game.run`, so a command has to be
 * given time to arrive before the server is asked about it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { Clock } from '#engine/time/Clock';
import { TestGame } from '#test/game/TestGame';
import { attempt, attemptFreely } from './Attempt';
import { BaseCmd } from './BaseCmd';
import { BaseMsg } from './BaseMsg';
import { GameSocket } from './GameSocket';
import { Int8 } from './Int8';
import { Int64 } from './Int64';
import { M_PING, M_SYSTEM_ERROR } from './messages';
import { Pings } from './Pings';

class C_BUY extends BaseCmd {
  static readonly CMD = 65001;
  id = new Int8();
  seller = new Int64();
}

class M_BOUGHT extends BaseMsg {
  static readonly MSG = 65001;
  id = 0;
}

class M_SOLD_OUT extends BaseMsg {
  static readonly MSG = 65002;
}

/**
 * This is 2^53 + 1, which a number can't hold exactly. It shows whether an id survives the way to
 * the server unrounded.
 */
const seller = '9007199254740993';
let game: TestGame;
let heard: string[];

function buy(id: number, begin = attempt) {
  return begin(C_BUY, { id, seller })
    .until(M_BOUGHT)
    .unless(M_SOLD_OUT)
    .done(() => heard.push(`done ${id}`))
    .failed(() => heard.push(`failed ${id}`));
}

async function sent(): Promise<number[]> {
  await game.run();
  return game.server.sentOf(C_BUY).map(({ id }) => id.value);
}

async function after(what: () => void): Promise<string[]> {
  what();
  await game.run(100);
  return heard.splice(0);
}

const answer = (id = 0) => after(() => game.server.send(M_BOUGHT, { id }));
const refuse = (cmdId = C_BUY.CMD) => after(() => game.server.send(M_SYSTEM_ERROR, { cmdId, textId: 0 }));

beforeEach(async () => {
  game = new TestGame();
  heard = [];
  // The server takes the command without a reply, so that each test decides when and how to
  // answer.
  game.server.on(C_BUY, () => {});
  GameSocket.getInstance().open = game.server.open;
  GameSocket.getInstance().connect('game');
  // An unanswered attempt is given up only after a later ping was answered, so the tests need
  // regular pings.
  Clock.getInstance().setInterval(() => Pings.getInstance().send(), null, 2000);
  await game.run();
});

test('a double tap is held back, another thing is not, and each answer or refusal ends the oldest wait', async () => {
  for (const id of [1, 1, 2, 3]) buy(id);
  expect(await sent()).toEqual([1, 2, 3]);
  expect(game.server.sentOf(C_BUY)[0].seller.toString()).toBe(seller);
  // A refusal of another command leaves all three waiting.
  expect(await refuse(C_BUY.CMD + 1)).toEqual([]);
  expect(await answer()).toEqual(['done 1']);
  expect(await refuse()).toEqual(['failed 2']);
  expect(await answer()).toEqual(['done 3']);
});

test.each([
  ['five seconds', () => game.run(5000)],
  ['a lost connection', () => game.server.drop()],
  ["the feature's own refusal", () => game.server.send(M_SOLD_OUT)],
])('the wait ends with %s, and a late answer shows nothing', async (_, end) => {
  buy(1);
  await end();
  await game.run(100);
  GameSocket.getInstance().connect('game');
  await game.run(100);
  // `heard` wasn't emptied before, so this also shows that the failure was told once and the late
  // answer added nothing.
  expect(await answer()).toEqual(['failed 1']);
  expect(buy(1).isSent).toBe(true);
});

test('on a network that stands still the wait goes on until the server has dealt with the command', async () => {
  const hear = vi.spyOn(game.server, 'hear');
  const standStill = () => hear.mockImplementation(() => {});
  const deliver = () => {
    const late = hear.mock.calls.splice(0);
    hear.mockRestore();
    // The bytes held back go to the real `hear` in their old order. This works only once the mock
    // is gone.
    for (const [bytes, client] of late) game.server.hear(bytes, client);
  };
  await game.run(2000);
  standStill();
  await game.run(2100);
  buy(1);
  // When the player enters the world, the server sends its time without a ping.
  game.server.send(M_PING, { time: 1 });
  // Five seconds are long over, but no ping has been answered, so the attempt keeps waiting and
  // the next `buy` is held back.
  await game.run(7000);
  buy(1);
  expect(heard).toEqual([]);
  deliver();
  expect(await sent()).toEqual([1]);
  expect(await answer()).toEqual(['done 1']);
});

test('a free button sends every tap, and each waits for an answer of its own', async () => {
  for (const tap of ['first', 'second']) {
    attemptFreely(C_BUY, { id: 1, seller })
      .until(M_BOUGHT, ({ id }) => id === 1)
      .done(() => heard.push(tap));
  }
  expect(await sent()).toEqual([1, 1]);
  // The answer for id 2 fails the condition. Each of the others counts for one attempt only, the
  // oldest, although both conditions hold.
  expect([await answer(2), await answer(1), await answer(1)]).toEqual([[], ['first'], ['second']]);
});

test('a view waits for a change of state, through a controller that waits too', async () => {
  const shop = new EventDispatcher();
  let owned = 0;
  const tap = () =>
    attempt(() => buy(1))
      .until(shop, 'CHANGE', () => owned > 0)
      .done(() => heard.push('shown'))
      .failed(() => heard.push('undone'));
  tap();
  tap();
  expect(await sent()).toEqual([1]);
  // The refusal ends the controller's attempt and the view's, which wait for the same command.
  expect(await refuse()).toEqual(['failed 1', 'undone']);
  tap();
  // The loop sets the outer `owned`. At 0 the condition fails, at 1 the attempt ends, and at 2
  // nobody listens any more.
  for (owned of [0, 1, 2]) shop.dispatchEventWith('CHANGE');
  expect(heard).toEqual(['shown']);
});

test('without a connection it fails at once', () => {
  GameSocket.getInstance().closeSocket();
  expect(buy(1).isWaiting).toBe(false);
  // No time has to pass, since `failed` calls back at once when nothing was sent.
  expect(heard).toEqual(['failed 1']);
});
