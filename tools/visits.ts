import { mkdirSync, renameSync, writeFileSync } from 'node:fs';
import { basename, dirname, relative } from 'node:path/posix';

/** Writes a test file for each `visits.ts`, so that several workers can play the visits side by side. */
export function visitTests(files: readonly string[]): string[] {
  return files
    .filter((file) => file.startsWith('src/') && basename(file) === 'visits.ts')
    .map((file) => {
      const folder = dirname(file);
      const test = `.build/visits/${folder.replaceAll('/', '-')}.test.ts`;
      const from = (path: string) => relative(dirname(test), path).replace(/\.ts$/, '');
      const code = [
        `import visits from '${from(file)}';`,
        `import { playFeature } from '${from('test/tour/playFeature.ts')}';`,
        `playFeature('${folder}', visits);`,
      ];
      mkdirSync(dirname(test), { recursive: true });
      // Another run may be reading the file, so it is replaced in one step.
      writeFileSync(`${test}.${process.pid}`, code.join('\n'));
      renameSync(`${test}.${process.pid}`, test);
      return test;
    });
}
