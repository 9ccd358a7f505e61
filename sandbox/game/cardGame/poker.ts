// What a hand of cards is worth.

export interface Card {
  readonly suit: number;
  /** From 2 to 14, the ace. */
  readonly value: number;
}

const ACE = 14;
const HAND = 5;

export const DECK: readonly Card[] = [1, 2, 3, 4].flatMap((suit) =>
  Array.from({ length: 13 }, (_, at) => ({ suit, value: at + 2 })),
);

/** The level of five cards: from 1, if only the highest card counts, to 10 for a royal flush. */
function levelOfFive(cards: readonly Card[]): number {
  const values = cards.map(({ value }) => value).sort((a, b) => a - b);
  const counts = [...new Set(values)].map((value) => values.filter((other) => other === value).length);
  const [most, next] = counts.sort((a, b) => b - a);
  const isFlush = cards.every(({ suit }) => suit === cards[0].suit);
  // The ace can also stand below the two.
  const isWheel = values.join() === '2,3,4,5,14';
  const isStraight = isWheel || (most === 1 && values[4] - values[0] === 4);
  if (isStraight && isFlush) return values[0] === ACE - 4 ? 10 : 9;
  if (most === 4) return 8;
  if (most === 3 && next === 2) return 7;
  if (isFlush) return 6;
  if (isStraight) return 5;
  if (most === 3) return 4;
  if (most === 2) return next === 2 ? 3 : 2;
  return 1;
}

function* choices(cards: readonly Card[], count: number): Generator<Card[]> {
  if (!count) yield [];
  for (const [at, card] of count ? cards.entries() : [])
    for (const rest of choices(cards.slice(at + 1), count - 1)) yield [card, ...rest];
}

/** The level of the best five; 0 for no hand. */
export const levelOf = (cards: readonly Card[]): number =>
  cards.length < HAND ? 0 : Math.max(...[...choices(cards, HAND)].map(levelOfFive));
