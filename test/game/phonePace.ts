/** How many times slower a phone's processor is than a desktop core. */
export const PHONE = 4;
const SAMPLES = 21;

/**
 * Milliseconds that a piece of work takes on a phone: its time here, `PHONE` times as long. A browser can slow itself
 * down, but it does so by pauses that are longer than a frame. The work reads the phone's time as well, since some of
 * it goes on until its share of the frame is used up.
 */
export function timeOnPhone(work: () => void): number {
  const start = performance.now();
  const { now } = Performance.prototype;
  performance.now = () => start + PHONE * (now.call(performance) - start);
  try {
    work();
    return performance.now() - start;
  } finally {
    // Uncovers the browser's own `now` again.
    Reflect.deleteProperty(performance, 'now');
  }
}

/**
 * The usual time of one run, from samples that are long enough for the browser's clock. `clearUp` follows each sample
 * and isn't timed.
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

/** How often `timeRuns` calls `run` in all, with this many runs a sample. */
export const allRuns = (runs: number): number => SAMPLES * runs;
