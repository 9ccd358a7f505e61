/*
 * Checks when a player's order reaches the server and when it is held back, by running commands
 * against a simulated game server. The server only records what arrives, so an order stays
 * unanswered until a test sends a message or lets time pass. Most tests follow one path: a refresh
 * is sent, a purchase of the same feature is tried before or after the answer, and then the sent
 * ids and the news told to the player are compared. Each test begins with a new game, a new
 * connection and empty records.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Sprite } from '#engine/display/Sprite';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { TextField } from '#engine/text/TextField';
import { Clock } from '#engine/time/Clock';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { TestGame } from '#test/game/TestGame';
import { type Attempt, attempt, attemptFreely, awaitRenewal, carryOut, mustWait } from './Attempt';
import { BaseCmd } from './BaseCmd';
import { BaseMsg } from './BaseMsg';
import { type Decision, questionShown, runAs } from './decisions';
import { FightCmd } from './FightCmd';
import { GameSocket } from './GameSocket';
import { M_PING, M_SYSTEM_ERROR } from './messages';
import { Pings } from './Pings';
import { SteadyCmd } from './SteadyCmd';
import { learnCommands } from './topics';

class C_REFRESH extends BaseCmd {
  static readonly CMD = 65101;
}
class C_BUY extends BaseCmd {
  static readonly CMD = 65102;
  /**
   * Orders count as the same if their bytes are equal, so purchases with different ids aren't
   * repetitions of each other.
   */
  id = 0;
}
/**
 * A steady command has no topics, so no other order can hold it back.
 */
class C_CLAIM extends SteadyCmd {
  static readonly CMD = 65103;
  id = 0;
}
class C_PRAY extends BaseCmd {
  static readonly CMD = 65104;
}
class C_DUEL extends FightCmd {
  static readonly CMD = 65105;
}
class C_REPLAY extends FightCmd {
  static readonly CMD = 65106;
}
class M_DONE extends BaseMsg {
  static readonly MSG = 65101;
}

// The folder decides the feature: refresh and purchase share the topic "shop", while duel and
// replay have different folders and share only the topic of fights.
learnCommands({
  'shop/messages.ts': { C_REFRESH, C_BUY, C_CLAIM },
  'temple/messages.ts': { C_PRAY },
  'arena/messages.ts': { C_DUEL },
  'war/messages.ts': { C_REPLAY },
});

const commands = [C_REFRESH, C_BUY, C_CLAIM, C_PRAY, C_DUEL, C_REPLAY];
let game: TestGame;
let told: string[];
/** The ids of all commands that have reached the server. */
let sent: number[];

/** Runs `act` as one decision of the player, like a tap, and returns the commands that have reached the server. */
async function tap(act: () => void): Promise<number[]> {
  const before = sent.length;
  // The decision is marked as read, so an order in it is outdated by any later change of its
  // topic, without the 300 ms for noticing. Orders made within one call share the decision and
  // don't block each other.
  runAs(questionShown(), act);
  await game.run();
  return sent.slice(before);
}

const refresh = () => attempt(C_REFRESH).until(M_DONE);
const buy = (id = 1) => attempt(C_BUY, { id }).until(M_DONE);

async function answer(): Promise<void> {
  game.server.send(M_DONE);
  await game.run();
}

beforeEach(async () => {
  game = new TestGame();
  told = [];
  sent = [];
  // Nothing is answered here. Otherwise orders would end before a test could try a second one.
  for (const Command of commands) game.server.on(Command, () => sent.push(Command.CMD));
  for (const type of ['ANSWER_AWAITED', 'OFFER_CHANGED'] as const) {
    GameDispatcher.getInstance().addEventListener(type, () => told.push(type));
  }
  GameSocket.getInstance().open = game.server.open;
  GameSocket.getInstance().connect('game');
  await game.run();
});

test('an order waits for none, and is not sent while another may change what the player sees', async () => {
  let failed = 0;
  expect(await tap(refresh)).toEqual([C_REFRESH.CMD]);
  // The refresh is still unanswered and shares the topic "shop", so the purchase fails at once
  // instead of being queued.
  expect(await tap(() => buy().failed(() => failed++))).toEqual([]);
  expect([failed, told]).toEqual([1, ['ANSWER_AWAITED']]);
  // These aren't held back: orders of other features, claims, buttons with `attemptFreely`, and what the game sends by
  // itself.
  expect(await tap(() => attempt(C_PRAY))).toEqual([C_PRAY.CMD]);
  expect(await tap(() => attempt(C_CLAIM, { id: 1 }))).toEqual([C_CLAIM.CMD]);
  expect(await tap(() => attemptFreely(C_BUY, { id: 1 }))).toEqual([C_BUY.CMD]);
  // Called outside of `tap`, so there is no decision of the player behind it.
  buy(2);
  await game.run();
  expect(sent.at(-1)).toBe(C_BUY.CMD);
  await answer();
  expect(await tap(() => [buy(3), refresh()])).toEqual([C_BUY.CMD, C_REFRESH.CMD]);
});

