/*
 * Checks the choice of the next id against invented sources that return their rows from memory.
 */
import { expect, test } from 'vitest';
import { freeTextId } from './textNumbers';

test('a text continues its feature’s block, or begins one that nobody has', () => {
  const source = (feature: string, ...ids: number[]) => ({
    table: 'texts',
    file: `content/features/${feature}/texts.json`,
    read: () => Object.fromEntries(ids.map((id) => [id, '好'])),
  });
  const sources = [
    source('pet', 2100, 7_000_001, 7_000_002),
    source('horse', 7_000_003, 7_000_199),
    source('cart', 1_000_000),
  ];
  const next = ['pet', 'horse', 'cart', 'ship'].map((feature) => freeTextId(feature, sources));
  // For pet, 7000003 belongs to horse, so 7000004 is next. Horse's 7000199 ends a block, so
  // 7000200 begins a new one. Cart's small id doesn't count, so cart starts there too, like ship.
  expect(next).toEqual([7_000_004, 7_000_200, 7_000_200, 7_000_200]);
});
