import { TEXT_EVENT_OVER } from '#core/text/words';
import type { Amount } from '../bag/Bag';
import { addItems, charge } from '../bag/items';
import type { Game } from '../Game';
import { need } from '../refusal';
import type { Event } from './Event';

const TEXT_SOLD_OUT = 7600002;

export interface Good {
  readonly id: number;
  readonly awards: readonly Amount[];
  /** How often the good can be bought; 0 or undefined for no limit. */
  readonly limit?: number;
  /** Left out for what is free, or paid with money. */
  readonly cost?: readonly Amount[];
  /** The limit holds for each day instead of the whole run. */
  readonly daily?: boolean;
}

const times = (amounts: readonly Amount[], factor: number) =>
  amounts.map(({ tid, count }) => ({ tid, count: count * factor }));

/** What an event sells, each up to its limit. */
export class Goods<Row extends Good> {
  private readonly ofRun: () => Map<number, number>;
  private readonly ofDay: () => Map<number, number>;

  constructor(
    private readonly game: Game,
    private readonly event: Event,
    readonly rows: readonly Row[],
  ) {
    this.ofRun = event.perRun(() => new Map());
    this.ofDay = event.perDay(() => new Map());
  }

  bought(id: number): number {
    return this.sales(this.row(id)).get(id) ?? 0;
  }

  left(id: number): number {
    return (this.row(id).limit || Number.POSITIVE_INFINITY) - this.bought(id);
  }

  list(): (Row & { bought: number })[] {
    return this.rows.map((row) => ({ ...row, bought: this.bought(row.id) }));
  }

  /** Sells a good or refuses, and returns what was given. The client shows that only if `give` is `giveItems`. */
  buy(id: number, count = 1, give = addItems): Amount[] {
    need(count > 0);
    need(this.event.isRunning, TEXT_EVENT_OVER);
    need(count <= this.left(id), TEXT_SOLD_OUT);
    charge(this.game, times(this.row(id).cost ?? [], count));
    return this.deliver(id, count, give);
  }

  /** Counts and gives a good that has been paid with money. At this point it can't be refused any more. */
  deliver(id: number, count = 1, give = addItems): Amount[] {
    const row = this.row(id);
    const awards = times(row.awards, count);
    this.sales(row).set(id, this.bought(id) + count);
    give(this.game, awards);
    return awards;
  }

  private row(id: number): Row {
    return need(this.rows.find((row) => row.id === id));
  }

  private sales({ daily }: Row): Map<number, number> {
    return daily ? this.ofDay() : this.ofRun();
  }
}
