import { MoneyId } from '#core/money/MoneyId';

const TOKEN = 110401;
const SPEED_UP = 111103;

interface Award {
  readonly tid: number;
  readonly count: number;
}

interface PlaceRow {
  readonly rank: string;
  readonly startRank: number;
  readonly endRank: number;
  readonly props: readonly Award[];
}

export const goalAward = (worth: number): Award[] => [
  { tid: MoneyId.GOLD_COIN, count: 20 * worth },
  { tid: TOKEN, count: worth },
  { tid: SPEED_UP, count: 2 * worth },
  { tid: MoneyId.COPPER_COIN, count: 10_000 * worth },
];

/** The last place of each band, its chest, and the factor for its other awards. */
const PLACES = [
  [1, 110057, 20],
  [2, 110057, 15],
  [3, 110055, 12],
  [10, 110054, 8],
  [20, 110053, 5],
  [50, 110052, 2],
] as const;

/** What the places of a ranking win, from the first down. */
export const placeRows = (share = 1): PlaceRow[] =>
  PLACES.map(([endRank, chest, worth], i) => {
    const startRank = (PLACES[i - 1]?.[0] ?? 0) + 1;
    return {
      rank: startRank === endRank ? `${startRank}` : `第${startRank}-${endRank}名`,
      startRank,
      endRank,
      props: [
        { tid: MoneyId.GOLD_COIN, count: 100 * worth * share },
        { tid: chest, count: share },
        { tid: TOKEN, count: worth * share },
      ],
    };
  });
