import { EndOfBytes } from '#engine/bytes/ByteArray';
import { inflate } from '#engine/bytes/zlib';
import type { Slice } from './Slice';

/** The size of the packed parts. Even a slow phone unpacks one in a few milliseconds. */
const PIECE = 16 * 1024;

/**
 * Unpacks a large zlib stream bit by bit while it is read. Unpacking everything at once would block the frames and need
 * much memory.
 */
export class Unpacker {
  private readonly stream: ReadableStreamDefaultReader<Uint8Array> | null = null;
  /** The bytes that are unpacked but not read yet. */
  private ready: Uint8Array = new Uint8Array();
  private position = 0;
  /** The length of all data, if it was unpacked at once. */
  private readonly whole: number;

  constructor(
    private readonly packed: Uint8Array<ArrayBuffer>,
    private readonly slice: Slice,
  ) {
    // Older iPhones have no `DecompressionStream`, but are fast enough to unpack everything at once.
    if (typeof DecompressionStream === 'undefined') this.ready = inflate(packed);
    else this.stream = this.source().pipeThrough(new DecompressionStream('deflate')).getReader();
    this.whole = this.ready.length;
  }

  /** The share of the stream that was read, from 0 to 1. */
  get part(): number {
    return this.stream ? this.position / this.packed.length : 1 - this.ready.length / this.whole;
  }

  /** Whether there is more to read. Rejects if the stream is damaged. */
  async hasMore(): Promise<boolean> {
    while (!this.ready.length) {
      await this.slice.next();
      const next = await this.stream?.read();
      if (!next?.value) return false;
      this.ready = next.value;
    }
    return true;
  }

  async read(size: number): Promise<Uint8Array> {
    if (size < 0) throw new EndOfBytes(`${size} bytes wanted`);
    const parts: Uint8Array[] = [];
    for (let missing = size; missing > 0; ) {
      if (!(await this.hasMore())) throw new EndOfBytes(`${missing} bytes are missing`);
      const part = this.ready.subarray(0, missing);
      this.ready = this.ready.subarray(part.length);
      missing -= part.length;
      parts.push(part);
    }
    return parts.length === 1 ? parts[0] : join(parts, size);
  }

  private source(): ReadableStream<BufferSource> {
    return new ReadableStream({
      pull: (controller) => {
        const { position, packed } = this;
        if (position === packed.length) return controller.close();
        this.position = Math.min(position + PIECE, packed.length);
        controller.enqueue(packed.subarray(position, this.position));
      },
    });
  }
}

function join(parts: readonly Uint8Array[], size: number): Uint8Array {
  const bytes = new Uint8Array(size);
  let at = 0;
  for (const part of parts) {
    bytes.set(part, at);
    at += part.length;
  }
  return bytes;
}
