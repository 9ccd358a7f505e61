// npm run versions -- FOLDER: writes the list of file versions for FOLDER/resource, where the page looks for it.
import { existsSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join, relative, sep } from 'node:path';
import { readVersions } from '#boot/page/files';
import { nextVersions, packVersions, type VersionList } from './versionList';

const [folder = ''] = process.argv.slice(2);
const root = join(folder, 'resource');
const list = join(root, 'fileTime.xx');
if (!folder || !existsSync(join(root, 'default.res.json'))) {
  console.error('name the folder in which resource/default.res.json lies: npm run versions -- FOLDER');
  process.exit(1);
}

const files = new Map(
  readdirSync(root, { recursive: true, withFileTypes: true })
    // Players ask for compressed copies by the name of the original.
    .filter((entry) => !entry.isDirectory() && !/^\.|^fileTime\.xx|\.(gz|br)$/.test(entry.name))
    .map((entry) => join(entry.parentPath, entry.name))
    .sort()
    .map((file) => [relative(folder, file).split(sep).join('/'), readFileSync(file)]),
);
const before = readLast();
const next = nextVersions(files, before, new Date());
// Players may be reading the list, so it is replaced in one step.
writeFileSync(
  `${list}.new`,
  packVersions(next, (path) => files.get(path)?.length ?? 0),
);
renameSync(`${list}.new`, list);

const changed = [...files.keys()].filter((path) => next.files[path] !== before?.files[path]);
console.log(`release ${next.main}: ${changed.length} of ${files.size} files are fetched anew`);

function readLast(): VersionList | null {
  if (!existsSync(list)) return null;
  try {
    return readVersions(readFileSync(list));
  } catch (error) {
    throw new Error(`${list} is damaged. Put back that of the last release, or remove it`, { cause: error });
  }
}
