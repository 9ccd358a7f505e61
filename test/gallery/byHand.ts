// Takes the frames away from the browser: without a graphics card, drawing them is nearly all that a picture costs.
import type { Container, WebGLRenderer } from 'pixi.js';
import { GameSocket } from '#core/wire/GameSocket';
import { asPixi } from '#engine/display/asDisplay';
import { Engine, FRAME_TIME } from '#engine/Engine';
import { ResourceManager } from '#engine/res/ResourceManager';
import { Uploads } from '#engine/res/Uploads';
import { WholeFrames } from '#engine/res/WholeFrames';
import { AppLife } from '#engine/time/AppLife';
import { type Incoming, Line, type Outgoing } from './Line';

/** The tool that takes the pictures puts it on the page. */
declare function exchange(outgoing: Outgoing): Promise<Incoming>;

/** Milliseconds of the game after which the stand-in is asked for news, if the client has had nothing to say. */
const NEWS_EVERY = 500;
/** Real milliseconds; a resource that is tried again waits for frames, and must not hold them up for good. */
const RESOURCE_PATIENCE = 20_000;

const engine = Engine.getInstance();
let line: Line | null = null;
let time = 0;
let told = 0;
let fetching = 0;

export const pause = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));

/** From now on time passes only in `run`, for the client and the stand-in alike. */
export async function takeOver(): Promise<void> {
  window.requestAnimationFrame = () => 0;
  Reflect.set(AppLife.getInstance(), 'time', () => time);
  const { date } = await exchange({ passed: 0, address: null, sent: [] });
  Date.now = () => Math.floor(date + time);
  GameSocket.getInstance().open = (address) => {
    line = new Line(address);
    return line;
  };
  const { fetch } = window;
  window.fetch = (...request) => {
    fetching++;
    return fetch(...request).finally(() => fetching--);
  };
}

/** Lets the client run, with all that it waits for, and draws nothing. */
export async function run(milliseconds: number): Promise<void> {
  for (let left = milliseconds; left > 0.001; left -= FRAME_TIME) {
    const elapsed = Math.min(left, FRAME_TIME);
    time += elapsed;
    if (engine.canvas) undrawn(() => engine.frame(elapsed));
    if (line?.hasNews || time - told >= NEWS_EVERY) await talk();
    await loaded();
  }
}

/** Draws the stage, once all that it shows is there. */
export async function draw(): Promise<void> {
  await run(2 * FRAME_TIME);
  if (!engine.canvas) return;
  // Pictures that have left the graphics card are asked for by the first frame that needs them, and it isn't drawn.
  drawTwice();
  const end = performance.now() + RESOURCE_PATIENCE;
  do {
    await loaded();
    drawTwice();
    // The browser has shown the last whole frame and wiped the canvas, which would be black.
  } while (isHeldBack() && performance.now() < end);
}

function isHeldBack(): boolean {
  return [...Uploads.getInstance().covers].some((cover) => cover instanceof WholeFrames);
}

/** A frame that has much to make leaves drawing to the next one. */
function drawTwice(): void {
  for (let frame = 0; frame < 2; frame++) engine.frame(0);
}

function renderer(): WebGLRenderer {
  return Reflect.get(engine, 'renderer');
}

function undrawn(work: () => void): void {
  const { render } = renderer();
  // Snapshots of a part are drawn all the same: they are shown later.
  renderer().render = (what: unknown) => {
    if (what !== engine.stage) Reflect.apply(render, renderer(), [what]);
  };
  try {
    work();
  } finally {
    renderer().render = render;
  }
}

async function talk(): Promise<void> {
  const asking = line;
  const passed = time - told;
  told = time;
  const incoming = await exchange({ passed, sent: [], ...asking?.takeNews() });
  asking?.deliver(incoming);
}

async function loaded(): Promise<void> {
  let settled = false;
  ResourceManager.getInstance()
    .settled()
    .then(() => {
      settled = true;
    });
  await nextTask();
  for (const end = performance.now() + RESOURCE_PATIENCE; (!settled || fetching) && performance.now() < end; ) {
    // Pictures go to the graphics card when the stage is drawn, and count as loaded only then.
    if (engine.canvas) (asPixi(engine.stage) as Container).onRender?.(renderer());
    await pause(5);
  }
}

const channel = new MessageChannel();

/** A time-out would take four milliseconds of each frame. */
function nextTask(): Promise<unknown> {
  return new Promise((done) => {
    channel.port1.onmessage = done;
    channel.port2.postMessage(0);
  });
}
