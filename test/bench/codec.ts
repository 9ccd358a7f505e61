/*
 * Times the wire format in both directions: reading one big message and writing one small command.
 * The classes belong to this bench and describe their fields by the initial values. The tiles are
 * made and encoded before the clock runs, so the first figure is for decoding alone.
 */
import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { frame } from '#core/wire/frames';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { WireBytes } from '#core/wire/WireBytes';
import { encode, make } from '#sandbox/game/records';
import { timeRuns } from '#test/game/phonePace';

/**
 * Has the 25 fields that the text of the limit names, so both have to change together.
 */
class TileVo extends BaseMsg {
  posX = new Int16();
  posY = new Int16();
  type = new Int8();
  level = new Int16();
  userId = new Int64();
  userName = '';
  camp = new Int8();
  isHigher = new Int8();
  truceTime = 0;
  mapName = '';
  mapState = new Int8();
  declareCamp = [new Int8()];
  newlyUserId = new Int64();
  cityDefense = 0;
  wallLv = new Int16();
  unionName = '';
  massTime = 0;
  leftCount = new Int8();
  callId = new Int64();
  callEndTime = 0;
  liveTime = 0;
  bornTime = 0;
  leftHp = 0;
  bossId = 0;
  skin = new Int16();
}

class M_TILES extends BaseMsg {
  /**
   * The one tile in the list shows of what type its elements are.
   */
  tiles = [new TileVo()];
}

/**
 * Its ten fields already hold their values, so a new command can be encoded without being filled
 * first.
 */
class C_TEN_FIELDS extends BaseCmd {
  posX = new Int16(100);
  posY = new Int16(200);
  type = new Int8(3);
  time = 1700000000;
  name = '赵子龙';
  owner = new Int64(1234567890123);
  count = 5;
  heroes = [1, 2, 3, 4, 5, 6];
  flag = new Int8(1);
  site = 'web';
}

/** Milliseconds. */
export const limits = {
  'decoding 400 map tiles of 25 fields': 2,
  'encoding a command of ten fields': 0.01,
};

export function measure(): Record<keyof typeof limits, number> {
  const tile = {
    userId: '123456789012345',
    userName: '赵子龙12',
    mapName: '洛阳',
    unionName: '蜀汉',
    declareCamp: [1, 2],
    bornTime: 1700000000,
  };
  // The tiles differ only in `posX`, from 0 to 399. Fields that `tile` doesn't name keep their
  // initial values, but are still encoded and read.
  const body = encode(make(M_TILES, { tiles: Array.from({ length: 400 }, (_, posX) => ({ ...tile, posX })) }));
  const bytes = body.toBytes();
  // One buffer serves all 5000 runs, so that making it isn't timed. Each decoding, however, gets a
  // new reader over the same bytes, to begin at their start.
  const out = new WireBytes();
  return {
    'decoding 400 map tiles of 25 fields': timeRuns(20, () => new M_TILES().parseData(new WireBytes(bytes))),
    'encoding a command of ten fields': timeRuns(5000, () =>
      frame(1, (body) => new C_TEN_FIELDS().decodeData(body), out),
    ),
  };
}
