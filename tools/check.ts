// npm run check [-- FOLDER...]: checks types, style, import cycles, parts that skins lack, names that PixiJS has taken,
// and exports that nobody imports. With folders, it reports only mistakes in these.
import { spawnSync } from 'node:child_process';
import { relative } from 'node:path';
import { findCycles } from './cycles';
import { existingPaths } from './files';
import { findHiddenNames } from './hiddenNames';
import { findIdFaults } from './ids';
import { findSkinFaults } from './skins';
import { findTypeFaults } from './types';
import { findUnusedExports } from './unused';

const BIOME = 'node_modules/@biomejs/biome/bin/biome';

const folders = existingPaths(process.argv.slice(2)).filter((folder) => folder !== '.');
const concerns = (line: string) => !folders.length || folders.some((folder) => line.includes(folder));

const wrong = findTypeFaults(folders);
// The compiler explains an error in several lines. The last one says what doesn't fit.
for (const line of wrong) console.error(line.replace(/\n(?:.*\n)*\s*/, ' … '));

const style = spawnSync(
  process.execPath,
  [BIOME, 'check', '--reporter=github', '--max-diagnostics=200', '--no-errors-on-unmatched', ...folders],
  { encoding: 'utf8' },
);
// One line for each finding. Biome's own report also prints the code, which makes the findings hard to see.
const remark = /^::(\w+) title=([^,]+),file=([^,]+),line=(\d+).*?::(.*)$/gm;
for (const [, level, rule, file, line, text] of style.stdout.matchAll(remark)) {
  const what = rule === 'format' ? 'not formatted: "npm run format" does it' : text;
  console.error(`${relative('.', file)}(${line}): ${level} ${rule}: ${what}`);
}
if (style.status && !style.stdout.includes('::')) console.error(style.stdout, style.stderr);

const faults = [
  ...findCycles(),
  ...findSkinFaults(),
  ...findIdFaults(),
  ...findHiddenNames(),
  ...findUnusedExports(),
].filter(concerns);
for (const line of faults) console.error(line);

process.exit(wrong.length || style.status || faults.length ? 1 : 0);
