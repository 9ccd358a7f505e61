import { WireBytes } from './WireBytes';

/** The size of the head: 2 bytes for the id and 4 for the length of the body. */
const HEAD = 6;

type WriteBody = (bytes: WireBytes) => void;

/** Writes a command or message as it is sent: the id, the length of the body, and the body. */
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
 * Divides received data into messages and passes each to `read`. If a body is damaged, the next message is read
 * correctly all the same, since its start is known from the length. Returns false if the last message is incomplete.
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
