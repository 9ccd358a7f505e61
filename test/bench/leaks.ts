import { onFault } from '#engine/base/fault';
import { FRAME_TIME } from '#engine/Engine';
import { closeWindows, openAtOnce, waysToWindows } from '#test/game/allWindows';
import { type Held, held } from '#test/game/held';
import { command, hurry, seeFight, seeScenes } from '#test/game/hurry';
import { opened } from '#test/game/timeFrames';

/** By how many percent these numbers are higher after the last round than after the one before it. */
const GROWTH = {
  memory: 'growth of the memory from round to round, in percent',
  textures: 'of the textures on the graphics card',
  pictures: 'of their bytes',
  listeners: 'of the listeners',
  waiting: 'of what waits on the clocks',
  objects: 'of the display objects that are off the stage',
};

/** What is left after the last round. */
const LEFT = {
  memory: 'megabytes of script memory that stay',
  pictures: 'of pictures on the graphics card',
};

export const limits = {
  ...Object.fromEntries(Object.values(GROWTH).map((name) => [name, 5])),
  [LEFT.memory]: 100,
  [LEFT.pictures]: 120,
};
export const atLogin = true;
export const isTimed = false;
export const start = 'late';
export const asMaster = true;

/** The first round doesn't count, since it loads files that stay in memory. */
const ROUNDS = 3;
const LOOK = 3000;
/** After this many milliseconds, the caches have dropped everything that isn't in use. */
const RELEASE = 360_000;
const SECOND = 1000;
const NAMED = 10;
const MEGABYTE = 1 << 20;

export async function measure(): Promise<Record<string, number>> {
  await opened();
  const run = hurry();
  // Some windows report a fault when they open without the data that other windows give them. It doesn't matter here.
  const before = onFault(() => {});
  command('join contest');
  // Waits until everything that follows a login is over.
  await run(LOOK);
  const rounds: Held[] = [];
  while (rounds.length < ROUNDS) {
    await seeScenes(run);
    await seeFight(run);
    for (const step of waysToWindows()) {
      openAtOnce(step);
      await run(2 * FRAME_TIME);
      closeWindows();
    }
    await run(RELEASE, SECOND);
    rounds.push(await held());
  }
  onFault(before);
  const [, first, last] = rounds;
  return { ...growth(first, last), ...grown(first.offStage, last.offStage), ...grown(first.files, last.files) };
}

function growth(first: Held, last: Held): Record<string, number> {
  const objects = ({ offStage }: Held) => Object.values(offStage).reduce((sum, count) => sum + count, 0);
  const from = { ...first, objects: objects(first) };
  const to = { ...last, objects: objects(last) };
  const kinds = Object.keys(GROWTH) as (keyof typeof GROWTH)[];
  return Object.fromEntries([
    ...kinds.map((kind) => [GROWTH[kind], 100 * (to[kind] / from[kind] - 1)]),
    [LEFT.memory, to.memory / MEGABYTE],
    [LEFT.pictures, to.pictures / MEGABYTE],
    ...kinds.map((kind) => [`${kind} after the last round`, to[kind]]),
  ]);
}

/** The files that have more textures than before, as a hint at the cause. */
function grown(before: Held['files'], after: Held['files']): Record<string, number> {
  return Object.fromEntries(
    Object.entries(after)
      .map(([name, count]) => [`more of ${name}`, count - (before[name] ?? 0)] as const)
      .filter(([, more]) => more > 0)
      .sort(([, a], [, b]) => b - a)
      .slice(0, NAMED),
  );
}
