import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { availableParallelism, totalmem } from 'node:os';
import { resolve } from 'node:path';
import { bundle, chunksIn } from './bundle.mjs';
import { isLenient, takeBackThrower } from './fallback.mjs';

/** Each worker loads the whole client first. This is worth it only if the worker has several files to run. */
const FILES_A_WORKER = 6;
/**
 * How many workers the machine has memory for. After many files, each takes up to 1.2 GB. 2 GB are left to everything
 * else.
 */
const ROOM = Math.max(1, Math.floor((totalmem() / 2 ** 30 - 2) / 1.2));
/** Milliseconds for each test and hook, on a machine that many share. */
const TIME_LIMIT = 900_000;

interface Options {
  readonly isolate: boolean;
  /** A smaller number than `FILES_A_WORKER`, for files that take long. */
  readonly filesAWorker?: number;
}

/** Bundles the test files and runs them. Returns the exit code. */
export async function runTests(files: readonly string[], options: Options): Promise<number> {
  // A run has a folder of its own, so that people can test side by side.
  const dir = `.build/tests-${process.pid}`;
  process.once('exit', () => rmSync(dir, { recursive: true, force: true }));
  const thrown = resolve(dir, 'thrown.txt');
  for (;;) {
    await bundle(files, dir);
    const status = runBundled(dir, files.length, options, thrown);
    if (!existsSync(thrown)) return status;
    const stack = readFileSync(thrown, 'utf8');
    if (takeBackThrower(stack)) continue;
    console.error(stack);
    return 1;
  }
}

/** An error while the client loads ends the run at once, and is written to the file `thrown`. */
function runBundled(dir: string, count: number, options: Options, thrown: string): number {
  const cores = isLenient ? Math.min(3, availableParallelism()) : availableParallelism();
  // Without isolation, all files of a worker share one client, so it is loaded only once for each worker.
  const config = {
    include: ['**/*.{test,e2e}.mjs'],
    isolate: options.isolate,
    setupFiles: ['./setup.mjs'],
    pool: 'threads',
    maxWorkers: Math.min(cores, ROOM, Math.ceil(count / (options.filesAWorker ?? FILES_A_WORKER))),
    // The output of passing tests would hide that of a failing one.
    silent: 'passed-only',
    // A test that runs out of time goes on, and makes the next ones fail too. So the limit is only for tests that hang.
    testTimeout: TIME_LIMIT,
    hookTimeout: TIME_LIMIT,
    // Files that share a worker also share classes and globals. What one test replaces must not reach the next one.
    restoreMocks: true,
    unstubGlobals: true,
    unstubEnvs: true,
    // Shortens the lists that a failed comparison prints. A window in them would be printed with all that it refers to.
    diff: { truncateThreshold: 60 },
    fileParallelism: !options.isolate,
  };
  // PixiJS reads the browser's name while it loads, and Node 20 has none.
  writeFileSync(
    `${dir}/setup.mjs`,
    `import { writeFileSync } from 'node:fs';
    globalThis.navigator ??= { userAgent: 'node' };
    for (const chunk of ${JSON.stringify(isLenient ? chunksIn(dir) : [])}) {
      await import(chunk).catch((error) => {
        writeFileSync(${JSON.stringify(thrown)}, String(error?.stack ?? error));
        process.kill(process.pid, 'SIGKILL');
      });
    }`,
  );
  writeFileSync(
    `${dir}/vitest.config.mjs`,
    `export default { test: { ...${JSON.stringify(config)}, server: { deps: { external: [/chunks/] } } } };`,
  );
  const run = spawnSync(process.execPath, ['node_modules/vitest/vitest.mjs', 'run', '--root', dir], {
    stdio: 'inherit',
    env: { ...process.env, NODE_OPTIONS: '--enable-source-maps' },
  });
  return run.status ?? 1;
}
