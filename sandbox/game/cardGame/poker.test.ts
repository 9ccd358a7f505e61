import { expect, test } from 'vitest';
import { levelOf } from './poker';

/** "s14" is the ace of the first suit. */
const hand = (text: string) =>
  text.split(' ').map((card) => ({ suit: 'shcd'.indexOf(card[0]), value: Number(card.slice(1)) }));

test.each([
  ['s14 h11 c9 d6 s3', 1],
  ['s14 h14 c9 d6 s3', 2],
  ['s14 h14 c9 d9 s3', 3],
  ['s9 h9 c9 d6 s3', 4],
  ['s14 h2 c3 d4 s5', 5],
  ['s12 h13 c14 d2 s3', 1],
  ['s14 s11 s9 s6 s3', 6],
  ['s9 h9 c9 d6 s6', 7],
  ['s9 h9 c9 d9 s6', 8],
  ['s14 s2 s3 s4 s5', 9],
  ['s10 s11 s12 s13 s14', 10],
  // If there are more than five cards, the best five count.
  ['s9 h9 c9 d6 s6 h6 c2', 7],
  ['h14 s14 s10 s11 s12 s13 c14 d14 d2 c2', 10],
  ['s9 h9 c5 d5 s3 h2 c3', 3],
])('%s has level %i', (cards, level) => expect(levelOf(hand(cards))).toBe(level));
