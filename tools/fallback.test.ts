/*
 * Runs the bundling tool in a small temporary git project, where some files are broken after the
 * only commit. `tree` builds the project and returns a function that starts the tool in a new
 * process with the given folders as arguments. The test compares exit codes and printed words.
 */
import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { expect, onTestFinished, test } from 'vitest';

const says = (word: string) => `console.log('${word}');`;

/** A project whose tool loads every feature. `inWork` holds the edits since its only commit. */
function tree(inWork: Record<string, string>): (...named: string[]) => { status: number | null; said: string[] } {
  const cwd = mkdtempSync(join(tmpdir(), 'tree-'));
  onTestFinished(() => rmSync(cwd, { recursive: true }));
  const write = (files: Record<string, string>) => {
    for (const [file, text] of Object.entries(files)) {
      mkdirSync(dirname(join(cwd, file)), { recursive: true });
      writeFileSync(join(cwd, file), text);
    }
  };
  write({
    'package.json': '{ "devDependencies": {} }',
    'tsconfig.json': '{}',
    'tool.ts': "import.meta.glob('./src/*/register.ts', { eager: true });",
    'src/mine/register.ts': says('mine'),
    'src/old/register.ts': says('old'),
  });
  // The name and email are given here because git refuses to commit without an identity, and a
  // machine may have none set.
  spawnSync('git init && git add . && git -c user.name=t -c user.email=t@t commit -m first', { cwd, shell: true });
  write(inWork);
  // The child process runs in the temporary folder, so the tool is imported by an absolute URL
  // that is resolved here, in the project's own folder.
  const script = `(await import(${JSON.stringify(pathToFileURL('tools/bundle.mjs'))})).runTool('tool.ts');`;
  write({ 'run.mjs': script });
  return (...named) => {
    const { status, stdout } = spawnSync(process.execPath, ['run.mjs', ...named], { cwd, encoding: 'utf8' });
    // A word printed more than once counts once, in the order of its first appearance.
    return { status, said: [...new Set(stdout.split('\n').filter(Boolean))] };
  };
}

test('a folder runs without what others have broken, while its own faults and a run of everything fail', () => {
  const run = tree({
    'src/mine/register.ts': says('changed'),
    'src/old/register.ts': 'const = ;',
    'src/lost/register.ts': `import '#lost/nowhere'; ${says('lost')}`,
    'src/half/register.ts': `import { part } from './part'; part(); ${says('half')}`,
    'src/half/part.ts': 'export const other = 1;',
    'src/throws/register.ts': "throw new Error('not yet');",
  });
  // `mine` is named, so its edit is used as it is on disk. `old` comes from the commit, while
  // `lost`, `half` and `throws` were never committed and are left out.
  expect(run('src/mine')).toEqual({ status: 0, said: ['changed', 'old'] });
  // A named folder is never replaced, so its syntax error fails the run.
  expect(run('src/old').status).toBe(1);
  expect(run().status).toBe(1);
});
