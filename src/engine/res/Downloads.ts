import { fetchWhole } from '../net/fetchWhole';
import { Clock } from '../time/Clock';
import { loadAside, type PictureFile } from './aside';

/** More at once would only share the line, and what is needed first would come later. */
const MOST_AT_ONCE = 6;
/** For how long an attempt may hear nothing. */
const PATIENCE = [20_000, 40_000, 60_000, 120_000];
/** Doubles with each attempt: a phone that changes its network is back after some seconds. */
const PAUSE = 1000;

export interface FetchOptions {
  readonly signal: AbortSignal;
  readonly cache: RequestCache;
}

/** Calls `heard` whenever some of the answer has come. */
type Ask<Answer> = (url: string, options: FetchOptions, heard: () => void) => Promise<Answer>;
export type Fetch = Ask<Response>;

/** Asking again wouldn't bring anything else. */
class Refusal extends Error {}

/** What goes first on a line that is busy. */
export enum Urgency {
  /** A window is held back until it is there. */
  AWAITED,
  /** The player looks at where it is missing, or waits for it. */
  SHOWN,
  /** What moves or sounds there: without it the screen is whole. */
  LIVELY,
  /** It will be needed. */
  AHEAD,
}

/** The place of a file among those that wait: who asked first goes first among equals. */
export class Turn {
  private static count = 0;
  private readonly number = Turn.count++;

  constructor(private urgency: Urgency) {}

  /** Somebody else asks for the file too. */
  hurry(urgency: Urgency): void {
    this.urgency = Math.min(this.urgency, urgency);
  }

  /** Something is held back until the file is there. */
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

/** Fetches files, a few at a time, and tries again when the network fails. */
export class Downloads {
  /** Tests put their own in place of the browser's. */
  fetch: Fetch = fetchWhole;
  /** Turns a path into the address to ask. */
  address = (path: string): string => path;
  private waiting: Waiting[] = [];
  private readonly running = new Set<Turn>();
  /**
   * The paths of files that came damaged, as the log-in page of a hotel's network does. The browser may keep them so for
   * a year, and is asked for them past its cache.
   */
  private readonly damaged = new Set<string>();

  /** Who finds out only later that a file makes no sense says so here. */
  distrust(path: string): void {
    this.damaged.add(path);
  }

  /** What `read` can't make anything of is fetched once more. */
  get<T>(path: string, read: (response: Response) => Promise<T>, turn: Turn): Promise<T> {
    return this.take(path, (...request) => this.ask(...request), read, turn);
  }

  /** The same for a picture, which comes with its pixels where another thread can unpack it. */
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

  /** Waits for the file's turn, and then for the file. */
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
      // Each would take its share of the line from the file that is awaited. One may, since that file may never come.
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
