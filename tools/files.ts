import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { relative } from 'node:path';
import { dirname, join } from 'node:path/posix';

/** The project's TypeScript files below the given folders, also those that git doesn't know yet. */
export function sources(folders: readonly string[] = []): string[] {
  const list = execFileSync('git', ['ls-files', '-co', '--exclude-standard', '--', ...folders], { maxBuffer: 1 << 28 });
  return list
    .toString()
    .split('\n')
    .filter((file) => file.endsWith('.ts') && existsSync(file));
}

/**
 * The paths of a command line as git writes them. Ends the command if one doesn't exist, since a misspelt folder would
 * pass every test.
 */
export function existingPaths(paths: readonly string[]): string[] {
  const missing = paths.filter((path) => !existsSync(path));
  if (!missing.length) return paths.map((path) => relative('.', path).replaceAll('\\', '/') || '.');
  console.error(`there is no ${missing.join(', no ')}`);
  process.exit(1);
}

/** The source file that an import in the file `from` leads to; null for packages. */
export function resolveImport(from: string, name: string): string | null {
  const inside = /^#(?:sandbox|content|test)\//.test(name) ? name.slice(1) : `src/${name.slice(1)}`;
  const path = name.startsWith('#') ? `${inside}.ts` : `${join(dirname(from), name)}.ts`;
  return /^[#.]/.test(name) && existsSync(path) ? path : null;
}
