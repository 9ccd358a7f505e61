// npm run webkit -- [STEP]... [--query 'start=late&gm'] [--size 640x1136]: plays the built client in WebKit, on real time.
// STEP  played in their order: --tap PLACE (a text, a part of a skin, or X,Y) · --drag 'X,Y>X,Y' · --type TEXT
//       --until TEXT · --wait MS · --gm COMMAND · --run SCRIPT (in the page; prints its value) · --snap NAME (to .build/shots/)
import { mkdirSync, writeFileSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { openSandbox } from '#sandbox/openSandbox';
import { Player } from '#test/e2e/Player';
import { PROLOGUE, WebKit } from '#test/e2e/WebKit';

const SHOTS = '.build/shots';
const numbers = (text: string) => text.split(/[,>x]/).map(Number);

const STEPS: Record<string, (value: string) => unknown> = {
  tap: (place) => (/^\d+,\d+$/.test(place) ? screen.tap(numbers(place)[0], numbers(place)[1]) : player.tap(place)),
  drag: (way) => screen.stroke(numbers(way) as [number, number, number, number]),
  type: (text) => screen.type(text),
  until: (text) => player.read(text),
  wait: (time) => new Promise((go) => setTimeout(go, Number(time))),
  gm: (command) => sandbox.game.gm(command),
  run: async (script) => console.log(await screen.evaluate(new Function(`return ${script}`) as () => unknown)),
  snap: async (name) => {
    const file = `${SHOTS}/webkit-${name}.png`;
    writeFileSync(file, await screen.picture());
    console.log(file);
  },
};

const string = { type: 'string' } as const;
const { values, tokens } = parseArgs({
  tokens: true,
  options: {
    ...Object.fromEntries(Object.keys(STEPS).map((name) => [name, string])),
    query: { type: 'string', default: 'start=late&gm' },
    size: { type: 'string', default: '640x1136' },
  },
});
mkdirSync(SHOTS, { recursive: true });
const sandbox = await openSandbox({ built: true, prologue: PROLOGUE });
const [width, height] = numbers(values.size);
const screen = await WebKit.open(width, height);
const player = new Player(screen);
let failed = false;
try {
  await screen.goto(`${sandbox.address}/?${values.query}`);
  for (const token of tokens) if (token.kind === 'option') await STEPS[token.name]?.(token.value ?? '');
} catch (error) {
  failed = true;
  console.error((error as Error).message);
  await STEPS.snap('failed');
}
for (const complaint of await screen.complaints()) {
  failed = true;
  console.error(complaint);
}
await screen.close();
await sandbox.close();
process.exit(failed ? 1 : 0);
