import { onFault } from '#engine/base/fault';
import { closeWindows, openAtOnce, waysToWindows } from '#test/game/allWindows';
import { held } from '#test/game/held';
import { command, hurry, seeFight, seeScenes } from '#test/game/hurry';
import { opened } from '#test/game/timeFrames';

/** Megabytes of script memory and of pictures on the graphics card: together they have to fit into a phone's page. */
export const limits = {
  'scripts in the city': 60,
  'pictures in the city': 75,
  'scripts in a battle': 70,
  'pictures in a battle': 250,
  'scripts after half an hour': 70,
  'pictures after half an hour': 100,
};
export const atLogin = true;
export const isTimed = false;
export const start = 'late';
export const asMaster = true;

const MEGABYTE = 1 << 20;
const SECOND = 1000;
const MINUTES = 300_000;
/**
 * Milliseconds after which the client has connected again. It loses its connection because the clock was put forward.
 */
const SETTLING = 5000;
/** Milliseconds of a battle in which everybody has used his skills. */
const FIGHT = 20_000;
/** How many windows a player sees in half an hour, and for how long each. */
const WINDOWS = 63;
const LOOK = 25_000;
const NAMED = 12;

export async function measure(): Promise<Record<string, number>> {
  await opened();
  const run = hurry();
  // Some windows report a fault when they open without the data that other windows give them. It doesn't matter here.
  const before = onFault(() => {});
  command('join contest');
  await run(SETTLING);
  // The contest may begin on another day, and the window with that day's gift would cover the city.
  closeWindows();
  await run(MINUTES, SECOND);
  const figures = await weigh('in the city');
  await seeScenes(run);
  await seeFight(run, async () => {
    await run(FIGHT);
    Object.assign(figures, await weigh('in a battle'));
  });
  const ways = waysToWindows();
  for (let i = 0; i < WINDOWS; i++) {
    openAtOnce(ways[Math.floor((i * ways.length) / WINDOWS)]);
    await run(LOOK, SECOND);
    closeWindows();
  }
  onFault(before);
  return { ...figures, ...(await weigh('after half an hour')) };
}

async function weigh(when: string): Promise<Record<string, number>> {
  const { memory, pictures, bytes } = await held();
  const largest = Object.entries(bytes)
    .sort(([, a], [, b]) => b - a)
    .slice(0, NAMED)
    .map(([name, size]) => [`${when}: ${name}`, size / MEGABYTE]);
  return {
    [`scripts ${when}`]: memory / MEGABYTE,
    [`pictures ${when}`]: pictures / MEGABYTE,
    ...Object.fromEntries(largest),
  };
}
