// npm run check [-- FOLDER...]: types, style and import cycles; the folders narrow what is reported.
import { spawnSync } from 'node:child_process';
import { findCycles } from './cycles';

const folders = process.argv.slice(2);
const concerns = (line: string) => !folders.length || folders.some((folder) => line.includes(folder));

const types = spawnSync('node_modules/.bin/tsc', ['-p', '.', '--pretty', 'false'], { encoding: 'utf8' });
const wrong = types.stdout.split(/\n(?=\S)/).filter((line) => line.trim() && concerns(line));
for (const line of wrong) console.error(line);

const style = spawnSync('node_modules/.bin/biome', ['check', '--max-diagnostics=50', ...folders], { stdio: 'inherit' });

const cycles = findCycles().filter(concerns);
for (const line of cycles) console.error(line);

process.exit(wrong.length || style.status || cycles.length ? 1 : 0);
