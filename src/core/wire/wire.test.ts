/*
 * Runs messages and commands through a GameSocket that is connected to a sandbox Game, and checks
 * both directions of the wire format. Messages go from game.send or game.sendBytes to the
 * listeners, which collect them in heard, while warnings are collected in lines, so a test can
 * tell a quiet read from a troubled one. Commands are compared as hex or read back with sentOf.
 * beforeEach sets all of this up again before each test, so no test sees the messages of another.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import { Game } from '#sandbox/game/Game';
import { encode, make } from '#sandbox/game/records';
import { BaseCmd } from './BaseCmd';
import { BaseMsg } from './BaseMsg';
import { frame } from './frames';
import { GameSocket } from './GameSocket';
import { Int8 } from './Int8';
import { Int16 } from './Int16';
import { Int64 } from './Int64';
import { WireBytes } from './WireBytes';

class HeroMsgVo extends BaseMsg {
  heroId = 0;
  star = new Int8();
}

/**
 * The initial values are the models for reading. A list holds one sample element that tells the
 * kind of its elements; the sample itself doesn't appear in a message that was read.
 */
class M_EVERYTHING extends BaseMsg {
  static readonly MSG = 60001;
  id = new Int64();
  name = '';
  count = 0;
  level = new Int16();
  state = new Int8();
  flag = true;
  hero = new HeroMsgVo();
  heroes = [new HeroMsgVo()];
  rows = [[0]];
  camps = [new Int8()];
  names = [''];
}

class M_TURNED extends BaseMsg {
  static readonly MSG = 60002;
  first = new Int8();
  second = 0;

  /**
   * This list sets the order on the wire, which differs here from the declaration. The 4 bytes of
   * second come before the single byte of first, so first = 1 and second = 2 give 0000000201.
   */
  override initList(): void {
    this.gPropertyList = ['second', 'first'];
  }
}

class HeroCmdVo extends BaseCmd {
  place = new Int8();
  heroId = 0;
}

class C_EVERYTHING extends BaseCmd {
  static readonly CMD = 60001;
  posX = new Int16();
  /**
   * As long as this is undefined, it takes no bytes at all: in the first hex text below, ffffffff
   * of time directly follows fffe of posX.
   */
  propTid: number | undefined = undefined;
  time = 0;
  text = '';
  owner = new Int64();
  hero = new HeroCmdVo();
  list: HeroCmdVo[] = [];
}

let game: Game;
let socket: GameSocket;
let heard: BaseMsg[];
let lines: string[];

beforeEach(async () => {
  forgetSingles();
  game = new Game();
  socket = GameSocket.getInstance();
  // The socket needs the game's open function before connect is called, or it wouldn't reach the
  // sandbox. The await afterwards lets callbacks that are already queued run before the listeners
  // are added.
  socket.open = game.open;
  socket.connect('host', 1);
  await Promise.resolve();
  heard = [];
  lines = [];
  const hear = (message: BaseMsg) => heard.push(message);
  socket.addMsgListener(M_EVERYTHING, hear);
  socket.addMsgListener(M_TURNED, hear);
  // This isn't a spy, since that would store every call, and there are a hundred thousand.
  console.warn = (line) => lines.push(line);
});
/**
 * This is read when the module loads, before the first beforeEach replaces console.warn, so
 * afterEach can put the real function back.
 */
const { warn } = console;
afterEach(() => {
  console.warn = warn;
});

const hex = (bytes: WireBytes) => Buffer.from(bytes.toBytes()).toString('hex');

const everything = {
  id: '123456789012345678',
  name: '赵子龙',
  count: -1,
  level: -2,
  state: 200,
  hero: { heroId: 7, star: 5 },
  heroes: [{ heroId: 8 }, { star: 9 }],
  rows: [[1, 2], [], [3]],
  camps: [1, 2],
  names: ['', 'a'],
};

test('a message comes back as it was sent, field by field', () => {
  game.send(M_EVERYTHING, everything);
  const message = heard[0] as M_EVERYTHING;
  expect([String(message.id), message.name, message.count, message.level.value]).toEqual([
    everything.id,
    '赵子龙',
    -1,
    -2,
  ]);
  // An Int8 is signed, so the 200 that was sent comes back as 200 - 256 = -56.
  expect(message.state).toEqual(new Int8(-56));
  // The flag arrives as undefined instead of the true that the class sets, and this leaves no
  // warning, as the check of lines at the end shows.
  expect(message.flag).toBeUndefined();
  expect(message.hero).toEqual(make(HeroMsgVo, { heroId: 7, star: 5 }));
  // The first hero was sent without a star and the second without an id. Both come back as 0, the
  // value that the class gives them.
  expect(message.heroes.map((h) => [h.heroId, h.star.value])).toEqual([
    [8, 0],
    [0, 9],
  ]);
  expect([message.rows, message.camps.map((c) => c.value), message.names]).toEqual([
    everything.rows,
    [1, 2],
    ['', 'a'],
  ]);

  game.send(M_TURNED, { first: 1, second: 2 });
  expect(heard[1]).toMatchObject({ first: { value: 1 }, second: 2 });
  expect(hex(encode(make(M_TURNED, { first: 1, second: 2 })))).toBe('0000000201');
  expect(lines).toEqual([]);
});

