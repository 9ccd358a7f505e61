import { ByteArray } from '#engine/bytes/ByteArray';
import { Int64 } from './Int64';

/** Bytes as the game server writes them: big-endian, each text with its length in front. */
export class WireBytes extends ByteArray {
  readInt64(): Int64 {
    const high = this.readInt();
    return new Int64(this.readUnsignedInt(), high);
  }

  writeInt64(value: Int64): void {
    this.writeInt(value.high);
    this.writeInt(value.low);
  }

  readString(): string {
    return this.readText(this.readUnsignedShort());
  }

  writeString(text: string): void {
    const start = this.position;
    this.writeShort(0);
    const size = this.writeText(text);
    if (size > 0xffff) throw new RangeError(`a text of ${size} bytes is too long to send`);
    const end = this.position;
    this.position = start;
    this.writeShort(size);
    this.position = end;
  }
}
