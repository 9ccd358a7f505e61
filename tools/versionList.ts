import { createHash } from 'node:crypto';
import { deflateSync } from 'node:zlib';
import { counted } from '#content/tables';

/** The versions of all files. With it players download only the files that have changed. */
export interface VersionList {
  /** Names the release in reports. */
  readonly main: string;
  /** The version of each file by its path. */
  readonly files: Readonly<Record<string, number>>;
}

/** The path under which the list has the version for all files that it doesn't contain. */
export const PROGRAM = 'main.js';
/** The lower 24 bits of a version depend on the file's content, and the bits above them on the release. */
const CONTENT = 0xffffff;
const A_MINUTE = 60_000;

/**
 * The list for the next release. An unchanged file keeps its version, and a changed one gets a new one. Old versions
 * are never used again, not even after a return to an old release, because caches may hold other content under them.
 */
export function nextVersions(files: ReadonlyMap<string, Buffer>, before: VersionList | null, now: Date): VersionList {
  const release = (before?.files[PROGRAM] ?? Math.floor(now.getTime() / A_MINUTE)) + 1;
  const versionOf = (path: string, body: Buffer) => {
    const content = createHash('md5').update(body).digest().readUIntLE(0, 3);
    const last = before?.files[path] ?? 0;
    return last && (last & CONTENT) === content ? last : (release & 0xff) * (CONTENT + 1) + content;
  };
  return {
    main: now.toISOString().replace(/[-:]|\..*/g, ''),
    files: Object.fromEntries([[PROGRAM, release], ...[...files].map(([path, body]) => [path, versionOf(path, body)])]),
  };
}

/**
 * The list in the form in which the page downloads it. The sizes are for programs that download all files in advance.
 */
export function packVersions({ main, files }: VersionList, sizeOf: (path: string) => number = () => 0): Buffer {
  const entries = Object.entries(files).map(([path, version]) => {
    const numbers = Buffer.alloc(8);
    numbers.writeUInt32LE(version, 0);
    numbers.writeUInt32LE(sizeOf(path), 4);
    return Buffer.concat([counted(path), numbers]);
  });
  return deflateSync(Buffer.concat([counted(main), ...entries]));
}
