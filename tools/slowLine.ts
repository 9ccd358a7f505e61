import { createServer, type IncomingMessage, request, type ServerResponse } from 'node:http';
import { type AddressInfo, connect } from 'node:net';
import type { Duplex } from 'node:stream';
import { gzipSync } from 'node:zlib';

/** How many bytes of a file are sent before the other files get their turn. */
const PORTION = 4096;
const TEXT = /text|json|javascript/;

export interface Passed {
  readonly path: string;
  /** How much has been sent so far, compressed. */
  bytes: number;
}

export interface Line {
  readonly address: string;
  /** All files that were requested. */
  readonly files: readonly Passed[];
  close(): void;
}

/**
 * A server that passes on everything from `port`, but as slowly as a phone's line. All files share `bytesASecond`, and
 * each request waits `roundTrip` milliseconds first. Texts are compressed, as on an operator's web server.
 */
export async function slowLine(port: number, bytesASecond: number, roundTrip: number): Promise<Line> {
  const files: Passed[] = [];
  let free = 0;

  async function pass(file: Passed, data: Buffer, out: NodeJS.WritableStream): Promise<void> {
    for (let at = 0; at < data.length && out.writable; at += PORTION) {
      const portion = data.subarray(at, at + PORTION);
      const now = performance.now();
      free = Math.max(free, now) + (portion.length / bytesASecond) * 1000;
      await pause(free - now);
      out.write(portion);
      file.bytes += portion.length;
    }
  }

  function open(path: string): Passed {
    const file = { path, bytes: 0 };
    files.push(file);
    return file;
  }

  async function answer(asked: IncomingMessage, out: ServerResponse): Promise<void> {
    const { url: path = '', method, headers } = asked;
    const file = open(path);
    await pause(roundTrip);
    const forward = request({ port, path, method, headers }, async (found) => {
      const whole = Buffer.concat(await allOf(found));
      const isText = TEXT.test(found.headers['content-type'] ?? '');
      const body = isText ? gzipSync(whole) : whole;
      const { 'transfer-encoding': _, ...kept } = found.headers;
      const encoding = isText ? { 'content-encoding': 'gzip' } : {};
      out.writeHead(found.statusCode ?? 500, { ...kept, ...encoding, 'content-length': body.length });
      await pass(file, body, out);
      out.end();
    });
    forward.on('error', () => out.destroy());
    asked.pipe(forward);
  }

  async function join({ url, headers }: IncomingMessage, near: Duplex): Promise<void> {
    const file = open('the game server');
    const far = connect(port);
    near.on('error', () => far.destroy());
    const lines = Object.entries(headers).map(([name, value]) => `${name}: ${value}`);
    far.write([`GET ${url} HTTP/1.1`, ...lines, '', ''].join('\r\n'));
    near.pipe(far);
    try {
      for await (const data of far) await pass(file, data, near);
    } catch {
      // The player has left.
    }
    near.end();
  }

  const server = createServer(answer).on('upgrade', join);
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    files,
    close() {
      server.closeAllConnections();
      server.close();
    },
  };
}

const pause = (time: number) => new Promise<void>((go) => setTimeout(go, time));

async function allOf(answer: IncomingMessage): Promise<Buffer[]> {
  const parts: Buffer[] = [];
  for await (const part of answer) parts.push(part);
  return parts;
}
