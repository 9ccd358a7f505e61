/** The price for jobs that take at least `start_time` seconds. */
export interface GoldSpeedBand {
  readonly start_time: number;
  readonly unit_time: number;
  readonly price: number;
  readonly init_price: number;
}

/** The upper end of the last band. */
const LONGEST = 100_000_000;

/** The price in gold for saving this many seconds. The bands have to be sorted. Outside of them the price is 0. */
export function goldPrice(bands: readonly GoldSpeedBand[], seconds: number): number {
  if (seconds <= 0) return 0;
  const band = bands.find((band, i) => band.start_time <= seconds && seconds < (bands[i + 1]?.start_time ?? LONGEST));
  return band ? band.init_price + Math.ceil((seconds - band.start_time) / band.unit_time) * band.price : 0;
}
