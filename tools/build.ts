// npm run build: makes dist/, what an operator uploads.
import { readdirSync, readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { build } from 'vite';

/** What a player waits for before the first screen, compressed. A phone on a slow line has it in two seconds. */
const FIRST_BUNDLE = 350 * 1024;

await build({ logLevel: 'warn' });

const page = readFileSync('dist/index.html', 'utf8');
const first = [...page.matchAll(/(?:src|href)="\.\/(assets\/[^"]+)"/g)].map(([, file]) => file);
const size = (file: string) => gzipSync(readFileSync(`dist/${file}`)).length;
const total = first.reduce((sum, file) => sum + size(file), 0);
console.log(`first bundle: ${(total / 1024).toFixed(0)} KB compressed (at most ${FIRST_BUNDLE / 1024})`);
for (const file of readdirSync('dist/assets').filter(
  (name) => name.endsWith('.js') && !first.includes(`assets/${name}`),
))
  console.log(`later: ${file} ${(size(`assets/${file}`) / 1024).toFixed(0)} KB`);
process.exit(total > FIRST_BUNDLE ? 1 : 0);
