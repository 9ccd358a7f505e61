import { fetchWhole } from '../net/fetchWhole';
import { Clock } from '../time/Clock';
import { fetchAside } from './aside';

/** More at once would only share the line, and what is needed first would come later. */
const MOST_AT_ONCE = 6;
/** For how long an attempt may hear nothing. */
const PATIENCE = [20_000, 40_000, 60_000, 120_000];
/** Doubles with each attempt: a phone that changes its network is back after some seconds. */
const PAUSE = 1000;
const PICTURE = /\.(png|jpg)(\?|$)/;

export interface FetchOptions {
  readonly signal: AbortSignal;
  readonly cache: RequestCache;
}

/** Calls `heard` whenever some of the answer has come. */
export type Fetch = (url: string, options: FetchOptions, heard: () => void) => Promise<Response>;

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

  /** Nobody has asked for the file but what moves or sounds. */
  get isLively(): boolean {
    return this.urgency === Urgency.LIVELY;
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
  fetch: Fetch = (url, options, heard) => (PICTURE.test(url) ? fetchAside : fetchWhole)(url, options, heard);
  /** Turns a path into the address to ask. */
  address = (path: string): string => path;
  private readonly waiting: Waiting[] = [];
  private running = 0;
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
  async get<T>(path: string, read: (response: Response) => Promise<T>, turn: Turn): Promise<T> {
    if (this.running < MOST_AT_ONCE) this.running++;
    else await new Promise<void>((go) => this.waiting.push({ turn, go }));
    try {
      return await this.insist(path, read);
    } finally {
      // The place is handed on, not given back, so that nobody slips in between.
      const next = this.takeNext();
      if (next) next.go();
      else this.running--;
    }
  }

  private takeNext(): Waiting | undefined {
    const { waiting } = this;
    if (!waiting.length) return undefined;
    const next = waiting.reduce((first, other) => (other.turn.isBefore(first.turn) ? other : first));
    waiting.splice(waiting.indexOf(next), 1);
    return next;
  }

  private async insist<T>(path: string, read: (response: Response) => Promise<T>): Promise<T> {
    const clock = Clock.getInstance();
    for (let attempt = 0; ; attempt++) {
      try {
        return await this.attempt(path, read, PATIENCE[attempt]);
      } catch (error) {
        if (error instanceof Refusal || attempt + 1 === PATIENCE.length) throw error;
        await new Promise<void>((go) => clock.setTimeout(go, null, PAUSE << attempt));
      }
    }
  }

  private async attempt<T>(path: string, read: (response: Response) => Promise<T>, patience: number): Promise<T> {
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
      const response = await this.fetch(this.address(path), { signal: controller.signal, cache }, heard);
      const { ok, status } = response;
      if (ok) return this.decode(path, read(response));
      throw status >= 500 || status === 408 || status === 429
        ? new Error(`HTTP ${status}`)
        : new Refusal(`HTTP ${status}`);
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
