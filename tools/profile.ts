import type { CDPSession } from 'playwright-core';

const MICROSECONDS_A_SAMPLE = 200;
const LINES = 60;
const NOT_SCRIPT = ['(root)', '(idle)', '(program)'];
/** The function in which a bench times a piece of work, such as a frame. */
const TIMED = 'timeOnPhone';
/** Only the slowest tenth of the timed pieces is profiled, since the limits are about these. */
const ONE_IN = 10;
const SHARE = 0.015;

/**
 * Starts to profile a page. The returned function ends this, and tells which functions have taken how much time, with
 * and without the functions that they call. If some work was timed with `timeOnPhone`, only the slowest of it counts.
 */
export async function startProfile(devTools: CDPSession): Promise<() => Promise<string>> {
  await devTools.send('Profiler.enable');
  await devTools.send('Profiler.setSamplingInterval', { interval: MICROSECONDS_A_SAMPLE });
  await devTools.send('Profiler.start');
  return async () => {
    const { nodes, samples = [] } = (await devTools.send('Profiler.stop')).profile;
    const callers = new Map(nodes.flatMap(({ id, children = [] }) => children.map((child) => [child, id])));
    const nodeOf = new Map(nodes.map((node) => [node.id, node.callFrame]));
    const stacks = new Map<number, string[]>();
    const stackOf = (id: number): string[] => {
      const known = stacks.get(id);
      if (known) return known;
      const { functionName, url } = nodeOf.get(id) as (typeof nodes)[number]['callFrame'];
      const caller = callers.get(id);
      const stack = [
        `${functionName || '(anonymous)'} ${url.replace(/.*\/|\?.*/g, '')}`,
        ...(caller === undefined ? [] : stackOf(caller)),
      ];
      stacks.set(id, stack);
      return stack;
    };
    const isTimed = (stack: readonly string[]) => stack.some((name) => name.startsWith(`${TIMED} `));
    const pieces: string[][][] = [];
    let goesOn = false;
    for (const id of samples) {
      const stack = stackOf(id);
      const timed = isTimed(stack);
      if (timed && !goesOn) pieces.push([]);
      if (timed) pieces[pieces.length - 1].push(stack);
      goesOn = timed;
    }
    pieces.sort((a, b) => b.length - a.length);
    const slow = pieces.slice(0, Math.ceil(pieces.length / ONE_IN)).flat();
    const chosen = slow.length
      ? slow
      : samples.map(stackOf).filter(([own]) => !NOT_SCRIPT.some((name) => own.startsWith(name)));
    const own = new Map<string, number>();
    const whole = new Map<string, number>();
    const add = (to: Map<string, number>, name: string) => to.set(name, (to.get(name) ?? 0) + 1);
    for (const stack of chosen) {
      add(own, stack[0]);
      for (const name of new Set(stack)) add(whole, name);
    }
    const top = (of: Map<string, number>) =>
      [...of]
        .sort((a, b) => b[1] - a[1])
        .slice(0, LINES)
        .map(([name, hits]) => `${((100 * hits) / chosen.length).toFixed(1).padStart(7)}% ${name}`);
    return ['who calls whom:', ...treeOf(chosen), 'with what it calls:', ...top(whole), 'by itself:', ...top(own)].join(
      '\n',
    );
  };
}

interface Caller {
  hits: number;
  readonly callees: Map<string, Caller>;
}

/** The tree of calls, beginning with the outermost functions. Calls with less than `SHARE` of the time are left out. */
function treeOf(stacks: readonly (readonly string[])[]): string[] {
  const root: Caller = { hits: stacks.length, callees: new Map() };
  for (const stack of stacks) {
    let at = root;
    for (const name of [...stack].reverse()) {
      const callee = at.callees.get(name) ?? { hits: 0, callees: new Map() };
      at.callees.set(name, callee);
      callee.hits++;
      at = callee;
    }
  }
  const linesOf = ({ callees }: Caller, depth: number): string[] =>
    [...callees]
      .filter(([, { hits }]) => hits >= stacks.length * SHARE)
      .sort(([, a], [, b]) => b.hits - a.hits)
      .flatMap(([name, callee]) => [
        `${((100 * callee.hits) / stacks.length).toFixed(1).padStart(7)}% ${' '.repeat(depth)}${name}`,
        ...linesOf(callee, depth + 1),
      ]);
  return linesOf(root, 0);
}
