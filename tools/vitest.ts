import { spawnSync } from 'node:child_process';
import { rmSync, writeFileSync } from 'node:fs';
import { bundle } from './bundle.mjs';

/** Bundles the test files and runs them; the answer is the exit code. */
export async function runTests(files: readonly string[], options: { isolate: boolean }): Promise<number> {
  // A run has a folder of its own, so that people can test side by side.
  const dir = `.build/tests-${process.pid}`;
  await bundle(files, dir);
  // Without isolation the files that share a worker share the client too: it loads once a worker, not once a file.
  const config = {
    include: ['**/*.{test,e2e}.mjs'],
    isolate: options.isolate,
    setupFiles: ['./setup.mjs'],
    pool: 'threads',
    // What a passing test prints hides what a failing one says.
    silent: 'passed-only',
    testTimeout: options.isolate ? 60_000 : 20_000,
    fileParallelism: !options.isolate,
  };
  // PixiJS looks for the browser's name as soon as it is loaded; Node has had one since version 21.
  writeFileSync(`${dir}/setup.mjs`, "globalThis.navigator ??= { userAgent: 'node' };");
  writeFileSync(
    `${dir}/vitest.config.mjs`,
    `export default { test: { ...${JSON.stringify(config)}, server: { deps: { external: [/chunks/] } } } };`,
  );
  const run = spawnSync('node_modules/.bin/vitest', ['run', '--root', dir], {
    stdio: 'inherit',
    env: { ...process.env, NODE_OPTIONS: '--enable-source-maps' },
  });
  rmSync(dir, { recursive: true, force: true });
  return run.status ?? 1;
}
