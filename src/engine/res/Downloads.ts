import { fetchWhole } from '../net/fetchWhole';
import { Clock } from '../time/Clock';
import { loadAside, type PictureFile } from './aside';

/** The largest number of downloads at the same time. With more of them, the most urgent file would arrive later. */
const MOST_AT_ONCE = 6;
/**
 * The time in milliseconds without any data after which an attempt fails, for the first attempt and the following ones.
 */
const PATIENCE = [20_000, 40_000, 60_000, 120_000];
/**
 * The pause in milliseconds before the second attempt. It doubles with each further one. A phone that changes its
 * network is usually online again after a few seconds.
 */
const PAUSE = 1000;

export interface FetchOptions {
  readonly signal: AbortSignal;
  readonly cache: RequestCache;
}

/** Requests a file. `heard` is called for each part that arrives. */
type Ask<Answer> = (url: string, options: FetchOptions, heard: () => void) => Promise<Answer>;
export type Fetch = Ask<Response>;

/** An error for which another attempt would be useless. */
class Refusal extends Error {}

/** How urgent a file is. More urgent files are loaded first. */
export enum Urgency {
  /** A window stays invisible until the file is loaded. */
  AWAITED,
  /** The file is missing on the screen, or the player waits for it. */
  SHOWN,
  /** An animation or a sound. The screen looks complete without it. */
  LIVELY,
  /** The file will be needed later. */
  AHEAD,
}

/**
 * The place of a file in the queue. If two files are equally urgent, the one that was requested first is loaded first.
 */
export class Turn {
  private static count = 0;
  private readonly number = Turn.count++;

  constructor(private urgency: Urgency) {}

  /** Makes the file more urgent, if other code requests it too. */
  hurry(urgency: Urgency): void {
    this.urgency = Math.min(this.urgency, urgency);
  }

  /** Whether a window stays invisible until the file is loaded. */
  get isAwaited(): boolean {
    return this.urgency === Urgency.AWAITED;
  }

  isBefore(other: Turn): boolean {
    return this.urgency === other.urgency ? this.number < other.number : this.urgency < other.urgency;
  }
}

interface Waiting {
  readonly turn: Turn;
  readonly go: () => void;
}

/** Downloads files, a few at the same time. If the network fails, it tries again. */
export class Downloads {
  /** Tests replace this function. */
  fetch: Fetch = fetchWhole;
  /** Returns the address for a path. */
  address = (path: string): string => path;
  private waiting: Waiting[] = [];
  private readonly running = new Set<Turn>();
  /**
   * The paths of files that arrived damaged. For example, a hotel's network may answer with its login page instead of
   * the file. The browser may keep that in its cache for a year, so these files are requested without the cache.
   */
  private readonly damaged = new Set<string>();

  /** Marks a file as damaged. Call this if the damage is noticed only after the download. */
  distrust(path: string): void {
    this.damaged.add(path);
  }

  /** Downloads a file. If `read` throws an error, the file is downloaded once more. */
  get<T>(path: string, read: (response: Response) => Promise<T>, turn: Turn): Promise<T> {
    return this.take(path, (...request) => this.ask(...request), read, turn);
  }

  /** Downloads a picture. If a worker can unpack it, the result also has its pixels. */
  getPicture<T>(path: string, read: (picture: PictureFile) => Promise<T>, turn: Turn): Promise<T> {
    const ask: Ask<PictureFile> = async (...request) => {
      const found = await loadAside(...request);
      if (!found) return { file: await (await this.ask(...request)).blob(), pixels: null };
      if ('status' in found) throw failureOf(found.status);
      return found;
    };
    return this.take(path, ask, read, turn);
  }

  private async ask(...request: Parameters<Fetch>): Promise<Response> {
    const response = await this.fetch(...request);
    if (!response.ok) throw failureOf(response.status);
    return response;
  }

  /** Waits until it is the file's turn, and then downloads it. */
  private async take<A, T>(path: string, ask: Ask<A>, read: (answer: A) => Promise<T>, turn: Turn): Promise<T> {
    await new Promise<void>((go) => {
      this.waiting.push({ turn, go });
      this.beginNext();
    });
    try {
      return await this.insist(path, ask, read);
    } finally {
      this.running.delete(turn);
      this.beginNext();
    }
  }

  private beginNext(): void {
    const { running } = this;
    while (this.waiting.length && running.size < MOST_AT_ONCE) {
      const next = this.waiting.reduce((first, other) => (other.turn.isBefore(first.turn) ? other : first));
      const others = [...running].filter(({ isAwaited }) => !isAwaited).length;
      // While a window waits for a file, other files would slow it down. Only one of them is loaded at the same time,
      // since the awaited file may never arrive.
      if (!next.turn.isAwaited && others && others < running.size) return;
      this.waiting = this.waiting.filter((other) => other !== next);
      running.add(next.turn);
      next.go();
    }
  }

  private async insist<A, T>(path: string, ask: Ask<A>, read: (answer: A) => Promise<T>): Promise<T> {
    const clock = Clock.getInstance();
    for (let attempt = 0; ; attempt++) {
      try {
        return await this.attempt(path, ask, read, PATIENCE[attempt]);
      } catch (error) {
        if (error instanceof Refusal || attempt + 1 === PATIENCE.length) throw error;
        await new Promise<void>((go) => clock.setTimeout(go, null, PAUSE << attempt));
      }
    }
  }

  private async attempt<A, T>(
    path: string,
    ask: Ask<A>,
    read: (answer: A) => Promise<T>,
    patience: number,
  ): Promise<T> {
    const clock = Clock.getInstance();
    const controller = new AbortController();
    let limit = 0;
    let fail: (reason: Error) => void;
    const silence = new Promise<never>((_, reject) => (fail = reject));
    const heard = () => {
      clock.clearTimeout(limit);
      limit = clock.setTimeout(() => fail(new Error('no answer in time')), null, patience);
    };
    const answer = async () => {
      const cache = this.damaged.has(path) ? 'reload' : 'default';
      const found = await ask(this.address(path), { signal: controller.signal, cache }, heard);
      return this.decode(path, read(found));
    };
    heard();
    try {
      return await Promise.race([answer(), silence]);
    } catch (error) {
      controller.abort();
      throw error;
    } finally {
      clock.clearTimeout(limit);
    }
  }

  private async decode<T>(path: string, reading: Promise<T>): Promise<T> {
    try {
      const content = await reading;
      this.damaged.delete(path);
      return content;
    } catch (error) {
      if (this.damaged.has(path)) throw new Refusal(`${error}`);
      this.distrust(path);
      throw error;
    }
  }
}

function failureOf(status: number): Error {
  const mayPass = status >= 500 || status === 408 || status === 429;
  return mayPass ? new Error(`HTTP ${status}`) : new Refusal(`HTTP ${status}`);
}