test.each([
  ['refused', () => game.server.send(M_SYSTEM_ERROR, { cmdId: C_REFRESH.CMD, textId: 0 })],
  [
    'dealt with in silence',
    async () => {
      // The refresh itself gets no answer, only the pings do. After three of them it must no
      // longer block the purchase.
      for (let i = 0; i < 3; i++) {
        Pings.getInstance().send();
        game.server.send(M_PING, { time: 1 });
        await game.run();
      }
    },
  ],
])('an order that is %s holds back no other', async (_, end) => {
  await tap(refresh);
  await end();
  await game.run();
  expect(await tap(buy)).toEqual([C_BUY.CMD]);
});

test('what a controller asks for within an order waits for no answer if the order is not sent', async () => {
  const asked: boolean[] = [];
  const use = () => {
    let inner: Attempt<unknown> | undefined;
    attempt(() => {
      inner = attemptFreely(C_BUY, { id: 1 }).until(M_DONE);
    });
    // False both if no inner attempt was made and if it has already ended.
    asked.push(!!inner?.isWaiting);
  };
  expect(await tap(refresh)).toEqual([C_REFRESH.CMD]);
  expect(await tap(use)).toEqual([]);
  await answer();
  expect(await tap(use)).toEqual([C_BUY.CMD]);
  expect(await tap(use)).toEqual([]);
  // First the refresh holds back the outer order, although the inner attempt alone would be free
  // to go. Then the purchase is sent and waits. The third time, that same purchase is still
  // unanswered.
  expect(asked).toEqual([false, true, false]);
});

test('the console has one line for each tap that sends nothing, with the reason', async () => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  await tap(refresh);
  await tap(() => attempt(() => refresh()));
  // Two purchases are refused here, but they belong to one tap and give one line.
  await tap(() => [buy(1), buy(2)]);
  const decision = questionShown();
  await game.run();
  await answer();
  // The inner `runAs` replaces the new decision of `tap` with the older one, which was made before
  // the answer.
  await tap(() => runAs(decision, buy));
  // The game itself asks twice.
  for (const id of [3, 3]) buy(id);
  expect(log.mock.calls.flat()).toEqual([
    "command 65101 (C_REFRESH) isn't sent: the same order is unanswered",
    "command 65102 (C_BUY) isn't sent: it waits for the answer to command 65101 (C_REFRESH)",
    "command 65102 (C_BUY) isn't sent: an answer has changed what the player saw",
  ]);
});

test('only one fight or replay is on its way, whichever feature asks', async () => {
  expect(await tap(() => attempt(C_DUEL))).toEqual([C_DUEL.CMD]);
  // The folders "arena" and "war" differ, so only the shared topic of fights can hold this back.
  expect(await tap(() => attempt(C_REPLAY))).toEqual([]);
});

test('a yes counts only for the offer that the question named', async () => {
  await tap(refresh);
  const asked = questionShown();
  await game.run();
  await answer();
  // Waiting doesn't help: a question that was read before the change stays outdated, however long
  // ago the change was.
  await game.run(1000);
  carryOut(asked, buy);
  await game.run();
  expect([sent, told]).toEqual([[C_REFRESH.CMD], ['OFFER_CHANGED']]);
  carryOut(questionShown(), buy);
  await game.run();
  expect(sent).toEqual([C_REFRESH.CMD, C_BUY.CMD]);
});

test.each([
  [true, 2, []],
  [false, 1, ['OFFER_CHANGED']],
])('the player is asked anew only by a button that he still sees: %s', async (visible, questions, news) => {
  const asked: Decision[] = [];
  const button = Object.assign(new Sprite(), { width: 100, height: 100, touchEnabled: true });
  // The question is shown during the tap, so its decision keeps the tap and can repeat it later.
  button.addEventListener(EngineTouchEvent.TOUCH_TAP, () => asked.push(questionShown()));
  const row = game.engine.stage.addChild(new Sprite());
  row.addChild(button);
  await tap(refresh);
  await game.tap(button);
  await answer();
  // Hides the parent and not the button, since a button counts as hidden if anything around it is.
  row.visible = visible;
  // The answer has outdated the first question. If the row is visible, the tap is repeated and the
  // listener adds a second question; otherwise the player is only told of the change.
  carryOut(asked[0], buy);
  expect([asked.length, told]).toEqual([questions, news]);
});

test('an order that leaves after an animation counts for its tap, and the player hears of a change meanwhile', async () => {
  await tap(refresh);
  const decision = questionShown();
  await game.run();
  await answer();
  // The decision is older than the answer, so the order is refused although it is made after it.
  expect(await tap(() => runAs(decision, buy))).toEqual([]);
  expect(told).toEqual(['OFFER_CHANGED']);
});

