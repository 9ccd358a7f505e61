// npm run unit [-- FOLDER...]: runs the tests below the folders, all of them without one.
import { spawnSync } from 'node:child_process';
import { rmSync, writeFileSync } from 'node:fs';
import { bundle } from './bundle.mjs';
import { sources } from './files';

const files = sources(process.argv.slice(2)).filter((file) => file.endsWith('.test.ts'));
if (!files.length) {
  console.log('no tests there');
  process.exit(0);
}
// A run of its own folder each, so that people can test side by side.
const dir = `.build/unit-${process.pid}`;
await bundle(files, dir);
// The files that share a worker share the client, so it loads once a worker instead of once a file.
writeFileSync(
  `${dir}/vitest.config.mjs`,
  `export default { test: { include: ['**/*.test.mjs'], isolate: false, pool: 'threads', server: { deps: { external: [/chunks/] } } } };`,
);
const run = spawnSync('node_modules/.bin/vitest', ['run', '--root', dir], {
  stdio: 'inherit',
  env: { ...process.env, NODE_OPTIONS: '--enable-source-maps' },
});
rmSync(dir, { recursive: true, force: true });
process.exit(run.status ?? 1);
