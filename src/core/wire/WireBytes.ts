/*
 * Adds wrapped integers and length-prefixed texts to the engine's byte array, all at its one
 * moving position, so values must be read in the order of writing.
 */
import { ByteArray } from '#engine/bytes/ByteArray';
import { Int8 } from './Int8';
import { Int16 } from './Int16';
import { Int64 } from './Int64';

/** Bytes in the game server's format: numbers are big-endian, and each text begins with its length. */
export class WireBytes extends ByteArray {
  readInt8(): Int8 {
    return new Int8(this.readByte());
  }

  readInt16(): Int16 {
    return new Int16(this.readShort());
  }

  readInt64(): Int64 {
    // The high half comes first on the wire, but the constructor takes it last.
    const high = this.readInt();
    return new Int64(this.readUnsignedInt(), high);
  }

  writeInt64(value: Int64): void {
    this.writeInt(value.high);
    this.writeUnsignedInt(value.low);
  }

  readString(): string {
    return this.readText(this.readUnsignedShort());
  }

  writeString(text: string): void {
    const start = this.position;
    // Holds the place of the length, which is known only once the text is encoded.
    this.writeUnsignedShort(0);
    const size = this.writeText(text);
    if (size > 0xffff) throw new RangeError(`a text of ${size} bytes is too long to send`);
    const end = this.position;
    this.position = start;
    this.writeUnsignedShort(size);
    // Without this, the next write would overwrite the text.
    this.position = end;
  }
}
