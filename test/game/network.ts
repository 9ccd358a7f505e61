import { inflateSync } from 'node:zlib';
import { produce } from '#content/index';

/** What the clocks of tests wait for. */
const pending = new Set<Promise<unknown>>();
/** Every test's client asks for the same sheets, and finding their recipes was a quarter of each login. */
const produced = new Map<string, ReturnType<typeof produce>>();

/** Answers the client's requests for resources from the sample, without a server. */
export function fetchContent(url: string): Promise<Response> {
  const answer = answerFor(url);
  holdClock(answer);
  return answer;
}

/** For what takes real time: the game's own stands still until it is there. */
export function holdClock(answer: Promise<unknown>): void {
  const done = () => void pending.delete(answer);
  pending.add(answer);
  answer.then(done, done);
}

/** Resolves when nothing is on its way, so that how fast this machine draws has no part in a test. */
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

/** How a WebP file begins, and the last letter of its first part if that is the header. */
const RIFF = 0x52494646;
const VP8X = 0x58;

// Nobody looks at the pictures here; what counts is how large they are.
globalThis.createImageBitmap = async (file: unknown) => {
  const bytes = new DataView(await (file as Blob).arrayBuffer());
  return { ...(bytes.getUint32(0) === RIFF ? webpSize(bytes) : pngSize(bytes)), close() {} };
};

/** Unpacks at one go: Node's own works beside the test, whose clock would run ahead of it. */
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
