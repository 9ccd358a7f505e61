import { sum } from './sum';

/** Random numbers. The same seed gives the same numbers. */
export class Chance {
  constructor(private seed: number) {}

  /** A number from 0 up to 1, but never 1 itself. */
  next(): number {
    this.seed = (this.seed + 0x6d2b79f5) | 0;
    let bits = Math.imul(this.seed ^ (this.seed >>> 15), this.seed | 1);
    bits ^= bits + Math.imul(bits ^ (bits >>> 7), bits | 61);
    return ((bits ^ (bits >>> 14)) >>> 0) / 2 ** 32;
  }

  /** True with this probability, from 0 to 1. */
  roll(odds: number): boolean {
    return this.next() < odds;
  }

  /** A whole number from `least` to `most`. Both of these can come. */
  between(least: number, most: number): number {
    return least + Math.floor(this.next() * (most - least + 1));
  }

  /** Draws one of the lots, each as likely as its weight. */
  draw<Lot>(lots: readonly Lot[], weightOf: (lot: Lot) => number = () => 1): Lot {
    let left = this.next() * sum(lots, weightOf);
    for (const lot of lots) {
      left -= weightOf(lot);
      if (left < 0) return lot;
    }
    throw new Error('there is nothing to draw');
  }
}
