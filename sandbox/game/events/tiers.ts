import { type ClaimCodes, ClaimState } from '#activity/shared/ClaimState';
import type { Amount } from '../bag/Bag';
import { addItems } from '../bag/items';
import { countDeeds, type Deed, onDeed } from '../deeds';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { midnightOf } from '../time';
import type { Event, Run } from './Event';

export interface Tier {
  readonly id: number;
  readonly need: number;
  readonly awards: readonly Amount[];
  /** The deed that this tier counts, for lists in which each tier counts another one. */
  readonly deed?: Deed['kind'];
  readonly of?: number;
}

export interface TierRules<Row extends Tier> {
  readonly rows: readonly Row[];
  /** What is counted, from the event's start to its end. The event sends its state whenever the count changes. */
  readonly deed?: Deed['kind'];
  readonly of?: number;
  /** Returns how far the player is, if the tiers don't count deeds but a level or the event's days. */
  readonly progress?: (row: Row) => number;
  /** Count and claims begin anew each day. */
  readonly daily?: boolean;
  /** The numbers that the event's messages have for the states, if not those of `ClaimState`. */
  readonly codes?: ClaimCodes;
}

/** How much of a deed the player has done between two times. */
export const deedsOf = (
  game: Game,
  kind: Deed['kind'],
  { start, end }: Pick<Run, 'start' | 'end'>,
  of?: number,
): number => countDeeds(game, kind, { of, since: start }) - countDeeds(game, kind, { of, since: end });

/** Rewards that are claimed once each, when a count has reached them. */
export class Tiers<Row extends Tier> {
  /** The ids that have been claimed. */
  readonly taken: () => Set<number>;

  constructor(
    private readonly game: Game,
    private readonly event: Event,
    private readonly rules: TierRules<Row>,
  ) {
    const none = () => new Set<number>();
    this.taken = rules.daily ? event.perDay(none) : event.perRun(none);
    const counted = new Set([rules.deed, ...rules.rows.map(({ deed }) => deed)]);
    onDeed(game, ({ kind }) => counted.has(kind) && event.isRunning && event.tell());
  }

  progress(row: Row = this.rules.rows[0]): number {
    const { game, rules } = this;
    const { run } = this.event;
    const { deed = rules.deed, of = rules.of } = row;
    if (!run) return 0;
    if (!deed) return rules.progress?.(row) ?? 0;
    const start = Math.min(run.end, rules.daily ? midnightOf(game.now()) : run.start);
    return deedsOf(game, deed, { start, end: run.end }, of);
  }

  /** The tier's state, in the event's own numbers. */
  stateOf(row: Row): number {
    const [locked, ready, taken] = this.rules.codes ?? [ClaimState.LOCKED, ClaimState.READY, ClaimState.TAKEN];
    if (this.taken().has(row.id)) return taken;
    return this.progress(row) >= row.need ? ready : locked;
  }

  list(): (Row & { state: number; progress: number })[] {
    return this.rules.rows.map((row) => ({ ...row, state: this.stateOf(row), progress: this.progress(row) }));
  }

  /** Gives a tier's awards or refuses. The client shows them only if `give` is `giveItems`. */
  claim(id: number, give = addItems): Row {
    const row = need(this.rules.rows.find((row) => row.id === id));
    need(!this.taken().has(id), Refused.CLAIMED);
    need(this.progress(row) >= row.need, Refused.NOT_MET);
    this.taken().add(id);
    give(this.game, row.awards);
    return row;
  }
}
