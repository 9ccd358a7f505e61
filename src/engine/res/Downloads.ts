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

/** Fetches files, a few at a time, and tries again when the network fails. */
export class Downloads {
  /** Tests put their own in place of the browser's. */
  fetch: Fetch = (url, options) => (PICTURE.test(url) ? fetchAside(url, options) : fetch(url, options));
  /** Turns a path into the address to ask. */
  address = (path: string): string => path;
  /** Who waits for a place, each in the order of asking. */
  private readonly urgent: (() => void)[] = [];
  private readonly others: (() => void)[] = [];
  private running = 0;

  /** What is `urgent` overtakes everything that isn't. */
  async get<T>(path: string, read: (response: Response) => Promise<T>, urgent: boolean): Promise<T> {
    if (this.running < MOST_AT_ONCE) this.running++;
    else await new Promise<void>((go) => (urgent ? this.urgent : this.others).push(go));
    try {
      return await this.insist(this.address(path), read);
    } finally {
      // The place is handed on, not given back, so that nobody slips in between.
      const next = this.urgent.shift() ?? this.others.shift();
      if (next) next();
      else this.running--;
    }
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
