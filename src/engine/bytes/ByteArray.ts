import { readUtf8, writeUtf8 } from './utf8';

/** Thrown by a read beyond the end. The position doesn't change then. */
export class EndOfBytes extends RangeError {
  override name = 'EndOfBytes';
}

/** A list of bytes with a position for reading and writing. It grows when something is written beyond its end. */
export class ByteArray {
  /** The byte order of numbers. The default is big-endian. */
  littleEndian = false;
  /** Where the next read or write begins. */
  position = 0;
  private bytes: Uint8Array;
  private view: DataView;
  private end: number;

  /** Uses the given bytes without copying them. Without an argument, the list is empty. */
  constructor(source?: Uint8Array) {
    this.bytes = source ?? new Uint8Array(64);
    this.view = viewOf(this.bytes);
    this.end = source?.length ?? 0;
  }

  get length(): number {
    return this.end;
  }

  /** The number of bytes that can still be read. */
  get bytesAvailable(): number {
    return Math.max(0, this.end - this.position);
  }

  /** Removes all bytes, but keeps the memory for the next ones. */
  clear(): void {
    this.position = 0;
    this.end = 0;
  }

  /** Returns all bytes without copying them. The result is valid until the next write. */
  toBytes(): Uint8Array {
    return this.bytes.subarray(0, this.end);
  }

  readByte(): number {
    return this.view.getInt8(this.take(1));
  }

  readUnsignedByte(): number {
    return this.view.getUint8(this.take(1));
  }

  readShort(): number {
    return this.view.getInt16(this.take(2), this.littleEndian);
  }

  readUnsignedShort(): number {
    return this.view.getUint16(this.take(2), this.littleEndian);
  }

  readInt(): number {
    return this.view.getInt32(this.take(4), this.littleEndian);
  }

  readUnsignedInt(): number {
    return this.view.getUint32(this.take(4), this.littleEndian);
  }

  readLong(): bigint {
    return BigInt.asIntN(64, this.readUnsignedLong());
  }

  readUnsignedLong(): bigint {
    const at = this.take(8);
    // The number is read in two halves, since Safari 14 knows BigInt, but not `DataView.getBigUint64`.
    const first = BigInt(this.view.getUint32(at, this.littleEndian));
    const second = BigInt(this.view.getUint32(at + 4, this.littleEndian));
    return this.littleEndian ? (second << 32n) | first : (first << 32n) | second;
  }

  /** Reads the next bytes without copying them. */
  readBytes(count: number): Uint8Array {
    const at = this.take(count);
    return this.bytes.subarray(at, at + count);
  }

  /** Reads a UTF-8 text with this number of bytes. */
  readText(byteCount: number): string {
    const at = this.take(byteCount);
    return readUtf8(this.bytes, at, at + byteCount);
  }

  /** Writes the lowest 8 bits of a number. So this works for signed and unsigned numbers, like all write methods. */
  writeByte(value: number): void {
    const at = this.make(1);
    this.view.setInt8(at, value);
  }

  writeShort(value: number): void {
    const at = this.make(2);
    this.view.setInt16(at, value, this.littleEndian);
  }

  writeUnsignedShort(value: number): void {
    this.writeShort(value);
  }

  writeInt(value: number): void {
    const at = this.make(4);
    this.view.setInt32(at, value, this.littleEndian);
  }

  writeUnsignedInt(value: number): void {
    this.writeInt(value);
  }

  writeLong(value: bigint): void {
    const at = this.make(8);
    const high = Number(BigInt.asIntN(32, value >> 32n));
    const low = Number(BigInt.asIntN(32, value));
    this.view.setInt32(at, this.littleEndian ? low : high, this.littleEndian);
    this.view.setInt32(at + 4, this.littleEndian ? high : low, this.littleEndian);
  }

  writeBytes(source: Uint8Array): void {
    const at = this.make(source.length);
    this.bytes.set(source, at);
  }

  /** Writes a text as UTF-8, without its length. Returns the number of bytes. */
  writeText(text: string): number {
    this.reserve(text.length * 3);
    const size = writeUtf8(text, this.bytes, this.position) - this.position;
    this.make(size);
    return size;
  }

  /**
   * Moves the position behind the next bytes, and returns the old position. Throws if there aren't enough bytes, or if
   * the count is negative, as in damaged files.
   */
  private take(count: number): number {
    const at = this.position;
    if (!(count >= 0 && at >= 0 && at + count <= this.end)) {
      throw new EndOfBytes(`${count} bytes wanted at ${at} of ${this.end}`);
    }
    this.position = at + count;
    return at;
  }

  /**
   * Makes room for the next bytes, moves the position behind them, and returns the old position. This may replace
   * `bytes` and `view`, so read those afterwards.
   */
  private make(count: number): number {
    this.reserve(count);
    const at = this.position;
    this.position = at + count;
    if (this.position > this.end) this.end = this.position;
    return at;
  }

  private reserve(count: number): void {
    const needed = this.position + count;
    if (needed <= this.bytes.length) return;
    const grown = new Uint8Array(Math.max(needed, this.bytes.length * 2));
    grown.set(this.toBytes());
    this.bytes = grown;
    this.view = viewOf(grown);
  }
}

function viewOf(bytes: Uint8Array): DataView {
  return new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
}
