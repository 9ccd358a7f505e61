import { spawnSync } from 'node:child_process';
import { resolve } from 'node:path';
import { API, formatDiagnostics } from 'typescript/sync';
import { sources } from './files';

/** The second project knows only the functions that the browsers of the oldest phones have. */
const PROJECTS = ['tsconfig.json', 'tsconfig.phones.json'];
const TSC = 'node_modules/typescript/bin/tsc';

/** The errors that the compiler finds below the folders, or anywhere if no folder is given. */
export function findTypeFaults(folders: readonly string[]): string[] {
  const outputs = folders.length ? checkFiles(sources(folders)) : PROJECTS.map(checkProject);
  return [...new Set(outputs.flatMap((output) => output.split(/\n(?=\S)/)).map((line) => line.trim()))].filter(Boolean);
}

function checkProject(project: string): string {
  return spawnSync(process.execPath, [TSC, '-p', project, '--pretty', 'false'], { encoding: 'utf8' }).stdout;
}

/**
 * Checks only these files. The compiler still reads all, since any feature may add to an interface, but that is fast.
 */
function checkFiles(files: readonly string[]): string[] {
  if (!files.length) return [];
  // The compiler runs for a second. Collecting its garbage would take a third of that.
  process.env.GOGC ??= '800';
  const api = new API({ cwd: resolve('.') });
  try {
    const projects = api.createSnapshot({ openProjects: PROJECTS.map((project) => resolve(project)) }).getProjects();
    return projects.flatMap(({ program }) => {
      const known = new Set<string>(program.getSourceFileNames());
      return files
        .map((file) => resolve(file).replaceAll('\\', '/'))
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
