import { readdirSync } from 'node:fs';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Screen } from '../../tools/browser';

type Client = Pick<typeof import('../../src/main'), 'Engine'>;

/** Without a graphics card each frame takes long, and CI has few processors. */
const PATIENCE = 120_000;
const PAUSE = 50;
/** An object that moves fewer pixels than this between two looks stands still. */
const RESTING = 1;

interface Look {
  /** Where to tap, in the page's pixels; absent until a finger would reach it. */
  place?: { x: number; y: number };
  /** All texts on the screen, for the message when an object can't be found. */
  texts: string[];
}

/** Plays the client in a browser. An object on the canvas is named by its text, or by its id in the skin. */
export class Player {
  /**
   * `client` is the path of the client's main script. Importing it again in the page returns the module that is already
   * running, and with it the engine.
   */
  constructor(
    readonly screen: Screen,
    private readonly client = builtClient(),
  ) {}

  /** Waits until a finger can reach the object, and taps it. */
  async tap(what: string): Promise<void> {
    const { x, y } = await this.placeOf(what);
    await this.screen.tap(x, y);
  }

  /**
   * Taps the object as soon as a finger can reach it. Until then, taps the buttons in `waysOut`, which close what
   * covers it.
   */
  async tapPast(waysOut: readonly string[], what: string): Promise<void> {
    await this.wait(what, async ({ place }) => {
      if (place) await this.screen.tap(place.x, place.y);
      for (const wayOut of place ? [] : waysOut) {
        const { place: out } = await this.look(wayOut);
        if (out) await this.screen.tap(out.x, out.y);
      }
      return place;
    });
  }

  /** Taps the object again and again, as players do, until `done` returns something true. */
  async tapUntil(what: string, done: () => unknown): Promise<void> {
    await this.wait(what, async ({ place }) => {
      if (!done() && place) await this.screen.tap(place.x, place.y);
      return done();
    });
  }

  /**
   * Where a finger can reach the object, in the page's pixels. Waits until the object stands still, since menus and
   * cameras move for a while.
   */
  async placeOf(what: string): Promise<{ x: number; y: number }> {
    let last = { x: Number.NaN, y: 0 };
    return this.wait(what, ({ place }) => {
      const rests = place && Math.hypot(place.x - last.x, place.y - last.y) < RESTING;
      last = place ?? last;
      return rests ? place : undefined;
    });
  }

  /** Waits until a text on the screen contains these words. */
  async read(words: string): Promise<void> {
    await this.wait(words, ({ texts }) => texts.some((text) => text.includes(words)));
  }

  /** Waits until no text on the screen is equal to these words. */
  async miss(words: string): Promise<void> {
    await this.wait(`the end of ${words}`, ({ texts }) => !texts.includes(words));
  }

  /** Rejects while another page is being loaded. */
  private look(what: string): Promise<Look> {
    return this.screen.evaluate(look, { client: this.client, what });
  }

  private async wait<T>(what: string, answer: (seen: Look) => T): Promise<NonNullable<Awaited<T>>> {
    const end = Date.now() + PATIENCE;
    for (let texts: string[] = []; ; ) {
      const seen = await this.look(what).catch(() => ({ texts }));
      const found = await answer(seen);
      if (found) return found;
      texts = seen.texts;
      if (Date.now() > end) throw new Error(`"${what}": nothing came of it; on the screen: ${texts.join(' | ')}`);
      await new Promise((again) => setTimeout(again, PAUSE));
    }
  }
}

function builtClient(): string {
  return `assets/${readdirSync('dist/assets').find((file) => file.startsWith('main-'))}`;
}

/** Runs in the page. */
async function look({ client, what }: { client: string; what: string }): Promise<Look> {
  const texts: string[] = [];
  if (!document.body.dataset.ready) return { texts };
  const { Engine }: Client = await import(new URL(client, location.href).href);
  const engine = Engine.getInstance();
  const { stage, touch, canvas, clock } = engine;
  // A new object has its place only after it was drawn.
  await new Promise<void>((drawn) => clock.setTimeout(drawn, null, 1));
  let top: DisplayObject | undefined;
  const search = (object: DisplayObject, named: unknown[]) => {
    if (!object.visible) return;
    const text: unknown = Reflect.get(object, 'text');
    if (text && typeof text === 'string') texts.push(text);
    if (text === what || named.includes(object)) top = object;
    // A part of a skin is a member of its view, however deep below the view it lies.
    const part: unknown = Reflect.get(object, what);
    for (const child of object.children) search(child, part ? [...named, part] : named);
  };
  search(stage, []);
  const found = top;
  if (!found || !canvas || !engine.isShown) return { texts };
  const { x, y } = found.toGlobal({ x: found.width / 2, y: found.height / 2 });
  const target = touch.findTarget(x, y);
  // A picture often takes the touches for the text on it. So a touch on the picture reaches the text too.
  const beside = target.parent?.children ?? [];
  const isBelow = beside.findIndex((child) => child.contains(found)) >= beside.indexOf(target);
  // A scene's camera takes its touches and passes them on.
  const inScene = 'setDragRectSize' in target;
  const reached = target !== stage && (found.contains(target) || isBelow || inScene);
  const { left, top: above, width } = canvas.getBoundingClientRect();
  const scale = width / stage.stageWidth;
  return { texts, place: reached ? { x: left + x * scale, y: above + y * scale } : undefined };
}
