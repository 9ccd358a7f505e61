/*
 * Runs two fourteen-day repeating events in which a player reaches count thresholds, one for draws
 * of a single kind and one for summons. The default function hands each event's deed, wording and
 * prizes to run, which expands them into twelve award rows. The event object controls when things
 * are told and Tiers holds progress and claims, so a claim passes through tiers, is confirmed, and
 * then the whole state is told again.
 */
import { type StageDrawKind, TREASURE_SILVER, WISDOM_GOLD } from '#activity/stageDraw/kinds';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import type { Amount } from '../bag/Bag';
import type { Deed } from '../deeds';
import { operateEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';

const CYCLES = [
  [5, 10, 20, 30],
  [40, 50, 65, 80],
  [100, 120, 150, 200],
];

interface Counted {
  readonly deed: Deed['kind'];
  readonly of?: number;
  readonly goal: (count: number) => string;
  /** What each stage of a cycle gives, beside gold. */
  readonly prizes: readonly (readonly Amount[])[];
}

function run(game: Game, kind: StageDrawKind, { deed, of, goal, prizes }: Counted): void {
  // Both indexes start at 0 while ids and multipliers start at 1. Cycle 2, stage 3 becomes id 23
  // with need 65, its prizes doubled and 50 * 2 * 3 = 300 gold.
  const rows = CYCLES.flatMap((needs, cycle) =>
    needs.map((need, at) => ({
      id: 10 * (cycle + 1) + at + 1,
      need,
      cycle: cycle + 1,
      awards: [
        ...prizes[at].map(({ tid, count }) => ({ tid, count: count * (cycle + 1) })),
        { tid: MoneyId.GOLD_COIN, count: 50 * (cycle + 1) * (at + 1) },
      ],
    })),
  );
  const event = operateEvent(game, {
    type: kind.activity,
    days: [1, 7],
    every: 14,
    // Reads tiers, which is assigned only after operateEvent returns, so it must not be called
    // before then.
    tell() {
      game.send(kind.Config, {
        itemList: rows.map(({ id, need, cycle, awards }) => {
          // Needs are running totals, but the text counts from the end of the previous cycle: need
          // 65 in cycle 2 reads as 65 - 30 = 35. The 0 covers cycle 1, which has no earlier rows.
          const before = Math.max(0, ...rows.filter((row) => row.cycle < cycle).map((row) => row.need));
          return { id, needCount: need, cycle, dec: goal(need - before), awardList: awards };
        }),
      });
      game.send(kind.Info, { totalCount: tiers.progress(), drawList: [...tiers.taken()] });
    },
  });
  const tiers = new Tiers(game, event, { rows, deed, of });
  event.on(kind.Claim, ({ id: { value: id } }) => {
    tiers.claim(id);
    game.send(kind.Claimed, { id });
    event.tell();
  });
}

const item = (tid: number, count: number): Amount => ({ tid, count });

export default function stageDraw(game: Game): void {
  run(game, TREASURE_SILVER, {
    deed: 'draw',
    of: SystemIconID.LOTTERY_DRAW,
    goal: (count) => `本轮转动转盘${count}次`,
    prizes: [
      [item(113009, 2)],
      [item(110053, 2), item(111103, 1)],
      [item(110054, 1), item(110043, 2)],
      [item(110055, 1), item(110118, 2)],
    ],
  });
  run(game, WISDOM_GOLD, {
    deed: 'summon',
    goal: (count) => `本轮招募武将${count}次`,
    prizes: [
      [item(110033, 2)],
      [item(110044, 2), item(110061, 10)],
      [item(110401, 1), item(110034, 1)],
      [item(110402, 1), item(110401, 2)],
    ],
  });
}
