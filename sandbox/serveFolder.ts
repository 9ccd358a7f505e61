/*
 * Turns a folder into a handler that answers with the file a request's path names, or returns
 * false so that the next handler gets its turn.
 */
import { existsSync, readFileSync, statSync } from 'node:fs';
import { extname, join, resolve, sep } from 'node:path';
import type { Handler } from './serve';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.woff2': 'font/woff2',
};

/** Serves the files of a folder, and nothing outside of it. */
export function serveFolder(folder: string): Handler {
  const root = resolve(folder);
  return (request, response) => {
    const { pathname } = new URL(request.url ?? '', 'http://page/');
    // Decoding comes before `join`, so `/..%2fx` becomes `/../x` and resolves to a path beside the
    // root.
    const file = join(root, decodeURIComponent(pathname), pathname.endsWith('/') ? 'index.html' : '');
    // The separator matters: without it, a sibling such as `dist-old` would count as inside
    // `dist`.
    if (!file.startsWith(root + sep) || !existsSync(file) || !statSync(file).isFile()) return false;
    response.writeHead(200, { 'Content-Type': TYPES[extname(file)] ?? 'application/octet-stream' });
    response.end(readFileSync(file));
    return true;
  };
}
