import { expect, test } from 'vitest';
import { C_ENTER_WORLD } from '#boot/start/messages';
import { M_QUEUE_DELETE } from '#city/queue/messages';
import { AddSpeedType, QueueType } from '#city/queue/QueueType';
import { rowsOf } from '#content/tables';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { CURRENCIES } from '#core/money/currencies';
import { MoneyId } from '#core/money/MoneyId';
import { GameManager } from '#core/state/GameManager';
import type { BaseCmd, CommandClass } from '#core/wire/BaseCmd';
import { frame, readFrames } from '#core/wire/frames';
import { C_PING, M_PING, M_SYSTEM_ERROR } from '#core/wire/messages';
import { C_GM_COMMAND } from '#gm/messages';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { BagPropCmdVo, C_BAG_USE } from '#items/bag/messages';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { C_BUILDING_UPGRADE } from '#maincity/city/messages';
import { C_EXCHANGE_MANUAL } from '#player/role/messages';
import { RoleManager } from '#player/role/RoleManager';
import { enterWorld } from '#test/game/startClient';
import { Bag } from './bag/Bag';
import { addItems, charge, onGive, onMake, onUse, owned, putItems } from './bag/items';
import { fieldOf } from './bag/wallet';
import { Chance } from './Chance';
import { upgrade } from './city/building.answers';
import { City } from './city/City';
import { countDeeds } from './deeds';
import { Game } from './Game';
import { goldFor, speedUp, startJob } from './queue/jobs';
import { encode, make, type Values } from './records';
import { Refusal, Refused, refuse } from './refusal';
import { letRivalAct, onRivalAct, RivalActs } from './rivals';
import { DAY, HOUR, midnightOf } from './time';

const GOLD = MoneyId.GOLD_COIN;
const [SWORD, FIVE_MINUTES, HALF_THE_WAY, STONE] = [115101, 111101, 111005, 120001];
/**
 * Starting at noon puts the first midnight 12 hours ahead and the second 36 hours ahead, the
 * figures the skip test expects.
 */
const NOON = midnightOf(1_800_000_000) + 12 * HOUR;

/** A player in the world, without a client: what he is told, and why he is refused. */
async function sitDown(game: Game, account = 'player') {
  // A fixed clock keeps end times exact: without a skip, `game.now()` stays equal to `NOON`.
  game.clock = () => NOON;
  // The account is selected before its role is created, because `game.player` and `game.state`
  // answer for the selected account.
  game.world.account = account;
  game.world.createRole(account, 1);
  const told: number[] = [];
  const refusals: number[] = [];
  const client = {
    send: (bytes: Uint8Array) =>
      void readFrames(bytes, (id, body) => {
        told.push(id);
        // The refusal code is picked straight out of the body, as a big-endian 32-bit number at
        // byte offset 4.
        if (id === M_SYSTEM_ERROR.MSG) refusals.push(Buffer.from(body.toBytes()).readInt32BE(4));
      }),
    close() {},
  };
  // Commands are encoded into real frames, so the tests also cover decoding and the path from
  // command to answer.
  const ask = async <Command extends BaseCmd>(Class: CommandClass<Command>, values?: Values<Command>) =>
    game.hear(
      frame(Class.CMD, (bytes) => encode(make(Class, values), bytes)),
      client,
    );
  game.join(client);
  await ask(C_ENTER_WORLD);
  // Drops the messages of entering the world. The array is emptied in place because `send` keeps
  // pushing into this same one.
  told.length = 0;
  // `game.player` is read while this account is selected, so the result keeps its own player after
  // another one sits down.
  return { ask, told, refusals, player: game.player };
}

test('a price is paid whole or not at all, and of equipment with the plainest pieces', async () => {
  const game = new Game();
  await sitDown(game);
  const gold = (count: number) => ({ tid: GOLD, count });
  // Pays away the swords he starts with, so that the four added below are all he has.
  charge(game, [{ tid: SWORD, count: owned(game, SWORD) }]);
  const [honed] = putItems(game, { tid: SWORD, count: 1 }, { strengthenLv: 3 });
  addItems(game, [{ tid: SWORD, count: 3 }]);
  // He has 20,000 gold and four swords. Each 15,000 is affordable alone but their sum is not, five
  // swords are one too many although the 1 gold is there, and a negative count is no price.
  for (const price of [[gold(15_000), gold(15_000)], [gold(1), { tid: SWORD, count: 5 }], [gold(-1)]]) {
    expect(() => charge(game, price)).toThrow(Refusal);
  }
  // The two gold entries add up to 10,000. Three of the four swords are taken, and the
  // strengthened one must be left.
  charge(game, [gold(5_000), { tid: SWORD, count: 3 }, gold(5_000)]);
  expect([owned(game, GOLD), game.state(Bag).allOf(SWORD)]).toEqual([10_000, [honed]]);
  // The deeds count amounts, not payments, and the three refused prices have added nothing to
  // them.
  expect(countDeeds(game, 'spend', { of: GOLD })).toBe(10_000);
});

