/*
 * Checks that what `ByteArray` and the zlib functions write can be read back, and that short or
 * damaged input is handled. Reading and writing share one `position`, so the tests set it back
 * before they read. Texts are compared with `TextEncoder` and `TextDecoder`, which are the measure
 * for the hand-written UTF-8 code.
 */
import { expect, test } from 'vitest';
import { ByteArray, EndOfBytes } from './ByteArray';
import { deflate, inflate } from './zlib';

test('numbers and texts come back in either byte order, signed and unsigned', () => {
  for (const littleEndian of [false, true]) {
    const bytes = new ByteArray();
    bytes.littleEndian = littleEndian;
    bytes.writeByte(-2);
    bytes.writeShort(-2);
    bytes.writeInt(-2);
    bytes.writeLong(-2n);
    const size = bytes.writeText('洛阳 city');
    // The list begins with 64 bytes of memory and 26 are used, so the tenth number makes it grow.
    // The reads below also prove that the old bytes were copied.
    for (let i = 0; i < 100; i++) bytes.writeInt(i);
    expect(bytes.length).toBe(15 + 11 + 400);

    bytes.position = 0;
    expect([bytes.readByte(), bytes.readShort(), bytes.readInt(), bytes.readLong()]).toEqual([-2, -2, -2, -2n]);
    expect(bytes.readText(size)).toBe('洛阳 city');
    bytes.position = 0;
    expect([bytes.readUnsignedByte(), bytes.readUnsignedShort(), bytes.readUnsignedInt()]).toEqual([
      0xfe, 0xfffe, 0xfffffffe,
    ]);
    // The position is 7 here, after 1 + 2 + 4 bytes, which is where the long begins.
    expect(bytes.readUnsignedLong()).toBe(0xfffffffffffffffen);
    bytes.position = bytes.length - 4;
    expect(bytes.readInt()).toBe(99);
  }
  const big = new ByteArray(new Uint8Array([0, 1, 2, 3, 4, 5, 6, 7]));
  expect([big.readShort(), big.readShort()]).toEqual([1, 0x0203]);
  big.littleEndian = true;
  big.position = 0;
  expect(big.readLong()).toBe(0x0706050403020100n);
});

test('texts are the same UTF-8 that browsers write, and damaged ones are read as browsers do', () => {
  const texts = ['', 'a', '赵子龙', 'é', '，', '😀x', 'a\ud800', '\uffff', '将军'.repeat(30), 'naïve 城'.repeat(9)];
  for (const text of texts) {
    const bytes = new ByteArray();
    const size = bytes.writeText(text);
    const expected = new TextEncoder().encode(text);
    expect(bytes.toBytes()).toEqual(expected);
    // The shorter ends can cut a character in two. For the empty text, `size - 1` is −1, which
    // `readText` would refuse.
    for (const end of [size, size - 1, size >> 1]) {
      if (end < 0) continue;
      bytes.position = 0;
      expect(bytes.readText(end)).toBe(new TextDecoder().decode(expected.subarray(0, end)));
    }
  }
  // The first two have a bad second or third byte, and the last encodes half of a surrogate pair.
  // `readShort` returns null for each, so the decoder takes over.
  for (const damaged of [
    [0xe4, 0x41, 0x80],
    [0xe4, 0x80, 0xc0, 0x41],
    [0xed, 0xa0, 0x80],
  ]) {
    const bytes = new Uint8Array(damaged);
    expect(new ByteArray(bytes).readText(bytes.length)).toBe(new TextDecoder().decode(bytes));
  }
});

test('a read past the end throws and moves nothing', () => {
  // The array is a part of a longer buffer. The rest of the buffer must not be read.
  const bytes = new ByteArray(new Uint8Array(16).subarray(2, 5));
  bytes.readByte();
  const reads = [
    () => bytes.readInt(),
    () => bytes.readLong(),
    () => bytes.readBytes(3),
    () => bytes.readText(3),
    () => bytes.readText(-1),
  ];
  for (const read of reads) expect(read).toThrow(EndOfBytes);
  expect([bytes.position, bytes.bytesAvailable]).toEqual([1, 2]);
  // An empty list has memory, but its length of 0 is what counts.
  expect(() => new ByteArray().readByte()).toThrow(EndOfBytes);
});

test('a packed text comes back, a damaged stream is refused', () => {
  const text = '将军'.repeat(5000);
  const packed = deflate(new TextEncoder().encode(text));
  expect(packed.length).toBeLessThan(200);
  expect(new TextDecoder().decode(inflate(packed))).toBe(text);
  const flipped = packed.slice();
  // This byte belongs to the checksum, so the data still unpacks and only the comparison in
  // `inflate` can fail.
  flipped[flipped.length - 1] ^= 1;
  for (const broken of [flipped, packed.subarray(0, 40), packed.subarray(0, 0)]) {
    expect(() => inflate(broken)).toThrow();
  }
});
