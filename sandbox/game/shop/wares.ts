// What travelling traders carry, for every shop whose goods are dealt.
import type { Chance } from '../Chance';

/** An item, its count, and what that is worth in gold. */
type Ware = readonly [tid: number, count: number, worth: number];

const WARES: readonly Ware[] = [
  [110032, 5, 60],
  [110033, 2, 100],
  [110001, 3, 90],
  [110041, 2, 80],
  [110052, 2, 80],
  [110053, 1, 120],
  [110011, 3, 60],
  [111102, 5, 70],
  [111103, 2, 100],
  [111009, 2, 100],
  [111025, 2, 100],
  [113002, 2, 90],
  [113005, 2, 90],
  [113012, 2, 90],
  [120001, 20, 40],
  [120102, 1, 60],
  [120202, 1, 60],
  [120302, 1, 60],
];

export const COPPER_FOR_GOLD = 200;

/** Draws this many different wares. */
export function dealWares(chance: Chance, count: number): Ware[] {
  const left = [...WARES];
  return Array.from({ length: count }, () => left.splice(chance.between(0, left.length - 1), 1)[0]);
}
