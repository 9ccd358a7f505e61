import { createHash, randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Handler } from '../serve';

/** Makes the file that the path names, or says that there is none. */
export type Produce = (path: string) => Promise<{ type: string; body: Buffer } | null>;

const CACHE = '.build/content';
const A_DAY = 24 * 3600 * 1000;

/** Makes files and keeps them on disk, since drawing takes time; a new version begins anew. */
export function resourceFiles(produce: Produce, version: string): Produce {
  const folder = join(CACHE, version);
  forgetOthers(version);
  return async (path) => {
    const file = join(folder, createHash('sha1').update(path).digest('hex'));
    // Such a file is its type, a line break, and the body.
    if (existsSync(file)) {
      const content = readFileSync(file);
      const end = content.indexOf('\n');
      return { type: content.toString('utf8', 0, end), body: content.subarray(end + 1) };
    }
    const made = await produce(path);
    if (made) {
      // Renamed into place, since others may be reading: tests and the running client share the folder.
      mkdirSync(folder, { recursive: true });
      const draft = `${file}-${randomUUID()}`;
      writeFileSync(draft, Buffer.concat([Buffer.from(`${made.type}\n`), made.body]));
      renameSync(draft, file);
    }
    return made;
  };
}

/** Every change of a recipe begins a folder; those of today may still be in use. */
function forgetOthers(version: string): void {
  for (const name of existsSync(CACHE) ? readdirSync(CACHE) : []) {
    const changed = statSync(join(CACHE, name), { throwIfNoEntry: false })?.mtimeMs ?? Date.now();
    if (name !== version && Date.now() - changed > A_DAY) rmSync(join(CACHE, name), { recursive: true, force: true });
  }
}

/** Serves what is below `/resource/`. */
export function answerResources(files: Produce): Handler {
  return async (request, response) => {
    const { pathname } = new URL(request.url ?? '', 'http://page/');
    if (!pathname.startsWith('/resource/')) return false;
    const path = decodeURIComponent(pathname.slice('/resource/'.length));
    const file = await files(path);
    if (file) {
      response.writeHead(200, { 'Content-Type': file.type, 'Cache-Control': 'no-cache' }).end(file.body);
    } else {
      console.warn(`no such resource: ${path}`);
      response.writeHead(404).end();
    }
    return true;
  };
}
