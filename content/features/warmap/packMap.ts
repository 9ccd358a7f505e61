import { deflateSync } from 'node:zlib';
import { mapConfig } from './land';

/** The resource "map_xx". Unlike the tables' lengths, its own has the high byte first. */
export function packMap(): Buffer {
  const body = Buffer.from(JSON.stringify(mapConfig()));
  const length = Buffer.alloc(4);
  length.writeInt32BE(body.length);
  return deflateSync(Buffer.concat([length, body]));
}
