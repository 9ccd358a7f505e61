import { inflateSync } from 'node:zlib';
import { produce } from '#content/index';

/** What is still being loaded. The clocks of tests stand still until it is there. */
const pending = new Set<Promise<unknown>>();
/**
 * Finished answers by address. Every test's client asks for the same sheets, and preparing them took a quarter of each
 * login.
 */
const produced = new Map<string, ReturnType<typeof produce>>();

/** Answers the client's requests for resources from the sample, without a server. */
export function fetchContent(url: string): Promise<Response> {
  const answer = answerFor(url);
  holdClock(answer);
  return answer;
}

/** Stops the game's time until the answer is there, because it takes real time. */
export function holdClock(answer: Promise<unknown>): void {
  const done = () => void pending.delete(answer);
  pending.add(answer);
  answer.then(done, done);
}

/** Resolves when nothing is being loaded any more, so that a test doesn't depend on how fast this machine draws. */
export async function answered(): Promise<void> {
  do {
    await Promise.allSettled(pending);
    await new Promise(setImmediate);
  } while (pending.size);
}

async function answerFor(url: string): Promise<Response> {
  const [, path = ''] = /resource\/([^?]*)/.exec(url) ?? [];
  if (!produced.has(path)) produced.set(path, produce(path));
  const file = await produced.get(path);
  if (!file) return new Response(null, { status: 404 });
  return new Response(new Uint8Array(file.body), { headers: { 'Content-Type': file.type } });
}

/** The first bytes of a WebP file, "RIFF", and the "X" in "VP8X", the header that some of them have. */
const RIFF = 0x52494646;
const VP8X = 0x58;

// Tests don't look at pictures, only at their sizes.
globalThis.createImageBitmap = async (file: unknown) => {
  const bytes = new DataView(await (file as Blob).arrayBuffer());
  return { ...(bytes.getUint32(0) === RIFF ? webpSize(bytes) : pngSize(bytes)), close() {} };
};

/** Unpacks in one step. Node's own stream works in the background, while the test's clock would run on. */
class Unpacking extends TransformStream<Uint8Array, Uint8Array> {
  constructor() {
    const packed: Uint8Array[] = [];
    super({
      transform: (piece) => void packed.push(piece),
      flush: (out) => out.enqueue(new Uint8Array(inflateSync(Buffer.concat(packed)))),
    });
  }
}
globalThis.DecompressionStream = Unpacking as unknown as typeof DecompressionStream;

function pngSize(bytes: DataView): { width: number; height: number } {
  return { width: bytes.getUint32(16), height: bytes.getUint32(20) };
}

/** A picture with alpha begins with a header of its own. */
function webpSize(bytes: DataView): { width: number; height: number } {
  const at = (offset: number, mask: number) => bytes.getUint32(offset, true) & mask;
  return bytes.getUint8(15) === VP8X
    ? { width: at(24, 0xffffff) + 1, height: at(27, 0xffffff) + 1 }
    : { width: at(26, 0x3fff), height: at(28, 0x3fff) };
}
