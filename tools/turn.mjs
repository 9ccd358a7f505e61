// Limits how many tests and browsers run at once on a machine that several people share. Eight at once take ten times
// as long as groups of three.
import { createServer } from 'node:net';

/** A process that has a turn listens on its port. The system frees the port however the process ends. */
const PORTS = { tests: [47_311, 47_312, 47_313], browser: [47_321, 47_322, 47_323] };

/** Waits for one of the turns of that kind. */
export async function takeTurn(kind) {
  if (await takeOne(kind)) return;
  console.log('waiting for a turn: others are testing on this machine …');
  do await new Promise((resolve) => setTimeout(resolve, 500));
  while (!(await takeOne(kind)));
}

async function takeOne(kind) {
  for (const port of PORTS[kind]) if (await hold(port)) return true;
  return false;
}

function hold(port) {
  return new Promise((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(null));
    server.listen({ port, host: '127.0.0.1', exclusive: true }, () => resolve(server));
    server.unref();
  });
}

// node tools/turn.mjs browser COMMAND …: gives a turn to any other program, such as a script that opens a browser.
if (process.argv[1]?.endsWith('turn.mjs')) {
  const { spawnSync } = await import('node:child_process');
  const [kind, command, ...rest] = process.argv.slice(2);
  await takeTurn(kind);
  process.exit(spawnSync(command, rest, { stdio: 'inherit' }).status ?? 1);
}
