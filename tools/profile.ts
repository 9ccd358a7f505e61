import type { CDPSession } from 'playwright-core';

const MICROSECONDS_A_SAMPLE = 200;
const LINES = 45;
const NOT_SCRIPT = ['(root)', '(idle)', '(program)'];

/** Begins to sample a page; the answer ends that and tells where the script's time went, with and without callees. */
export async function startProfile(devTools: CDPSession): Promise<() => Promise<string>> {
  await devTools.send('Profiler.enable');
  await devTools.send('Profiler.setSamplingInterval', { interval: MICROSECONDS_A_SAMPLE });
  await devTools.send('Profiler.start');
  return async () => {
    const { nodes } = (await devTools.send('Profiler.stop')).profile;
    const byId = new Map(nodes.map((node) => [node.id, node]));
    const own = new Map<string, number>();
    const whole = new Map<string, number>();
    const add = (to: Map<string, number>, name: string, hits: number) => to.set(name, (to.get(name) ?? 0) + hits);
    const walk = (id: number, callers: readonly string[]): number => {
      const { callFrame, hitCount = 0, children = [] } = byId.get(id) as (typeof nodes)[number];
      const isScript = !NOT_SCRIPT.includes(callFrame.functionName);
      const name = `${callFrame.functionName || '(anonymous)'} ${callFrame.url.replace(/.*\/|\?.*/g, '')}`;
      const hits = children.reduce((sum, child) => sum + walk(child, [...callers, name]), isScript ? hitCount : 0);
      if (isScript) add(own, name, hitCount);
      // A function that calls itself counts once.
      if (isScript && !callers.includes(name)) add(whole, name, hits);
      return hits;
    };
    const all = walk(nodes[0].id, []);
    const top = (of: Map<string, number>) =>
      [...of]
        .sort((a, b) => b[1] - a[1])
        .slice(0, LINES)
        .map(([name, hits]) => `${((100 * hits) / all).toFixed(1).padStart(7)}% ${name}`);
    return ['with what it calls:', ...top(whole), 'by itself:', ...top(own)].join('\n');
  };
}
