// What it takes to get a picture, done in another thread: pictures come while the player drags a map.
import { single } from '../base/single';
import { fetchWhole } from '../net/fetchWhole';
import type { FetchOptions } from './Downloads';

/** A picture as the graphics card takes it: four bytes a pixel, the colours multiplied by alpha. */
export interface Pixels {
  readonly bytes: Uint8Array;
  readonly width: number;
  readonly height: number;
}

/** A file, with its pixels unless nothing could be made of it. */
export interface PictureFile {
  readonly file: Blob;
  readonly pixels: Pixels | null;
}

/** As text, since a worker can't be made from a file on another server, and the client may come from one. */
const PROGRAM = `const fetchWhole = ${fetchWhole};
const fetching = new Map();
const tasks = {
  async load(job, { url, cache }, base) {
    fetching.set(job, new AbortController());
    let told = Date.now();
    const heard = () => {
      if (Date.now() - told < 1000) return;
      told = Date.now();
      postMessage({ job });
    };
    const { signal } = fetching.get(job);
    const answer = await fetchWhole(new URL(url, base).href, { signal, cache }, heard);
    if (!answer.ok) return { status: answer.status };
    const file = await answer.blob();
    return { file, pixels: await unpack(file).catch(() => null) };
  },
  unpack: (job, file) => unpack(file),
};
async function unpack(file) {
  const picture = await createImageBitmap(file);
  const { width, height } = picture;
  const pen = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true });
  pen.drawImage(picture, 0, 0);
  picture.close();
  const { data } = pen.getImageData(0, 0, width, height);
  for (let at = 0; at < data.length; at += 4) {
    if (data[at + 3] === 255) continue;
    const alpha = data[at + 3] / 255;
    data[at] *= alpha;
    data[at + 1] *= alpha;
    data[at + 2] *= alpha;
  }
  return { bytes: new Uint8Array(data.buffer), width, height };
}
async function work({ job, task, input }, base) {
  try {
    if (task) {
      const result = await tasks[task](job, input, base);
      const { bytes } = result.pixels || result;
      postMessage({ job, result }, bytes ? [bytes.buffer] : []);
    } else if (fetching.has(job)) fetching.get(job).abort();
  } catch (error) {
    postMessage({ job, result: null });
  }
  fetching.delete(job);
}
onmessage = ({ data: { orders, base } }) => {
  for (const order of orders) work(order, base);
};`;

type Task = 'load' | 'unpack';

/** Without a task it calls the job off. */
interface Order {
  readonly job: number;
  readonly task?: Task;
  readonly input?: Input;
}

type Input = Blob | { readonly url: string; readonly cache: RequestCache };

interface Job {
  readonly done: (result: null) => void;
  /** Called now and then while a file comes. */
  readonly heard?: () => void;
}

class Thread {
  /** It has got a file by itself. */
  isServed = false;
  private readonly jobs = new Map<number, Job>();
  private lastJob = 0;
  private orders: Order[] = [];
  private worker = this.start();

  /** Null when it has failed, or there is no other thread. */
  run<Result>(task: Task, input: Input, signal?: AbortSignal, heard?: () => void): Promise<Result | null> {
    return new Promise((done) => {
      if (!this.worker) return done(null);
      const job = ++this.lastJob;
      this.jobs.set(job, { done, heard });
      this.order({ job, task, input });
      signal?.addEventListener('abort', () => this.order({ job }));
    });
  }

  send(): void {
    const { orders } = this;
    if (!orders.length) return;
    this.orders = [];
    try {
      this.worker?.postMessage({ orders, base: document.baseURI });
    } catch {
      this.giveUp();
    }
  }

  /** A line of a list asks for several pictures at once, and it is the message that costs, not its length. */
  private order(order: Order): void {
    if (this.orders.push(order) === 1) void Promise.resolve().then(() => this.send());
  }

  private start(): Worker | null {
    if (!('OffscreenCanvas' in globalThis)) return null;
    try {
      const worker = new Worker(URL.createObjectURL(new Blob([PROGRAM], { type: 'text/javascript' })));
      worker.onmessage = ({ data: { job, result } }) => {
        const known = this.jobs.get(job);
        if (result === undefined) {
          known?.heard?.();
          return;
        }
        known?.done(result);
        this.jobs.delete(job);
      };
      worker.onerror = worker.onmessageerror = () => this.giveUp();
      return worker;
    } catch {
      // Some hosts have no workers, or forbid them.
      return null;
    }
  }

  private giveUp(): void {
    this.worker?.terminate();
    this.worker = null;
    this.isServed = false;
    for (const { done } of this.jobs.values()) done(null);
    this.jobs.clear();
  }
}

/** Lets the other thread begin with what a frame has asked for while that frame is still being drawn. */
export function sendAside(): void {
  single(Thread).send();
}

/**
 * Fetches and unpacks a picture, or gives the status with which the server has refused it; the mere call of `fetch` takes
 * a tenth of a phone's frame. Null where the page has to ask by itself: there is no other thread, or the host serves its
 * files to the page alone.
 */
export async function loadAside(
  url: string,
  { signal, cache }: FetchOptions,
  heard: () => void,
): Promise<PictureFile | { status: number } | null> {
  const thread = single(Thread);
  const found = await thread.run<PictureFile | { status: number }>('load', { url, cache }, signal, heard);
  if (found && 'file' in found) thread.isServed = true;
  // Until then a failure may mean that it is never served.
  if (!thread.isServed) return null;
  if (!found) throw new Error('no answer');
  return found;
}

/**
 * The pixels of a picture file; null where no other thread can make them. A picture that the browser has decoded is
 * still converted while it is uploaded, in our thread, which takes many times as long as the upload.
 */
export function unpackAside(file: Blob): Promise<Pixels | null> {
  return single(Thread).run<Pixels>('unpack', file);
}
