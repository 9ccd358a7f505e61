/*
 * Compares the client's decoding of packed tables with a bare inflate and `JSON.parse` of the same
 * bytes, and measures how long the client's work holds the thread. `table` and `pack` create the
 * input once. Each run then decodes it both ways, so both sides of the ratio do the same work
 * under similar conditions. The slices of all runs are pooled for the second result.
 */
import { readTables } from '#core/config/readTables';
import { forgetSingles } from '#engine/base/single';
import { ByteArray } from '#engine/bytes/ByteArray';
import { deflate } from '#engine/bytes/zlib';
import { Clock } from '#engine/time/Clock';

const SIZE = 20_000_000;
const ROWS = 500;
const RUNS = 5;
const SHARE = 'decoding 20 MB of tables, against the bare inflate and JSON.parse';
const SLICE = 'milliseconds for which that usually holds the thread';

/** A slice of the work lasts 30 ms, but may finish the table that it has begun. */
export const limits = { [SHARE]: 1.15, [SLICE]: 45 };
export const isSlowed = true;

const NAME = 'hero.json';
/**
 * The bytes before each body: a short for the name's length, the name and an int for the body's
 * length, so 2 + 9 + 4 = 15. The name is plain ASCII, so its length in characters is also its
 * length in bytes.
 */
const HEADER = 2 + NAME.length + 4;

export async function measure(): Promise<Record<string, number>> {
  const body = new TextEncoder().encode(JSON.stringify(table()));
  const packed = pack(body);
  const bare: number[] = [];
  const ours: number[] = [];
  const slices: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    bare.push(await decodeBare(packed, HEADER + body.length));
    const times = await decode(packed);
    ours.push(times.reduce((sum, time) => sum + time));
    slices.push(...times);
  }
  slices.sort((a, b) => a - b);
  // The best time of each, since other work on the machine has disturbed it least.
  return { [SHARE]: Math.min(...ours) / Math.min(...bare), [SLICE]: slices[slices.length >> 1] };
}

function table(): Record<number, unknown> {
  const names = '攻击防御兵力速度洛阳城池联盟国战武将装备强化精炼星级觉醒技能';
  // Everything follows from the id, so each run gets equal data. Row 1, for example, has type 1,
  // cost 48271 and a description that starts at character 7.
  const row = (id: number) => ({
    name: names.slice(id % 20, (id % 20) + 4),
    desc: names.repeat(2).slice((id * 7) % 30),
    type: id % 7,
    cost: (id * 48271) % 99991,
    award: [
      [100000 + (id % 60), id % 90],
      [100100 + (id % 70), 1],
    ],
    param: `${id},${id * 3}`,
  });
  return Object.fromEntries(Array.from({ length: ROWS }, (_, id) => [id + 1, row(id)]));
}

function pack(body: Uint8Array): Uint8Array<ArrayBuffer> {
  const bytes = new ByteArray();
  bytes.littleEndian = true;
  // Repeats the same entry until the unpacked size reaches 20 MB. The last entry is written whole,
  // so the result can be slightly longer.
  while (bytes.length < SIZE) {
    bytes.writeShort(NAME.length);
    bytes.writeText(NAME);
    bytes.writeInt(body.length);
    bytes.writeBytes(body);
  }
  return new Uint8Array(deflate(bytes.toBytes()));
}

async function decodeBare(packed: Uint8Array<ArrayBuffer>, size: number): Promise<number> {
  const start = performance.now();
  const stream = new Blob([packed]).stream().pipeThrough(new DecompressionStream('deflate'));
  const bytes = new Uint8Array(await new Response(stream).arrayBuffer());
  const decoder = new TextDecoder();
  // Every entry has the same size, so fixed steps find them without reading the headers.
  for (let at = 0; at < bytes.length; at += size) JSON.parse(decoder.decode(bytes.subarray(at + HEADER, at + size)));
  return performance.now() - start;
}

/** Decodes as the client does, but without the pauses. Returns how long each slice has held the thread. */
async function decode(packed: Uint8Array<ArrayBuffer>): Promise<number[]> {
  forgetSingles();
  const clock = Clock.getInstance();
  clock.follow(() => performance.now());
  let done = false;
  const tables: unknown[] = [];
  const reading = readTables(packed, (_, table) => tables.push(table)).then(() => {
    done = true;
  });
  const { port1, port2 } = new MessageChannel();
  const times: number[] = [];
  while (!done) {
    const start = performance.now();
    clock.advance(1000);
    // A message comes back as a new task, so waiting promises can go on before the slice ends.
    // Nested timers would add the browser's minimum delay to the times.
    await new Promise((go) => {
      port1.onmessage = go;
      port2.postMessage(null);
    });
    times.push(performance.now() - start);
  }
  await reading;
  return times;
}
