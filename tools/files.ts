import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';

/** The project's TypeScript files below the given folders, also those that git doesn't know yet. */
export function sources(folders: readonly string[] = []): string[] {
  const list = execFileSync('git', ['ls-files', '-co', '--exclude-standard', '--', ...folders], { maxBuffer: 1 << 28 });
  return list
    .toString()
    .split('\n')
    .filter((file) => file.endsWith('.ts') && existsSync(file));
}
