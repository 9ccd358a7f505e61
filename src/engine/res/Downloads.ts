import { Clock } from '../time/Clock';
import { fetchAside } from './aside';

/** More at once would only share the line, and what is needed first would come later. */
const MOST_AT_ONCE = 6;
/** How long each attempt may take; a line that is merely slow gets there with the last. */
const PATIENCE = [20_000, 40_000, 60_000, 120_000];
/** Doubles with each attempt: a phone that changes its network is back after some seconds. */
const PAUSE = 1000;
const PICTURE = /\.(png|jpg)(\?|$)/;

export type Fetch = (url: string, options: { signal: AbortSignal }) => Promise<Response>;

/** The server has answered, and asking again wouldn't change its mind. */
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
  fetch: Fetch = (url, options) => (PICTURE.test(url) ? fetchAside(url, options) : fetch(url, options));
  /** Turns a path into the address to ask. */
  address = (path: string): string => path;
  private readonly waiting: Waiting[] = [];
  private running = 0;

  async get<T>(path: string, read: (response: Response) => Promise<T>, turn: Turn): Promise<T> {
    if (this.running < MOST_AT_ONCE) this.running++;
    else await new Promise<void>((go) => this.waiting.push({ turn, go }));
    try {
      return await this.insist(this.address(path), read);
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

  private async insist<T>(url: string, read: (response: Response) => Promise<T>): Promise<T> {
    const clock = Clock.getInstance();
    for (let attempt = 0; ; attempt++) {
      try {
        return await this.attempt(url, read, PATIENCE[attempt]);
      } catch (error) {
        if (error instanceof Refusal || attempt + 1 === PATIENCE.length) throw error;
        await new Promise<void>((go) => clock.setTimeout(go, null, PAUSE << attempt));
      }
    }
  }

  private async attempt<T>(url: string, read: (response: Response) => Promise<T>, patience: number): Promise<T> {
    const clock = Clock.getInstance();
    const controller = new AbortController();
    let limit = 0;
    const late = new Promise<never>((_, reject) => {
      limit = clock.setTimeout(() => reject(new Error('no answer in time')), null, patience);
    });
    const answer = async () => {
      const response = await this.fetch(url, { signal: controller.signal });
      const { ok, status } = response;
      if (ok) return read(response);
      throw status >= 500 || status === 408 || status === 429
        ? new Error(`HTTP ${status}`)
        : new Refusal(`HTTP ${status}`);
    };
    try {
      return await Promise.race([answer(), late]);
    } catch (error) {
      controller.abort();
      throw error;
    } finally {
      clock.clearTimeout(limit);
    }
  }
}
