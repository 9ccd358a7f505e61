// Lotteries, wheels and summons: one rule set for all that is drawn by weight.
import { MoneyId } from '#core/money/MoneyId';
import { TEXT_EVENT_OVER } from '#core/text/words';
import type { Amount } from '../bag/Bag';
import { addItems, charge, owned } from '../bag/items';
import { Chance } from '../Chance';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { need } from '../refusal';
import type { Rival } from '../rivals';
import { HOUR } from '../time';
import type { Event } from './Event';

declare module '../deeds' {
  interface DeedKinds {
    draw: 'turns of a lottery, of its `OPERATE_ACTIVITY_TYPE`, `CampaignType` or `SystemIconID`';
  }
}

const TEXT_NO_TURNS = 7600003;
const TEXT_EMPTY = 7600004;

export interface Prize {
  readonly id: number;
  readonly awards: readonly Amount[];
  /** The odds that the player is shown come from the same number. */
  readonly weight: number;
  /** How often the prize can be won until `refill` is called. Without `stock` there is no limit. */
  readonly stock?: number;
}

/** A prize of one item. */
export const prize = (id: number, tid: number, count: number, weight: number, stock?: number): Prize => {
  return { id, awards: [{ tid, count }], weight, stock };
};

/** A prize as the lotteries' messages list it. */
export const prizeRecord = ({ id, awards: [{ tid, count }], weight, stock = 0 }: Prize) => {
  return { id, tid, num: count, maxAppearNum: stock, showWeight: weight };
};

/** What a turn costs. A way to pay that is left out here doesn't exist. */
interface Fare {
  /** Free turns a day. Only single turns can be free. */
  readonly free?: number;
  /** The items that pay for one turn. */
  readonly ticket?: Amount;
  /** The price of each missing ticket, or of a turn that has no tickets. */
  readonly gold?: number;
  /** How many tickets or turns a day are sold for gold. */
  readonly goldLimit?: number;
}

interface DrawRules<Row extends Prize> {
  /** The number by which the deeds tell this draw from others. */
  readonly of: number;
  /** What can be won now; it may differ from turn to turn. */
  readonly pool: () => readonly Row[];
  readonly fare?: Fare;
  /** Turns a day, whatever they cost. */
  readonly dailyLimit?: number;
  /** A turn that is sure to bring something, such as the tenth without a hero. `turn` counts from 1 in each run. */
  readonly sure?: (turn: number) => Row | undefined;
}

export interface Win {
  readonly time: number;
  readonly prize: number;
  readonly awards: readonly Amount[];
}

/** The prize that a GM command has set for the next turn. */
export class FixedPrize {
  id = 0;
}

const fresh = () => ({ total: 0, won: new Map<number, number>(), log: [] as Win[] });

export class Draws<Row extends Prize> {
  private readonly ofRun: () => ReturnType<typeof fresh>;
  private readonly ofDay: () => { turns: number; free: number; gold: number };

  constructor(
    private readonly game: Game,
    private readonly event: Event,
    private readonly rules: DrawRules<Row>,
  ) {
    this.ofRun = event.perRun(fresh);
    this.ofDay = event.perDay(() => ({ turns: 0, free: 0, gold: 0 }));
  }

  /** Turns since the event began. */
  get total(): number {
    return this.ofRun().total;
  }

  get today(): number {
    return this.ofDay().turns;
  }

  get freeLeft(): number {
    return Math.max(0, (this.rules.fare?.free ?? 0) - this.ofDay().free);
  }

  /** How many tickets or turns are still sold for gold today. */
  get goldLeft(): number {
    return Math.max(0, (this.rules.fare?.goldLimit ?? Number.POSITIVE_INFINITY) - this.ofDay().gold);
  }

  /** What was won, the latest first. */
  get log(): readonly Win[] {
    return this.ofRun().log;
  }

  /** What the rivals have won, the latest first, for logs of the whole server: one more every hour. */
  rivalWins(count: number): (Win & { readonly rival: Rival })[] {
    const hour = Math.floor(this.game.now() / HOUR);
    return Array.from({ length: count }, (_, ago) => {
      const chance = new Chance((hour - ago) * 100 + this.rules.of);
      const { id, awards } = chance.draw(this.rules.pool(), ({ weight }) => weight);
      return { time: (hour - ago) * HOUR, prize: id, awards, rival: chance.draw(this.game.world.rivals) };
    });
  }

  /** How often a prize has been won since the last `refill`. */
  won(id: number): number {
    return this.ofRun().won.get(id) ?? 0;
  }

  /** What can still be won. */
  get left(): Row[] {
    return this.rules.pool().filter(({ id, stock }) => stock === undefined || this.won(id) < stock);
  }

  refill(): void {
    this.ofRun().won.clear();
  }

  /**
   * Charges for all turns or refuses, then draws. `give` gives the awards without showing them, since most lotteries
   * show them when the wheel has stopped. For the other lotteries, `give` must be `giveItems`.
   */
  draw(count = 1, { fare = this.rules.fare, give = addItems }: { fare?: Fare; give?: typeof addItems } = {}): Row[] {
    const { dailyLimit = Number.POSITIVE_INFINITY } = this.rules;
    need(count > 0);
    need(this.event.isRunning, TEXT_EVENT_OVER);
    need(this.today + count <= dailyLimit, TEXT_NO_TURNS);
    const stock = this.left.reduce((sum, row) => sum + (row.stock ?? Number.POSITIVE_INFINITY) - this.won(row.id), 0);
    need(stock >= count, TEXT_EMPTY);
    if (fare) this.pay(count, fare);
    const rows = Array.from({ length: count }, () => this.turn());
    give(
      this.game,
      rows.flatMap(({ awards }) => awards),
    );
    reportDeed(this.game, 'draw', { count, of: this.rules.of });
    return rows;
  }

  private pay(count: number, { free = 0, ticket, gold, goldLimit }: Fare): void {
    const day = this.ofDay();
    if (count === 1 && day.free < free) {
      day.free++;
      return;
    }
    const wanted = (ticket?.count ?? 1) * count;
    const held = ticket ? Math.min(wanted, owned(this.game, ticket.tid)) : 0;
    const bought = gold === undefined ? 0 : wanted - held;
    if (goldLimit !== undefined) need(day.gold + bought <= goldLimit, TEXT_NO_TURNS);
    charge(this.game, [
      ...(ticket ? [{ tid: ticket.tid, count: wanted - bought }] : []),
      { tid: MoneyId.GOLD_COIN, count: bought * (gold ?? 0) },
    ]);
    day.gold += bought;
  }

  private turn(): Row {
    const run = this.ofRun();
    const { left } = this;
    const fixed = this.game.state(FixedPrize);
    const row =
      left.find(({ id }) => id === fixed.id) ??
      this.rules.sure?.(run.total + 1) ??
      this.game.chance.draw(left, ({ weight }) => weight);
    if (row.id === fixed.id) fixed.id = 0;
    run.total++;
    this.ofDay().turns++;
    run.won.set(row.id, this.won(row.id) + 1);
    run.log.unshift({ time: this.game.now(), prize: row.id, awards: row.awards });
    return row;
  }
}
