// What the stand-in does for every pass whose levels have a free reward, and a second one for players who have paid.
import { ClaimState } from '#activity/shared/ClaimState';
import type { Amount } from '../bag/Bag';
import type { Event } from '../events/Event';
import { type Tier, Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { type PaidGood, sellForMoney } from '../recharge/payments';
import { need, Refused } from '../refusal';

export interface LadderRow extends Tier {
  readonly seniorAwards: readonly Amount[];
}

interface LadderRules {
  readonly rows: readonly LadderRow[];
  readonly points: () => number;
  /** The `rechargeType` and the good that advance the pass, and what comes with them besides gold. */
  readonly type: number;
  readonly good: PaidGood;
  readonly extra: readonly Amount[];
  /** Tells the client that the player has bought the advanced pass. Without it, the event sends its whole state. */
  readonly tellAdvanced?: () => void;
}

export class Ladder {
  private readonly paid: () => { isAdvanced: boolean };
  private readonly free: Tiers<LadderRow>;
  private readonly senior: Tiers<LadderRow>;

  constructor(game: Game, event: Event, { rows, points, type, good, extra, tellAdvanced }: LadderRules) {
    this.paid = event.perRun(() => ({ isAdvanced: false }));
    this.free = new Tiers(game, event, { rows, progress: points });
    this.senior = new Tiers(game, event, {
      rows: rows.map((row) => ({ ...row, awards: row.seniorAwards })),
      progress: () => (this.isAdvanced ? points() : Number.NEGATIVE_INFINITY),
    });
    sellForMoney(game, type, {
      goods: [good],
      mayBuy: () => event.isRunning && !this.isAdvanced,
      isLeft: () => !this.isAdvanced,
      deliver: () => {
        this.paid().isAdvanced = true;
        if (tellAdvanced) tellAdvanced();
        else event.tell();
        return extra;
      },
    });
  }

  get isAdvanced(): boolean {
    return this.paid().isAdvanced;
  }

  /** Gives whatever of the level can be claimed now, or refuses. */
  claim(id: number): Amount[] {
    const ready = [this.free, this.senior].filter((tiers) =>
      tiers.list().some((row) => row.id === id && row.state === ClaimState.READY),
    );
    need(ready.length, Refused.NOT_MET);
    return ready.flatMap((tiers) => tiers.claim(id).awards);
  }

  /** The client's `Claimed`. */
  claimedOf(id: number): number {
    return Number(this.free.taken().has(id)) + Number(this.senior.taken().has(id));
  }
}
