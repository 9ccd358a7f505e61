// Runs frames only when the code asks for them, instead of 30 times a second. Without a graphics card, drawing takes
// most of the time, so only the frames that a picture needs are drawn.
import type { WebGLRenderer } from 'pixi.js';
import { GameSocket } from '#core/wire/GameSocket';
import { Engine, FRAME_TIME } from '#engine/Engine';
import { ResourceManager } from '#engine/res/ResourceManager';
import { Uploads } from '#engine/res/Uploads';
import { WholeFrames } from '#engine/res/WholeFrames';
import { AppLife } from '#engine/time/AppLife';
import { type Incoming, Line, type Outgoing } from './Line';

/** `npm run shot` puts this function on the page. */
declare function exchange(outgoing: Outgoing): Promise<Incoming>;

/**
 * In milliseconds of game time. If the client has sent nothing for this long, the page asks the stand-in for new
 * messages.
 */
const NEWS_EVERY = 500;
/**
 * Real milliseconds to wait for resources. A failed one is only tried again in a later frame, so waiting without a limit
 * might never end.
 */
const RESOURCE_PATIENCE = 20_000;

const engine = Engine.getInstance();
let line: Line | null = null;
let time = 0;
let told = 0;
let isMoreOnWay = false;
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

/** Lets the client run and load files, but draws nothing. */
export async function run(milliseconds: number): Promise<void> {
  for (let left = milliseconds; left > 0.001; left -= FRAME_TIME) {
    const elapsed = Math.min(left, FRAME_TIME);
    time += elapsed;
    if (engine.canvas) undrawn(() => engine.frame(elapsed));
    if (line?.hasNews || isMoreOnWay || time - told >= NEWS_EVERY) await talk();
    await loaded();
  }
}

/** Draws the stage, once everything that it shows has been loaded. */
export async function draw(): Promise<void> {
  await run(2 * FRAME_TIME);
  if (!engine.canvas) return;
  // Pictures may have left the graphics card. The first frame that needs them only asks for them, and isn't drawn.
  drawTwice();
  const end = performance.now() + RESOURCE_PATIENCE;
  do {
    await loaded();
    drawTwice();
    // A frame that is held back leaves the canvas empty, and the picture would be black.
  } while (isHeldBack() && performance.now() < end);
}

function isHeldBack(): boolean {
  return [...Uploads.getInstance().covers].some((cover) => cover instanceof WholeFrames);
}

/** If a frame has created many objects, only the next one is drawn. */
function drawTwice(): void {
  for (let frame = 0; frame < 2; frame++) engine.frame(0);
}

function renderer(): WebGLRenderer {
  return Reflect.get(engine, 'renderer');
}

function undrawn(work: () => void): void {
  const { render } = renderer();
  // Snapshots of a single object are drawn all the same, since they are shown later.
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
  isMoreOnWay = incoming.isMoreOnWay;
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
    if (engine.canvas) Uploads.getInstance().work(renderer());
    await pause(5);
  }
}

const channel = new MessageChannel();

/** Resolves in the browser's next task. `setTimeout` would add four milliseconds to each frame. */
function nextTask(): Promise<unknown> {
  return new Promise((done) => {
    channel.port1.onmessage = done;
    channel.port2.postMessage(0);
  });
}
