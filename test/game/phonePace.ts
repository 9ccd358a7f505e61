/** How many times slower a phone's processor is than a desktop core. */
export const PHONE = 4;
const SAMPLES = 21;

/**
 * How many milliseconds the work would take on a phone: the time here, multiplied by `PHONE`. We don't let the browser
 * slow itself down, since it does that with pauses that are longer than a frame. The work also sees a clock that is
 * `PHONE` times as fast, since some tasks stop when their time is over.
 */
export function timeOnPhone(work: () => void): number {
  const start = performance.now();
  const { now } = Performance.prototype;
  performance.now = () => start + PHONE * (now.call(performance) - start);
  try {
    work();
    return performance.now() - start;
  } finally {
    // Restores the browser's own `now`.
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

/** How often `timeRuns` runs the work in total, if each sample has this many runs. */
export const allRuns = (runs: number): number => SAMPLES * runs;
