/** Milliseconds that a phone needs for a beat: by it the city takes what it took when its limit was set. */
const BEAT_ON_PHONE = 3.7;
/** The game's objects don't fit into the processor's own memory, which neighbours make slower than the processor. */
const TREES = 16;
const MATRIX = 64;
/** Beats before the first that counts: the browser still compiles it. */
const WARM_UP = 100;
/** Others on the machine change its speed for seconds at a time. */
const NEIGHBOURS = 15;
export const SAMPLES = 21;

/** Only a bench's page has it. */
declare global {
  interface Window {
    devTools?(method: 'Performance.getMetrics'): Promise<{ metrics: { name: string; value: number }[] }>;
  }
}

interface Node {
  readonly x: number;
  readonly y: number;
  readonly kind: string;
  readonly children: Node[];
  /** What else a display object carries about. */
  readonly matrix: Float32Array;
}

/**
 * Tells how long a phone would take. Two things would else spoil that: a busy machine takes the processor away in the
 * middle of a frame, so only the time counts in which the page's thread had it; and the same machine can be half as fast
 * as an hour ago, so a piece of work that is always the same is timed beside each frame.
 */
export class PhonePace {
  private readonly trees = Array.from({ length: TREES }, makeTree);
  private next = 0;
  private readonly kinds = new Map<string, number>();
  private readonly out = new Float32Array(32_000);
  private at = 0;
  private readonly times: number[] = [];
  private readonly beats: number[] = [];
  /** What asking for the time costs by itself. */
  private readonly asking: number[] = [];

  constructor() {
    for (let i = 0; i < WARM_UP; i++) this.beat();
  }

  async time(work: () => void): Promise<void> {
    const start = await threadTime();
    const begun = await threadTime();
    work();
    const worked = await threadTime();
    this.beat();
    const end = await threadTime();
    this.asking.push(begun - start);
    this.times.push(worked - begun);
    this.beats.push(end - worked);
  }

  /** What each piece of work would have taken, in their order. */
  onPhone(): number[] {
    const asking = median(this.asking);
    return this.times.map((time, i) => {
      const beat = median(this.beats.slice(Math.max(0, i - NEIGHBOURS), i + NEIGHBOURS + 1)) - asking;
      return (Math.max(0, time - asking) * BEAT_ON_PHONE) / beat;
    });
  }

  /** What this machine's clock would show on a phone, for what can't be timed as one piece of work. */
  onPhoneClock(time: number): number {
    const beats = Array.from({ length: NEIGHBOURS }, () => {
      const start = performance.now();
      this.beat();
      return performance.now() - start;
    });
    return (time * BEAT_ON_PHONE) / median(beats);
  }

  private beat(): void {
    this.walk(this.trees[this.next++ % TREES], 0, 0);
  }

  /** Much as a frame is: records are made, looked up, and written into an array. */
  private walk({ x, y, kind, children, matrix }: Node, left: number, top: number): void {
    const place = { x: left + x, y: top + y };
    for (let i = 0; i < matrix.length; i += 8) matrix[i] = place.x + i;
    this.kinds.set(kind, (this.kinds.get(kind) ?? 0) + place.x);
    this.out[this.at++ % this.out.length] = place.x * 0.5 + place.y;
    this.out[this.at++ % this.out.length] = place.y;
    for (const child of children) this.walk(child, place.x, place.y);
  }
}

/** The usual time of one run, from samples that are long enough for the browser to slow them down evenly. */
export async function timeRuns(runs: number, run: (count: number) => void): Promise<number> {
  const pace = new PhonePace();
  for (let count = 0; count < SAMPLES * runs; ) {
    await pace.time(() => {
      for (const end = count + runs; count < end; ) run(count++);
    });
  }
  return median(pace.onPhone()) / runs;
}

/** Milliseconds for which the page's thread has had the processor. */
async function threadTime(): Promise<number> {
  const answer = await window.devTools?.('Performance.getMetrics');
  return 1000 * (answer?.metrics.find(({ name }) => name === 'ThreadTime')?.value ?? performance.now() / 1000);
}

function median(values: readonly number[]): number {
  return [...values].sort((a, b) => a - b)[values.length >> 1];
}

function makeTree(): Node {
  const nodes = Array.from(
    { length: 4000 },
    (_, i): Node => ({
      x: i,
      y: i * 2,
      kind: `k${i % 50}`,
      children: [],
      matrix: new Float32Array(MATRIX),
    }),
  );
  for (let i = 1; i < nodes.length; i++) nodes[i >> 2].children.push(nodes[i]);
  return nodes[0];
}
