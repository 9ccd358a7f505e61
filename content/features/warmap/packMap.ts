import { deflateSync } from 'node:zlib';
import { mapConfig } from './land';

/** The resource "map_xx". Its length begins with the high byte, unlike the lengths in the tables. */
export function packMap(): Buffer {
  const body = Buffer.from(JSON.stringify(mapConfig()));
  const length = Buffer.alloc(4);
  length.writeInt32BE(body.length);
  return deflateSync(Buffer.concat([length, body]));
}
