/** What finishing jobs costs that take `start_time` seconds or more. */
export interface GoldSpeedBand {
  readonly start_time: number;
  readonly unit_time: number;
  readonly price: number;
  readonly init_price: number;
}

/** The last band ends here. */
const LONGEST = 100_000_000;

/** The gold that saves so many seconds, by bands in rising order; nothing outside of them. */
export function goldPrice(bands: readonly GoldSpeedBand[], seconds: number): number {
  if (seconds <= 0) return 0;
  const band = bands.find((band, i) => band.start_time <= seconds && seconds < (bands[i + 1]?.start_time ?? LONGEST));
  return band ? band.init_price + Math.ceil((seconds - band.start_time) / band.unit_time) * band.price : 0;
}
