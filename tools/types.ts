import { spawnSync } from 'node:child_process';
import { resolve } from 'node:path';
import { API, formatDiagnostics } from 'typescript/sync';
import { sources } from './files';

/** The second one knows only what the oldest phones have, which the client must do with. */
const PROJECTS = ['tsconfig.json', 'tsconfig.phones.json'];

/** What the compiler finds wrong below the folders, or anywhere without one. */
export function findTypeFaults(folders: readonly string[]): string[] {
  const outputs = folders.length ? checkFiles(sources(folders)) : PROJECTS.map(checkProject);
  return [...new Set(outputs.flatMap((output) => output.split(/\n(?=\S)/)).map((line) => line.trim()))].filter(Boolean);
}

function checkProject(project: string): string {
  return spawnSync('node_modules/.bin/tsc', ['-p', project, '--pretty', 'false'], { encoding: 'utf8' }).stdout;
}

/** Reads every file, since any feature may add to an interface, and checks only these: reading is the cheap part. */
function checkFiles(files: readonly string[]): string[] {
  if (!files.length) return [];
  // The compiler lives for a second; collecting its garbage would be a third of its work.
  process.env.GOGC ??= '800';
  const api = new API({ cwd: resolve('.') });
  try {
    const projects = api.createSnapshot({ openProjects: PROJECTS.map((project) => resolve(project)) }).getProjects();
    return projects.flatMap(({ program }) => {
      const known = new Set<string>(program.getSourceFileNames());
      return files
        .map((file) => resolve(file))
        .filter((file) => known.has(file))
        .map((file) => {
          const syntax = program.getSyntacticDiagnostics(file);
          return formatDiagnostics(syntax.length ? syntax : program.getSemanticDiagnostics(file), api);
        });
    });
  } finally {
    api.close();
  }
}
