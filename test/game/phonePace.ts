/** A phone's processor against a desktop core. */
export const PHONE = 4;
const SAMPLES = 21;

/**
 * Milliseconds that a piece of work takes on a phone. It is timed at full speed: a browser that slows itself down stops
 * and goes by turns of its own, which are longer than a frame. What the work itself reads is a phone's clock too, since
 * some of it goes on until its share of the frame is used up.
 */
export function timeOnPhone(work: () => void): number {
  const start = performance.now();
  const { now } = Performance.prototype;
  performance.now = () => start + PHONE * (now.call(performance) - start);
  try {
    work();
    return performance.now() - start;
  } finally {
    // What the browser has comes to light again.
    Reflect.deleteProperty(performance, 'now');
  }
}

/**
 * The usual time of one run, from samples that are long enough for the browser's clock. What clears up after each of
 * them isn't timed.
 */
export function timeRuns(runs: number, run: (count: number) => void, clearUp?: () => void): number {
  const times = Array.from({ length: SAMPLES }, (_, sample) => {
    const time = timeOnPhone(() => {
      for (let i = 0; i < runs; i++) run(sample * runs + i);
    });
    clearUp?.();
    return time;
  });
  return times.sort((a, b) => a - b)[SAMPLES >> 1] / runs;
}

/** How often `timeRuns` runs what it is given so many times. */
export const allRuns = (runs: number): number => SAMPLES * runs;
