import { existsSync, readdirSync, readFileSync } from 'node:fs';

/** The texts of all source files in a folder, but for tests. */
export function* textsIn(folder: string): Generator<string> {
  if (!existsSync(folder)) return;
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    const path = `${folder}/${entry.name}`;
    if (entry.isDirectory()) yield* textsIn(path);
    else if (/\.(ts|xml|json)$/.test(entry.name) && !entry.name.endsWith('.test.ts')) yield readFileSync(path, 'utf8');
  }
}
