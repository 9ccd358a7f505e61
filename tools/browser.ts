import { existsSync } from 'node:fs';
import { type Browser, chromium, type Page } from 'playwright-core';

/** A finger's way, in the page's pixels. */
export type Stroke = readonly [fromX: number, fromY: number, toX: number, toY: number];

/** A phone's screen as a player uses it, in Chromium or WebKit. */
export interface Screen {
  /** Runs a function in the page. It is sent as text, so it can only use its argument. */
  evaluate<Argument, Answer>(run: (argument: Argument) => Answer, argument: Argument): Promise<Awaited<Answer>>;
  tap(x: number, y: number): Promise<void>;
  /** Drags one or several fingers at the same time, and lifts them. */
  stroke(...ways: readonly Stroke[]): Promise<void>;
  /** Presses the keys of a text; a new line is Enter. */
  type(text: string): Promise<void>;
  /** The visible page as a PNG file. */
  picture(): Promise<Buffer>;
}

const STROKE_STEPS = 5;

export function screenOf(page: Page): Screen {
  return {
    evaluate: (run, argument) => page.evaluate(run as never, argument) as never,
    tap: (x, y) => page.touchscreen.tap(x, y),
    type: (text) => page.keyboard.type(text),
    picture: () => page.screenshot(),
    async stroke(...ways) {
      const devTools = await page.context().newCDPSession(page);
      const at = (part: number) =>
        ways.map(([fromX, fromY, toX, toY], id) => ({
          id,
          x: fromX + (toX - fromX) * part,
          y: fromY + (toY - fromY) * part,
        }));
      for (let step = 0; step <= STROKE_STEPS; step++) {
        const type = step ? 'touchMove' : 'touchStart';
        await devTools.send('Input.dispatchTouchEvent', { type, touchPoints: at(step / STROKE_STEPS) });
      }
      await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
      await devTools.detach();
    },
  };
}

export async function openBrowser(): Promise<Browser> {
  const path = [process.env.CHROMIUM, '/usr/bin/chromium', '/usr/bin/google-chrome'].find((p) => p && existsSync(p));
  if (!path) throw new Error('no Chromium: install one, or name it in CHROMIUM');
  return chromium.launch({
    executablePath: path,
    args: [
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      '--autoplay-policy=no-user-gesture-required',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      // With these, a bench can collect garbage and then read exactly how much memory is in use.
      '--js-flags=--expose-gc',
      '--enable-precise-memory-info',
    ],
  });
}

/** Collects the errors and warnings of the page. If there are none, the list stays empty. */
export function complaints(page: Page): string[] {
  const found: string[] = [];
  page.on('pageerror', (error) => found.push(error.stack ?? String(error)));
  page.on('console', (message) => {
    if (message.type() === 'error') found.push(message.text());
  });
  return found;
}
