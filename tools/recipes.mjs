// Tells the sample by which recipes it draws. By the time it runs, their files may have changed, and what it keeps on
// disk would be taken for the work of the new ones.
import { createHash } from 'node:crypto';
import { relative, sep } from 'node:path';

const MARK = /(["'`])__RECIPES__\1/;
/** These lead to the rows of every feature. What a recipe reads of them is noted apart. */
const TABLES = ['content/tables.ts', 'content/definitions.ts'];
const WHOLE_TABLE = /\browsOf\s*(?:<[^()]*>)?\(\s*["'](\w+)["']/g;

const fileOf = (id) => relative('.', id).split(sep).join('/');
const digest = (text) => createHash('md5').update(text).digest('hex').slice(0, 16);

/** For each module of the sample: what stands for its code and all that it imports, and the tables that those read. */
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
