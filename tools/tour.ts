// npm run tour [-- FOLDER...] [--seed N|N-N] [--taps N] [--hostile-names]
// Plays the visits of the features below the folders, and then taps on at random. test/tour/README.md tells what it finds.
import { mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { resolve } from 'node:path';
import { parseArgs } from 'node:util';
import type { TourOrder, TourReport } from '#test/tour/playFeature';
import { withoutDoor } from '#test/tour/withoutDoor';
import { existingPaths, sources } from './files';
import { visitTests } from './visits';
import { runTests } from './vitest';

const WINDOW_BASES = ['PopPanel', 'AlertBase'];

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    seed: { type: 'string', default: '1' },
    taps: { type: 'string', default: '300' },
    'hostile-names': { type: 'boolean', default: false },
  },
});
const [firstSeed, lastSeed = firstSeed] = values.seed.split('-').map(Number);
/**
 * With --seed 3-5 this gives 3, 4 and 5, and a single number gives just itself. A range that runs
 * backwards gives an empty list, which the check below turns down.
 */
const seeds = Array.from({ length: lastSeed - firstSeed + 1 }, (_, at) => firstSeed + at);
const order: TourOrder = {
  seeds,
  taps: Number(values.taps),
  hostileNames: values['hostile-names'],
  reports: resolve(`.build/tour-${process.pid}`),
};
const files = sources(existingPaths(positionals));
const tests = visitTests(files);
// The comparison of taps is negated so that NaN, from a word that is no number, fails as well.
if (!tests.length || !seeds.every(Number.isInteger) || !seeds.length || !(order.taps >= 0)) {
  console.error(tests.length ? '--seed and --taps take whole numbers' : 'there is no visits.ts to begin with');
  process.exit(1);
}
mkdirSync(order.reports, { recursive: true });
// An exit handler also runs on process.exit, which ends this script, but it can't wait for
// asynchronous work, hence rmSync.
process.once('exit', () => rmSync(order.reports, { recursive: true, force: true }));
// Must be set before runTests starts, because the order travels to the tests in the environment.
process.env.TOUR = JSON.stringify(order);
const status = await runTests(tests, { isolate: false, filesAWorker: 1 });

const reports = readdirSync(order.reports).map(
  (file): TourReport => JSON.parse(readFileSync(`${order.reports}/${file}`, 'utf8')),
);
const reached = new Set(reports.flatMap((report) => report.reached));
const isReachedElsewhere = namesInOtherVisits(files);
/**
 * A window that wasn't reached but is named in another room's visits leaves the count altogether.
 * One in withoutDoor stays in it without being missed: of 10 windows with 7 reached and 1 such, 2
 * are missed and the last line says 8 of 10.
 */
const windows = windowsIn(files).filter((name) => reached.has(name) || !isReachedElsewhere(name));
const missed = windows.filter((name) => !reached.has(name) && !(name in withoutDoor));
const lines = [
  ...new Set(reports.flatMap((report) => report.lines)),
  ...missed.map((name) => `never reached by tapping: ${name}`),
  ...Object.keys(withoutDoor).flatMap((name) => (reached.has(name) ? `has a door after all: ${name}` : [])),
];
// Sorting brings lines of one kind together, which printByKind needs to print each heading once.
printByKind(lines.sort());
const taps = reports.reduce((sum, report) => sum + report.taps, 0);
console.log(`seed ${values.seed}: ${taps} taps, ${windows.length - missed.length} of ${windows.length} windows`);
process.exit(status);

/** Names of windows that another room's visits open. They aren't missing from this tour. */
function namesInOtherVisits(own: readonly string[]): (name: string) => boolean {
  const others = sources(['src']).filter((file) => file.endsWith('/visits.ts') && !own.includes(file));
  const text = others.map((file) => readFileSync(file, 'utf8')).join('\n');
  // This is a plain text match, so a name counts only if it is written just like this, with single
  // quotes.
  return (name) => text.includes(`name: '${name}'`);
}

/** The window classes that these files declare, without classes that only serve as a base. */
function windowsIn(own: readonly string[]): string[] {
  const classes = sources(['src'])
    .filter((file) => !file.endsWith('.test.ts'))
    .flatMap((file) =>
      [...readFileSync(file, 'utf8').matchAll(/^(?:export )?(abstract )?class (\w+)(?:<.*>)? extends (\w+)/gm)].map(
        ([, isAbstract, name, base]) => ({ file, isAbstract, name, base }),
      ),
    );
  const windows = new Set(WINDOW_BASES);
  // The loop over a Set also reaches names added during it, so subclasses of subclasses are found:
  // PopPanel brings in A, and A brings in a B that extends it. It ends because a Set takes each
  // name once.
  for (const window of windows) for (const { name, base } of classes) if (base === window) windows.add(name);
  return classes
    .filter(({ file, isAbstract, base }) => !isAbstract && windows.has(base) && own.includes(file))
    .map(({ name }) => name);
}

/** Each line has the form "kind: text". */
function printByKind(sorted: readonly string[]): void {
  let last = '';
  // The pattern swallows the rest of the line, so "a: b: c" splits into a and "b: c".
  for (const [kind, what] of sorted.map((line) => line.split(/: (.*)/))) {
    if (kind !== last) console.log(`${kind}:`);
    console.log(`  ${what}`);
    last = kind;
  }
}
