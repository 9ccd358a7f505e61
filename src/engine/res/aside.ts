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

/** As text, since a worker can't be made from a file on another server, and the client may come from one. */
const PROGRAM = `const fetchWhole = ${fetchWhole};
const fetching = new Map();
const tasks = {
  async fetch(job, { url, cache }, base) {
    fetching.set(job, new AbortController());
    let told = Date.now();
    const heard = () => {
      if (Date.now() - told < 1000) return;
      told = Date.now();
      postMessage({ job });
    };
    const { signal } = fetching.get(job);
    const answer = await fetchWhole(new URL(url, base).href, { signal, cache }, heard);
    postMessage({ job, result: answer.ok ? await answer.blob() : null });
  },
  async unpack(job, file) {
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
    postMessage({ job, result: { bytes: new Uint8Array(data.buffer), width, height } }, [data.buffer]);
  },
};
async function work({ job, task, input }, base) {
  try {
    if (task) await tasks[task](job, input, base);
    else if (fetching.has(job)) fetching.get(job).abort();
  } catch (error) {
    postMessage({ job, result: null });
  }
  fetching.delete(job);
}
onmessage = ({ data: { orders, base } }) => {
  for (const order of orders) work(order, base);
};`;

type Task = 'fetch' | 'unpack';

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
    for (const { done } of this.jobs.values()) done(null);
    this.jobs.clear();
  }
}

/** Lets the other thread begin with what a frame has asked for while that frame is still being drawn. */
export function sendAside(): void {
  single(Thread).send();
}

/**
 * Like `fetchWhole`, whose mere call takes a tenth of a phone's frame. What the other thread doesn't get is asked for from
 * here: a host may serve its files to the page alone, and the caller wants to know what went wrong.
 */
export async function fetchAside(url: string, options: FetchOptions, heard: () => void): Promise<Response> {
  const { signal, cache } = options;
  const file = await single(Thread).run<Blob>('fetch', { url, cache }, signal, heard);
  return file ? new Response(file) : fetchWhole(url, options, heard);
}

/**
 * The pixels of a picture file; null where no other thread can make them. A picture that the browser has decoded is
 * still converted while it is uploaded, in our thread, which takes many times as long as the upload.
 */
export function unpackAside(file: Blob): Promise<Pixels | null> {
  return single(Thread).run<Pixels>('unpack', file);
}