test('every currency can be short, is paid, and reaches the client', async () => {
  const { server } = await enterWorld();
  for (const [id, { owned: name }] of Object.entries(CURRENCIES)) {
    const tid = Number(id);
    // Currencies without a field on the player or in the wallet have no balance to compare.
    if (!name || !fieldOf(tid)) continue;
    const before = RoleManager.selfPlayerVo[name];
    expect(() => charge(server, [{ tid, count: before + 1 }]), name).toThrow(Refusal);
    addItems(server, [{ tid, count: 5 }]);
    charge(server, [{ tid, count: 2 }]);
    // Reads the balance from the client's own player: 5 added and 2 paid leave 3 more, and the
    // refused price has changed nothing.
    expect(RoleManager.selfPlayerVo[name], name).toBe(before + 3);
  }
});

test('features say what their items do; one that does nothing, or refuses, is kept', async () => {
  const game = new Game();
  const { ask, refusals } = await sitDown(game);
  const { id, count } = game.state(Bag).find(STONE)!;
  const use = (count: number) => ask(C_BAG_USE, { props: [new BagPropCmdVo(id, count)] });
  // No feature has claimed the stone yet, so this use is refused as `UNUSABLE` and the stone
  // stays.
  await use(1);
  // Using 3 is refused as `BUSY` and costs nothing, while using 2 turns two stones into two
  // swords. That is why `count - 2` stones remain.
  onUse(game, { tid: STONE }, ({ count }) => (count > 2 ? refuse(Refused.BUSY) : [{ tid: SWORD, count }]));
  onMake(game, { tid: SWORD }, () => ({ fight: 77 }));
  await use(3);
  await use(2);
  // Just the swords made after `onMake` was registered carry the fight of 77, and each is a piece
  // of its own in the bag.
  const fresh = [...game.state(Bag).props.values()].filter(({ fight }) => fight === 77);
  expect([refusals, owned(game, STONE), fresh.length]).toEqual([[Refused.UNUSABLE, Refused.BUSY], count - 2, 2]);

  const given: number[] = [];
  // With an `onGive` handler the feature receives the item instead of the bag: it sees the 4, and
  // the number of stones owned doesn't move.
  onGive(game, { tid: STONE }, ({ count }) => given.push(count));
  addItems(game, [{ tid: STONE, count: 4 }]);
  expect([given, owned(game, STONE)]).toEqual([[4], count - 2]);
  // An item has one `onUse` handler and a command one answer; a second registration throws instead
  // of replacing the first.
  expect(() => onUse(game, { tid: STONE }, () => {})).toThrow('already');
  expect(() => game.on(C_PING, () => {})).toThrow('already');
});

test('two accounts have their own city, jobs and messages, and only a game master commands', async () => {
  const game = new Game();
  const first = await sitDown(game, 'first');
  const second = await sitDown(game, 'second');
  const { fight } = first.player;
  // The second account sat down last, yet this must build in the first one's city: `hear` is given
  // the client, and the player follows from it.
  await first.ask(C_BUILDING_UPGRADE, { buildId: MainCityMapId.WALL });
  await first.ask(C_GM_COMMAND, { cmd: 'skip days 1' });
  // The first player is no game master, so his skip is refused and the clock stays at noon. The
  // second has heard nothing of either command.
  expect([first.refusals, second.told, game.now()]).toEqual([[Refused.NO_RIGHT], [], NOON]);

  game.skip(HOUR);
  game.tick();
  // Selecting the account is what makes `game.state(City)` return that account's city.
  const wallOf = (account: string) => {
    game.world.account = account;
    return game.state(City).buildings.get(MainCityMapId.WALL)?.level;
  };
  // Every player hears of the new time, but only its owner hears of the job's end.
  const heardOfEnd = [first, second].map(({ told }) => told.includes(M_QUEUE_DELETE.MSG));
  expect([wallOf('first'), wallOf('second'), heardOfEnd]).toEqual([5, 4, [true, false]]);
  expect(second.told).toContain(M_PING.MSG);
  // The finished wall is worth 200 fight to its owner, measured from before the upgrade.
  expect([first.player.fight - fight, second.player.fight - fight]).toEqual([200, 0]);
});

