import { EndOfBytes } from '#engine/bytes/ByteArray';
import { inflate } from '#engine/bytes/zlib';
import type { Slice } from './Slice';

/** So many packed bytes are unpacked in a few milliseconds, even by a slow phone. */
const PIECE = 16 * 1024;

/** Unpacks a large zlib stream while it is read: all at once would hold up the frames, as would the memory for it. */
export class Unpacker {
  private readonly stream: ReadableStreamDefaultReader<Uint8Array> | null = null;
  /** What is unpacked and not yet read. */
  private ready: Uint8Array = new Uint8Array();
  private position = 0;
  /** How long everything is that was unpacked at one go. */
  private readonly whole: number;

  constructor(
    private readonly packed: Uint8Array<ArrayBuffer>,
    private readonly slice: Slice,
  ) {
    // Older iPhones can't do it by themselves, but are fast enough to do it here at one go.
    if (typeof DecompressionStream === 'undefined') this.ready = inflate(packed);
    else this.stream = this.source().pipeThrough(new DecompressionStream('deflate')).getReader();
    this.whole = this.ready.length;
  }

  /** Which part of the stream is behind us, from 0 to 1. */
  get part(): number {
    return this.stream ? this.position / this.packed.length : 1 - this.ready.length / this.whole;
  }

  /** Whether there is anything left to read; fails when the stream is damaged. */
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
