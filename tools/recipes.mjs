// A recipe is the code that draws a picture. This writes a version of each recipe into the bundled sample, which keeps
// finished pictures by that version. The sample can't compute it from the recipes' files: they may have changed since
// it was bundled, and it would keep old pictures as new ones.
import { createHash } from 'node:crypto';
import { relative, sep } from 'node:path';

const MARK = /(["'`])__RECIPES__\1/;
/**
 * These modules read the tables of every feature. They don't count for a recipe; the tables that it reads are listed
 * instead.
 */
const TABLES = ['content/tables.ts', 'content/definitions.ts'];
const WHOLE_TABLE = /\browsOf\s*(?:<[^()]*>)?\(\s*["'](\w+)["']/g;

const fileOf = (id) => relative('.', id).split(sep).join('/');
const digest = (text) => createHash('md5').update(text).digest('hex').slice(0, 16);

/** For each module of the sample: a hash of its code and of all that it imports, and the tables that these read. */
export function recipes() {
  return {
    name: 'recipes',
    generateBundle(_, files) {
      const chunk = Object.values(files).find((file) => file.type === 'chunk' && MARK.test(file.code));
      if (!chunk) return;
      const modules = new Map();
      const moduleOf = (id) => {
        if (!modules.has(id)) {
          const info = this.getModuleInfo(id);
          const code = info?.code ?? '';
          modules.set(id, {
            digest: digest(code),
            tables: [...code.matchAll(WHOLE_TABLE)].map(([, table]) => table),
            imports: (info?.importedIds ?? []).filter((other) => !TABLES.includes(fileOf(other))),
          });
        }
        return modules.get(id);
      };
      const versions = {};
      for (const id of this.getModuleIds()) {
        if (!/^content\/.*\.ts$/.test(fileOf(id))) continue;
        const reached = new Set([moduleOf(id)]);
        for (const { imports } of reached) for (const other of imports) reached.add(moduleOf(other));
        const all = [...reached];
        const tables = new Set(all.flatMap((module) => module.tables));
        versions[fileOf(id)] = [digest(all.map((module) => module.digest).join()), ...tables];
      }
      const sorted = Object.fromEntries(Object.entries(versions).sort());
      chunk.code = chunk.code.replace(MARK, () => JSON.stringify(JSON.stringify(sorted)));
    },
  };
}
