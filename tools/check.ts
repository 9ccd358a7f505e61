// npm run check [-- FOLDER...]: types, style, import cycles and parts that skins lack; the folders narrow what is reported.
import { spawnSync } from 'node:child_process';
import { relative } from 'node:path';
import { findCycles } from './cycles';
import { findSkinFaults } from './skins';

const folders = process.argv.slice(2);
const concerns = (line: string) => !folders.length || folders.some((folder) => line.includes(folder));

/** The second one knows only what the oldest phones have, which the client must do with. */
const projects = ['tsconfig.json', 'tsconfig.phones.json'];
const types = projects.map(
  (project) => spawnSync('node_modules/.bin/tsc', ['-p', project, '--pretty', 'false'], { encoding: 'utf8' }).stdout,
);
const lines = new Set(types.flatMap((output) => output.split(/\n(?=\S)/)).map((line) => line.trim()));
const wrong = [...lines].filter((line) => line && concerns(line));
for (const line of wrong) console.error(line);

const style = spawnSync(
  'node_modules/.bin/biome',
  ['check', '--reporter=github', '--max-diagnostics=200', '--no-errors-on-unmatched', ...folders],
  {
    encoding: 'utf8',
  },
);
// One line each: the pictures of the code that Biome draws otherwise bury what matters.
const remark = /^::(\w+) title=([^,]+),file=([^,]+),line=(\d+).*?::(.*)$/gm;
for (const [, level, rule, file, line, text] of style.stdout.matchAll(remark)) {
  const what = rule === 'format' ? 'not formatted: "npm run format" does it' : text;
  console.error(`${relative('.', file)}(${line}): ${level} ${rule}: ${what}`);
}
if (style.status && !style.stdout.includes('::')) console.error(style.stdout, style.stderr);

const faults = [...findCycles(), ...findSkinFaults()].filter(concerns);
for (const line of faults) console.error(line);

process.exit(wrong.length || style.status || faults.length ? 1 : 0);