test('what a skip passes over happens in its order and at its own time', async () => {
  const game = new Game();
  const happened: [string, number][] = [];
  const note = (what: string) => () => void happened.push([what, (game.now() - NOON) / HOUR]);
  game.onNewDay(note('day'));
  const { ask, refusals } = await sitDown(game);
  // The first job ends at hour 10 and starts the second there, so that one ends at 10 + 5 = 15.
  // Had it started at the end of the skip, hour 48, it would not have ended within it.
  startJob(game, { seconds: 10 * HOUR, onEnd: () => startJob(game, { seconds: 5 * HOUR, onEnd: note('second job') }) });
  game.at(NOON + HOUR, note('alarm'));
  // `game.at` returns a function that cancels the appointment. It is called at once, so this note
  // must be missing below.
  game.at(NOON + 2 * HOUR, note('called off'))();
  for (const count of [10, 1]) await ask(C_EXCHANGE_MANUAL, { count });
  game.gm('skip days 2');
  await ask(C_EXCHANGE_MANUAL, { count: 1 });
  expect(happened).toEqual([
    ['alarm', 1],
    ['day', 12],
    ['second job', 15],
    ['day', 36],
  ]);
  expect(refusals).toEqual([Refused.NO_MORE_TODAY]);
  // Counting from the last midnight leaves just the final exchange, which shows that the daily
  // limit was lifted by the new day.
  expect(countDeeds(game, 'spend', { since: midnightOf(game.now()) })).toBe(50);
  // A missing number, a negative one and an unknown unit are all errors.
  for (const line of ['skip days', 'skip days -1', 'skip weeks 1']) expect(() => game.gm(line)).toThrow();
});

test('a job is shortened by its own items and by gold, and is free only at its end', async () => {
  const game = new Game();
  const { told } = await sitDown(game);
  const ends: number[][] = [];
  const job = startJob(game, {
    queue: QueueType.MARCH,
    seconds: 1000,
    freeSeconds: 60,
    items: [HALF_THE_WAY],
    // Copies the messages told so far, so the test can see that the deletion of the queue entry
    // was sent before `onEnd` ran.
    onEnd: () => ends.push([...told]),
  });
  const speed = (addSpeedType: number, propId = 0) => speedUp(game, { ...job, addSpeedType, propId, propCount: 2 });
  // 1000 seconds are left and the last 60 are free, so finishing for nothing is refused. The
  // five-minute item is refused too, as the job accepts only those in `items`.
  expect(() => speed(AddSpeedType.FREE)).toThrow(Refusal);
  expect(() => speed(AddSpeedType.ITEM, FIVE_MINUTES)).toThrow(Refusal);
  // `propCount` is 2 and each item halves what is left: 1000 becomes 500, then 250.
  speed(AddSpeedType.ITEM, HALF_THE_WAY);
  expect(job.endTime - NOON).toBe(250);
  // Gold pays only for the part that isn't free, 250 - 60 = 190 seconds. The skip afterwards must
  // not end the job a second time.
  speed(AddSpeedType.GOLD);
  game.skip(HOUR);
  expect([ends.map((before) => before.at(-1)), owned(game, GOLD)]).toEqual([
    [M_QUEUE_DELETE.MSG],
    20_000 - goldFor(190).count,
  ]);
});

test('draws follow their weights, and rivals act only when they are let', async () => {
  const draws = (chance: Chance) => Array.from({ length: 1000 }, () => chance.draw([0, 1, 9], (weight) => weight));
  const drawn = draws(new Chance(7));
  // Weight 0 is never drawn, and equal seeds give equal draws.
  expect([drawn.includes(0), drawn]).toEqual([false, draws(new Chance(7))]);
  // Weight 9 out of 10 should win about 900 of 1000 draws; one decimal place allows a deviation of
  // 0.05.
  expect(drawn.filter((lot) => lot === 9).length / 1000).toBeCloseTo(0.9, 1);

  const game = new Game();
  const actors: string[] = [];
  onRivalAct(game, 'wave', 60, ({ name }) => actors.push(name));
  await sitDown(game);
  // Lets three minutes pass one at a time and returns the total of acts so far, not those of this
  // wait.
  const wait = () => {
    for (let minute = 0; minute < 3; minute++) {
      game.skip(60);
      game.tick();
    }
    return actors.length;
  };
  letRivalAct(game, 'wave');
  // One permission gives one act, although three minutes pass.
  expect(wait()).toBe(1);
  game.rules(RivalActs).byThemselves = true;
  expect(wait()).toBe(3);
});

test('a new player has little; a late one has every function, and his client follows a skipped day', async () => {
  const fresh = new Game();
  // The kind of start is chosen before the role is created, since the role is made from it.
  fresh.world.choose({ start: 'new' });
  const { player } = await sitDown(fresh);
  expect([player.mainCityLv.value, fresh.state(Bag).props.size]).toEqual([1, 0]);

  const game = await enterWorld({ start: 'late', gm: true });
  const functions = Object.values(rowsOf<{ fun_id: number }>('functionOpen'));
  expect(functions.filter((row) => !SystemOpenManager.getInstance().isSystempOpen(row!.fun_id))).toEqual([]);
  expect(game.texts()).toContain('GM');
  upgrade(game.server, MainCityMapId.WALL);
  const { serverSec } = GameManager.getInstance();
  // The day is skipped on the server; `run` then lets the client catch up. This clock isn't fixed,
  // hence the tolerance of 2 seconds. The wall's job ends within the day, so the client must show
  // the new level.
  game.server.gm('skip days 1');
  await game.run();
  expect(Math.abs(GameManager.getInstance().serverSec - serverSec - DAY)).toBeLessThan(2);
  expect(MainCityManager.getInstance().getBuildLvById(MainCityMapId.WALL)?.level).toBe(15);
});
