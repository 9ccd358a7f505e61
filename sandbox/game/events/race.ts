import { MoneyId } from '#core/money/MoneyId';
import type { Amount } from '../bag/Bag';
import { type Ranked, rankAmongRivals } from '../chart/ranking';
import type { Game } from '../Game';
import { sendMail } from '../mail/sendMail';
import type { Rival } from '../rivals';
import type { Event, Run } from './Event';

/** What the places from `min` to `max` win. */
export interface PlaceAwards {
  readonly min: number;
  readonly max: number;
  readonly awards: readonly Amount[];
}

const SUMMON_ORDER = 110401;

/** Each row has the first and the last place, then the gold, the chest and the summons that these win. */
export const prizesOf = (rows: readonly number[][], more: (summons: number) => Amount[] = () => []): PlaceAwards[] =>
  rows.map(([min, max, gold, chest, summons]) => ({
    min,
    max,
    awards: [
      { tid: MoneyId.GOLD_COIN, count: gold },
      { tid: chest, count: 1 },
      { tid: SUMMON_ORDER, count: summons },
      ...more(summons),
    ],
  }));

interface RaceRules {
  readonly awards: readonly PlaceAwards[];
  /** The player's score in a run; `deedsOf` of the tiers counts deeds. */
  readonly own: (run: Run) => number;
  /** A rival's score, mostly by `shareOf`. */
  readonly of: (rival: Rival) => number;
  /** Players with a lower score aren't ranked. */
  readonly least?: number;
}

/** An event's ranking, in which the player stands among the rivals. */
export class Race {
  constructor(
    private readonly game: Game,
    private readonly event: Event,
    private readonly rules: RaceRules,
  ) {}

  /** The best first. */
  rank(run = this.event.run): { rows: Ranked[]; ownPlace: number } {
    const { own, of, least = 1 } = this.rules;
    const ifEnough = (score: number) => (score >= least ? score : 0);
    return rankAmongRivals(this.game, { own: run ? ifEnough(own(run)) : 0, of: (rival) => ifEnough(of(rival)) });
  }

  awardsOf(place: number): readonly Amount[] {
    return this.rules.awards.find(({ min, max }) => min <= place && place <= max)?.awards ?? [];
  }

  /** Mails the player the prize for his place. Call it in the `end` of a plan. */
  mailPrize(name: string, run: Run): void {
    const { ownPlace } = this.rank(run);
    const gifts = this.awardsOf(ownPlace);
    const text = `恭喜主公位列第${ownPlace}名，请查收奖励。`;
    if (gifts.length) sendMail(this.game, { title: `${name}奖励`, text, gifts });
  }
}
