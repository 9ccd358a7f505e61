// Loads and unpacks pictures in a worker, so that the game runs smoothly meanwhile, for example while the player drags
// a map.
import { single } from '../base/single';
import { fetchWhole } from '../net/fetchWhole';
import type { FetchOptions } from './Downloads';

/**
 * The pixels of a picture as the graphics card needs them: four bytes for each pixel, with the colours multiplied by
 * alpha.
 */
export interface Pixels {
  readonly bytes: Uint8Array;
  readonly width: number;
  readonly height: number;
}

/** A picture file with its pixels. They are null if the worker couldn't unpack it. */
export interface PictureFile {
  readonly file: Blob;
  readonly pixels: Pixels | null;
}

/**
 * The code of the worker. It is a text, since a browser doesn't start a worker from a file on another server, and the
 * client may be on one.
 */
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

/** A message to the worker. Without a task, it cancels the job. */
interface Order {
  readonly job: number;
  readonly task?: Task;
  readonly input?: Input;
}

type Input = Blob | { readonly url: string; readonly cache: RequestCache };

interface Job {
  readonly done: (result: null) => void;
  /** Called regularly while a file is being downloaded. */
  readonly heard?: () => void;
}

class Thread {
  /** Whether the worker has already downloaded a file successfully. */
  isServed = false;
  private readonly jobs = new Map<number, Job>();
  private lastJob = 0;
  private orders: Order[] = [];
  private worker = this.start();

  /** Runs a task in the worker. The result is null if the task has failed, or if there is no worker. */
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

  /**
   * Collects orders and sends them in one message, since each message takes time, whatever its length. For example, a
   * line of a list requests several pictures at once.
   */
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
      // Some hosts don't support workers or forbid them.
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

/** Sends the collected orders at once, so that the worker can begin while the frame is still being drawn. */
export function sendAside(): void {
  single(Thread).send();
}

/**
 * Downloads and unpacks a picture in the worker. Even the call of `fetch` alone would take a tenth of a frame on a
 * phone. If the server refuses the file, the result is the HTTP status. It is null if the page has to download the file
 * itself, because there is no worker, or because the host gives files only to the page.
 */
export async function loadAside(
  url: string,
  { signal, cache }: FetchOptions,
  heard: () => void,
): Promise<PictureFile | { status: number } | null> {
  const thread = single(Thread);
  const found = await thread.run<PictureFile | { status: number }>('load', { url, cache }, signal, heard);
  if (found && 'file' in found) thread.isServed = true;
  // If the worker has never downloaded a file, the host may refuse all its requests. Then the page tries it.
  if (!thread.isServed) return null;
  if (!found) throw new Error('no answer');
  return found;
}

/**
 * Unpacks a picture file in the worker. Null if there is no worker. Without this, the browser would convert the picture
 * during the upload, in the main thread, which takes much longer than the upload itself.
 */
export function unpackAside(file: Blob): Promise<Pixels | null> {
  return single(Thread).run<Pixels>('unpack', file);
}
