import { createHash } from 'node:crypto';
import type { Handler } from '../serve';
import type { World } from '../World';

/** One web service; what it answers goes out as JSON, a text as it is. */
export interface Service {
  /** Relative to the page. */
  readonly address: string;
  /** Signs the requests, for services that check it. */
  readonly key?: string;
  answer(query: URLSearchParams, port: number): unknown;
}

/** Hands each request to the service at that address, unless its signature is wrong. */
export function answerServices(services: readonly Service[], world: World): Handler {
  const byPath = new Map(services.map((service) => [new URL(service.address, 'http://page/').pathname, service]));
  return (request, response) => {
    const { pathname, searchParams } = new URL(request.url ?? '', 'http://page/');
    const service = byPath.get(pathname);
    if (!service) return false;
    if (world.gone) {
      request.socket.destroy();
    } else if (service.key !== undefined && !isSigned(searchParams, service.key)) {
      console.warn(`refused, wrong signature: ${pathname} ${searchParams.get('data')}`);
      response.writeHead(403, { 'Content-Type': 'text/plain' }).end('error');
    } else {
      const answer = service.answer(searchParams, request.socket.localPort ?? 0);
      const type = typeof answer === 'string' ? 'text/plain' : 'application/json';
      response.writeHead(200, { 'Content-Type': `${type}; charset=utf-8`, 'Cache-Control': 'no-store' });
      response.end(typeof answer === 'string' ? answer : JSON.stringify(answer));
    }
    return true;
  };
}

/** Every signed request has `data`, `time` and the MD5 digest of both and the key. */
export function sign(data: string, time: string, key: string): string {
  return createHash('md5').update(`${data}${time}${key}`).digest('hex');
}

function isSigned(query: URLSearchParams, key: string): boolean {
  return query.get('sign') === sign(query.get('data') ?? '', query.get('time') ?? '', key);
}
