import { WireBytes } from './WireBytes';

/** The id of what follows takes 16 bits, the length of its body 32. */
const HEAD = 6;

type WriteBody = (bytes: WireBytes) => void;

/** A command or message as it is sent: its id, the length of its body, the body. Uses the given memory, if any. */
export function frame(id: number, writeBody?: WriteBody | null, bytes = new WireBytes()): Uint8Array {
  bytes.clear();
  bytes.writeUnsignedShort(id);
  bytes.writeUnsignedInt(0);
  writeBody?.(bytes);
  bytes.position = 2;
  bytes.writeUnsignedInt(bytes.length - HEAD);
  return bytes.toBytes();
}

/**
 * Hands on, one by one, what arrived together. The reader gets the body and has nothing to fear from damage
 * in it: the next one begins where the length says. Returns false when the last one is cut.
 */
export function readFrames(data: Uint8Array, read: (id: number, body: WireBytes) => void): boolean {
  const bytes = new WireBytes(data);
  while (bytes.bytesAvailable >= HEAD) {
    const id = bytes.readUnsignedShort();
    const length = bytes.readUnsignedInt();
    if (length > bytes.bytesAvailable) return false;
    read(id, new WireBytes(bytes.readBytes(length)));
  }
  return bytes.bytesAvailable === 0;
}
