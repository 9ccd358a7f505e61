import { createHash } from 'node:crypto';
import type { Handler } from '../serve';
import type { World } from '../World';

/** One web service. It sends its answer as JSON, or unchanged if that is a text. */
export interface Service {
  /** Relative to the page. */
  readonly address: string;
  /** Signs the requests, for services that check it. */
  readonly key?: string;
  answer(query: URLSearchParams, port: number): unknown;
}

/** Asks the service at an address. Returns null if there is no such service, and throws if the services are down. */
export type Ask = (url: string, port: number) => Response | null;

/** Hands each request to the service at that address, unless its signature is wrong. */
export function askServices(services: readonly Service[], world: World): Ask {
  const byPath = new Map(services.map((service) => [new URL(service.address, 'http://page/').pathname, service]));
  return (url, port) => {
    const { pathname, searchParams } = new URL(url, 'http://page/');
    const service = byPath.get(pathname);
    if (!service) return null;
    if (world.gone) throw new TypeError('nobody is there');
    if (service.key !== undefined && !isSigned(searchParams, service.key)) {
      console.warn(`refused, wrong signature: ${pathname} ${searchParams.get('data')}`);
      return new Response('error', { status: 403 });
    }
    const answer = service.answer(searchParams, port);
    return typeof answer === 'string' ? new Response(answer) : Response.json(answer);
  };
}

/** Answers the requests of a server by asking the web services. */
export function answerServices(ask: Ask): Handler {
  return async (request, response) => {
    let answer: Response | null;
    try {
      // The game server has the port that the page came from. That may be the port of a slow line before this server.
      answer = ask(request.url ?? '', Number(new URL(`http://${request.headers.host}`).port || 80));
    } catch {
      request.socket.destroy();
      return true;
    }
    if (!answer) return false;
    const headers = { 'Content-Type': answer.headers.get('Content-Type') ?? '', 'Cache-Control': 'no-store' };
    response.writeHead(answer.status, headers).end(await answer.text());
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