test('a tap counts for what the player saw when his finger touched the screen', async () => {
  const button = Object.assign(new Sprite(), { width: 100, height: 100, touchEnabled: true });
  button.addEventListener(EngineTouchEvent.TOUCH_TAP, () => [buy(1), buy(2)]);
  game.engine.stage.addChild(button);
  await tap(refresh);
  // The touch begins before the answer and ends after it. The decision takes its time from the
  // beginning, so both purchases are outdated.
  game.engine.touch.touchBegin(50, 50, 1);
  await game.run();
  await answer();
  game.engine.touch.touchEnd(50, 50, 1);
  expect([sent, told]).toEqual([[C_REFRESH.CMD], ['OFFER_CHANGED', 'OFFER_CHANGED']]);
  await game.tap(button);
  expect(sent).toEqual([C_REFRESH.CMD, C_BUY.CMD, C_BUY.CMD]);
});

test.each<[what: string, counts: boolean, change: (row: Sprite, price: TextField) => void]>([
  ['the price of the tapped row', false, (_, price) => Object.assign(price, { text: '20元宝 01:59:59' })],
  ['the place of the row', false, (row) => Object.assign(row, { y: 0 })],
  ['only the time that is left', true, (_, price) => Object.assign(price, { text: '10元宝 01:59:58' })],
  ['another row', true, (row) => row.parent!.addChild(new TextField('20元宝'))],
])('just after a late answer has changed %s, a tap counts: %s', async (_, counts, change) => {
  // The skin makes the row the card that is compared. Without it, the search would climb further,
  // and a text beside the row would count as a change too.
  const row = game.engine.stage.addChild(Object.assign(new Sprite(), { y: 200, skinName: 'row' }));
  // Times are cut out before texts are compared: "10元宝 01:59:59" and "10元宝 01:59:58" both become
  // "10元宝 ", while "20元宝" stays different.
  const price = row.addChild(new TextField('10元宝 01:59:59'));
  const button = row.addChild(Object.assign(new Sprite(), { width: 100, height: 100, touchEnabled: true }));
  let order: () => unknown = refresh;
  button.addEventListener(EngineTouchEvent.TOUCH_TAP, () => order());
  await game.tap(button);
  order = buy;
  // More than the 300 ms of `NOTICING`, so the answer is late and the sights of the row matter.
  await game.run(800);
  change(row, price);
  await answer();
  // About 150 ms after the change is still within the 300 ms, so the tap counts only if the row
  // looks as before.
  await game.run(150);
  await game.tap(button);
  expect([sent.length, told]).toEqual(counts ? [2, []] : [1, ['OFFER_CHANGED']]);
  if (counts) return;
  // Now about 450 ms have passed since the change. The player has had time to notice it, and the
  // tap counts whatever the row shows.
  await game.run(300);
  await game.tap(button);
  expect(sent).toEqual([C_REFRESH.CMD, C_BUY.CMD]);
});

test('one answer ends one order, but may tell the state of several claims', async () => {
  const state = new EventDispatcher();
  const ended: string[] = [];
  // The filter accepts every event, so how many requests one event ends depends only on the kind
  // of command.
  const wait = (name: string, request: ReturnType<typeof attempt>) =>
    request.until(state, 'CHANGE', () => true).done(() => ended.push(name));
  await tap(() => {
    wait('buy 1', attempt(C_BUY, { id: 1 }));
    wait('buy 2', attempt(C_BUY, { id: 2 }));
  });
  state.dispatchEventWith('CHANGE');
  expect(ended).toEqual(['buy 1']);
  state.dispatchEventWith('CHANGE');
  await tap(() => {
    wait('claim 1', attempt(C_CLAIM, { id: 1 }));
    wait('claim 2', attempt(C_CLAIM, { id: 2 }));
  });
  state.dispatchEventWith('CHANGE');
  expect(ended).toEqual(['buy 1', 'buy 2', 'claim 1', 'claim 2']);
});

test('if an answer takes unusually long, the player is told that he has to wait', async () => {
  await tap(refresh);
  // No second tap follows, so the news can come only from the time: not yet after 1400 ms, but by
  // 1600 ms.
  await game.run(1400);
  expect(told).toEqual([]);
  await game.run(200);
  expect(told).toEqual(['ANSWER_AWAITED']);
});

test('after a reconnection no order is sent before the features have their present state', async () => {
  // On this line, there is always a ping without an answer.
  game.delay = 2500;
  // A ping leaves every 2000 ms but takes at least 2500 ms to be answered, so the next one leaves
  // before that.
  Clock.getInstance().setInterval(() => Pings.getInstance().send(), null, 2000);
  await game.run(5000);
  const tryAll = (id: number) => {
    let results: boolean[] = [];
    runAs(questionShown(), () => {
      // The id differs between the two calls, so the second claim isn't refused as a repetition of
      // the first.
      results = [mustWait(), buy(id).isSent, attempt(C_CLAIM, { id }).isSent];
    });
    return results;
  };
  awaitRenewal();
  expect(tryAll(1)).toEqual([true, false, true]);
  // At about 7600 ms, the ping sent at 6000 ms is still open. Orders must be possible again all
  // the same, or they would be blocked forever on such a slow line.
  await game.run(2600);
  expect(tryAll(2)).toEqual([false, true, true]);
});
