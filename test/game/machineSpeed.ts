/**
 * In milliseconds: how long `work` takes on a machine for which the limits of the benches are meant, in 95 of 100 runs.
 */
const REFERENCE = 2.5;
const BETWEEN_RUNS = 500;
const LEAST_RUNS = 40;
const PARTS = 2000;
const STEPS = 300;
const WIDTH = 640;

class Part {
  constructor(
    private x: number,
    private readonly speed: number,
  ) {}

  move(time: number): number {
    this.x += this.speed * time;
    if (this.x > WIDTH) this.x -= WIDTH;
    return this.x;
  }
}

/** Each run begins with the places that the last one has left. So the browser can't leave out any of the work. */
const places = new Float32Array(PARTS);

/** Like a frame, it makes objects, calls their methods and fills an array. It uses nothing of the client. */
function work(): void {
  const parts = Array.from(places, (place, n) => new Part(place, 1 + n / PARTS));
  for (let step = 0; step < STEPS; step++) {
    for (let n = 0; n < PARTS; n++) places[n] = parts[n].move(1 + places[(n * 7) % PARTS] / WIDTH);
  }
}

/** Watches how fast the machine is. The returned function ends this, and tells the speed as a share of the reference. */
export function watchMachine(): () => number {
  const times: number[] = [];
  const run = () => {
    const start = performance.now();
    work();
    times.push(performance.now() - start);
  };
  // The browser compiles the work during the first runs.
  for (let n = 0; n < LEAST_RUNS; n++) work();
  const timer = setInterval(run, BETWEEN_RUNS);
  return () => {
    clearInterval(timer);
    // A short bench is over before the first run.
    while (times.length < LEAST_RUNS) run();
    return REFERENCE / times.sort((a, b) => a - b)[Math.floor(times.length * 0.95)];
  };
}
