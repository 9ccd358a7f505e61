import { unzlibSync, zlibSync } from 'fflate';

/** Unpacks a zlib stream. Throws if it is incomplete or damaged. */
export function inflate(packed: Uint8Array): Uint8Array {
  const bytes = unzlibSync(packed);
  // The library doesn't check the checksum at the end of the stream, so this is done here.
  const end = packed.length - 4;
  const expected = new DataView(packed.buffer, packed.byteOffset + end, 4).getUint32(0);
  if (adler32(bytes) !== expected) throw new Error('damaged zlib stream');
  return bytes;
}

/** Packs bytes as a zlib stream. */
export function deflate(bytes: Uint8Array): Uint8Array {
  return zlibSync(bytes);
}

function adler32(bytes: Uint8Array): number {
  let a = 1;
  let b = 0;
  for (let at = 0; at < bytes.length; ) {
    // After more bytes than this, the sums would need more than 31 bits, which makes the calculation slow.
    const stop = Math.min(at + 3800, bytes.length);
    for (; at < stop; at++) {
      a += bytes[at];
      b += a;
    }
    a %= 65521;
    b %= 65521;
  }
  return ((b << 16) | a) >>> 0;
}
