import type { Handler } from '../serve';

/** Makes the file that the path names, or says that there is none. */
type Produce = (path: string) => Promise<{ type: string; body: Buffer } | null>;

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