test('a command is written by the kinds of its values', () => {
  const command = new C_EVERYTHING();
  command.posX = new Int16(-2);
  command.time = 4294967295;
  command.text = '城';
  command.owner = new Int64(-3);
  // By field: posX is fffe, propTid is absent, time is ffffffff, text is the byte count 0003 and
  // three UTF-8 bytes, owner has 8 bytes, hero is written in place as 00 and 00000000, and the
  // empty list is just its count 0000.
  expect(hex(command.decodeData())).toBe(
    'fffe ffffffff 0003e59f8e fffffffffffffffd 00 00000000 0000'.replaceAll(' ', ''),
  );

  command.propTid = 5;
  command.list = [new HeroCmdVo(), new HeroCmdVo()];
  command.list[1].heroId = 9;
  socket.sendCmd(C_EVERYTHING.CMD, command);
  // The second argument supplies models for the two fields whose initial values, undefined and an
  // empty list, don't tell their kind. The time of 4294967295 has all 32 bits set and is read back
  // as a signed -1.
  expect(game.sentOf(C_EVERYTHING, { propTid: 0, list: [new HeroCmdVo()] })).toEqual([{ ...command, time: -1 }]);

  class C_FORGOTTEN extends BaseCmd {
    id: number;
  }
  // The id has a value by the time of the call, but its declaration has no initial value. Writing
  // has to fail with an error that names the field, rather than send a command with a gap.
  const forgotten = new C_FORGOTTEN();
  forgotten.id = 1;
  expect(() => forgotten.decodeData()).toThrow('id');
});

test('a list takes at most 32767 elements back', () => {
  const body = new WireBytes();
  // The count is read as a signed short, so 40000 becomes 40000 - 65536 = -25536, and the result
  // is an empty list. When writing, a length of 70000 doesn't fit into 16 bits and has to throw.
  body.writeShort(40000);
  expect(new BaseMsg().decodeProperty([0], new WireBytes(body.toBytes()))).toEqual([]);
  expect(() => new BaseCmd().writeByteArray(Array(70000).fill(0), body)).toThrow(RangeError);
  expect(() => new BaseCmd().writeByteArray('x'.repeat(70000), body)).toThrow(RangeError);
});

test('a message that can not be read leaves one line, and the next one is read', () => {
  const good = encode(make(M_EVERYTHING, everything)).toBytes();
  // Without its first byte, the body of M_EVERYTHING is shifted and ends too early. The same bytes
  // are more than enough for the 5 that M_TURNED needs, so that message is still heard.
  const cut = (bytes: WireBytes) => bytes.writeBytes(good.subarray(1));
  const long = (bytes: WireBytes) => bytes.writeBytes(new Uint8Array([...good, 1]));
  const parts = [frame(M_EVERYTHING.MSG, cut), frame(5), frame(M_EVERYTHING.MSG, long), frame(M_TURNED.MSG, cut)];
  game.sendBytes(new Uint8Array(parts.flatMap((part) => [...part])));
  // This piece ends in the middle of a message. It gives the fifth line, after one for each of the
  // four parts above, and must not spoil the message that is sent next.
  game.sendBytes(parts[0].slice(0, 20));
  // The messages with additional bytes are complete, since all fields that the client knows were read.
  expect(heard.map((m) => m.constructor)).toEqual([M_EVERYTHING, M_TURNED]);
  expect(lines).toHaveLength(5);
  game.send(M_EVERYTHING, everything);
  expect(heard[2]).toEqual(heard[0]);
});

test('a hundred thousand damaged messages neither hang nor crash', () => {
  // The numbers come from a fixed seed, so each run damages the messages in the same way and a
  // failure can be repeated. The product stays below 2 to the power of 53, so it is exact.
  let seed = 1;
  const random = (below: number) => {
    seed = (seed * 48271) % 2147483647;
    return seed % below;
  };
  const good = frame(M_EVERYTHING.MSG, (bytes) => encode(make(M_EVERYTHING, everything), bytes));
  // Stack traces are switched off. They aren't used, and would take half of the time.
  const { stackTraceLimit } = Error;
  Error.stackTraceLimit = 0;
  for (let i = 0; i < 100_000; i++) {
    // About one message in four is cut at a random place. Then up to 5 bytes are overwritten; the
    // check of the length ends the loop for a message that was cut to nothing.
    const bytes = good.slice(0, random(4) ? good.length : random(good.length));
    for (let n = random(6); n > 0 && bytes.length; n--) bytes[random(bytes.length)] = random(256);
    game.sendBytes(bytes);
  }
  Error.stackTraceLimit = stackTraceLimit;
  // Listeners get only complete messages, with the last field too.
  expect(heard.every((m) => !(m instanceof M_EVERYTHING) || Array.isArray(m.names))).toBe(true);
  // The lower bound shows that the damage really reaches the error handling. The upper one allows
  // fewer than two lines per message on average.
  expect(lines.length).toBeGreaterThan(10_000);
  expect(lines.length).toBeLessThan(200_000);
  // Whatever the damaged bytes left behind, a whole message must still be heard exactly once and
  // with the right id.
  const before = heard.length;
  game.send(M_EVERYTHING, everything);
  expect(heard).toHaveLength(before + 1);
  expect(String((heard[before] as M_EVERYTHING).id)).toBe(everything.id);
});
