import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, readdirSync } from 'node:fs';
import { type AddressInfo, createServer } from 'node:net';
import type { Screen, Stroke } from '../../tools/browser';

/** The browser that comes with the WebKit library, in a folder named after the machine's processor. */
const BROWSER = 'webkit2gtk-4.1/MiniBrowser';
const DISPLAY_SIZE = '1600x1600x24';
/** The driver has started after this many milliseconds, also on a busy machine. */
const PATIENCE = 120_000;
const PAUSE = 50;
/** The Enter key in WebDriver. */
const ENTER = '\uE007';
const QUICK = {
  // Without this limit WebKit keeps asking the system how much memory is left.
  JSC_gcMaxHeapSize: '500000000',
  // Shaders are compiled for the processor here, and run too briefly to be worth optimising.
  GALLIVM_PERF: 'nopt',
};
/** How many milliseconds a drag takes. */
const STROKE_TIME = 150;

/** The page stores its own errors, since the driver doesn't report any. */
type Listening = Window & { complaints?: string[] };

/** The page runs this before everything else. It makes drawing cheaper, and stores the page's errors. */
export const PROLOGUE = `(${prepare})()`;

/**
 * Debian's WebKit, which is the most similar browser to an iPhone's that runs here. Its driver has a single finger,
 * which the page sees as a mouse.
 */
export class WebKit implements Screen {
  private session = '';

  private constructor(
    private readonly driver: string,
    private readonly processes: readonly ChildProcess[],
  ) {}

  /** Opens a window whose page has this size. WebKit's windows are at least 340 pixels wide. */
  static async open(width: number, height: number): Promise<WebKit> {
    const port = await freePort();
    const display = spawn('Xvfb', ['-displayfd', '1', '-screen', '0', DISPLAY_SIZE, '-nolisten', 'tcp'], {
      stdio: ['ignore', 'pipe', 'ignore'],
    });
    const failed = once(display, 'error').then(([error]) => Promise.reject(missing(error)));
    const [number] = await Promise.race([once(display.stdout, 'data'), failed]);
    const driver = spawn('WebKitWebDriver', [`--port=${port}`], {
      stdio: 'ignore',
      env: { ...process.env, ...QUICK, DISPLAY: `:${String(number).trim()}` },
    });
    const webKit = new WebKit(`http://127.0.0.1:${port}`, [driver, display]);
    process.once('exit', () => webKit.end());
    try {
      await Promise.race([webKit.begin(), once(driver, 'error').then(([error]) => Promise.reject(missing(error)))]);
      await webKit.ask('POST', '/window/rect', { x: 0, y: 0, width, height });
    } catch (error) {
      webKit.end();
      throw error;
    }
    return webKit;
  }

  async goto(url: string): Promise<void> {
    await this.ask('POST', '/url', { url });
  }

  /** Runs a function in the page. It is sent as text, so it can only use its argument. */
  async evaluate<Argument, Answer>(run: (argument: Argument) => Answer, argument?: Argument): Promise<Awaited<Answer>> {
    const script = `const done = arguments[1];
      new Promise((answer) => answer((${run})(arguments[0])))
        .then((value) => done({ value }), (error) => done({ error: error + '\\n' + error.stack }));`;
    const { value, error } = await this.ask('POST', '/execute/async', { script, args: [argument ?? null] });
    if (error) throw new Error(error);
    return value;
  }

  tap(x: number, y: number): Promise<void> {
    return this.point([x, y, x, y], 0);
  }

  async stroke(...ways: readonly Stroke[]): Promise<void> {
    if (ways.length > 1) throw new Error('this WebKit has one finger');
    await this.point(ways[0], STROKE_TIME);
  }

  async type(text: string): Promise<void> {
    const actions = [...text.replaceAll('\n', ENTER)].flatMap((value) =>
      ['keyDown', 'keyUp'].map((type) => ({ type, value })),
    );
    await this.ask('POST', '/actions', { actions: [{ type: 'key', id: 'keys', actions }] });
  }

  async picture(): Promise<Buffer> {
    return Buffer.from(await this.ask('GET', '/screenshot'), 'base64');
  }

  /** The page's errors since it was loaded. */
  complaints(): Promise<string[]> {
    return this.evaluate(() => (window as Listening).complaints ?? ['this page keeps no complaints']);
  }

  async close(): Promise<void> {
    await this.ask('DELETE', '').catch(() => {});
    this.end();
  }

  private async begin(): Promise<void> {
    const binary = readdirSync('/usr/lib')
      .map((folder) => `/usr/lib/${folder}/${BROWSER}`)
      .find((path) => existsSync(path));
    const options = { binary, args: ['--automation', '--full-screen'] };
    const capabilities = { alwaysMatch: { 'webkitgtk:browserOptions': options } };
    for (const end = Date.now() + PATIENCE; !this.session; ) {
      try {
        const { sessionId } = await request(`${this.driver}/session`, 'POST', { capabilities });
        this.session = sessionId;
      } catch (error) {
        // The driver doesn't listen at once.
        if (!(error instanceof TypeError) || Date.now() > end) throw error;
        await new Promise((again) => setTimeout(again, PAUSE));
      }
    }
  }

  private async point([fromX, fromY, toX, toY]: Stroke, duration: number): Promise<void> {
    const move = (x: number, y: number, time: number) => ({
      type: 'pointerMove',
      origin: 'viewport',
      x: Math.round(x),
      y: Math.round(y),
      duration: time,
    });
    const halfway = move((fromX + toX) / 2, (fromY + toY) / 2, duration / 2);
    const way = duration ? [halfway, move(toX, toY, duration / 2)] : [];
    const actions = [
      move(fromX, fromY, 0),
      { type: 'pointerDown', button: 0 },
      ...way,
      { type: 'pointerUp', button: 0 },
    ];
    await this.ask('POST', '/actions', { actions: [{ type: 'pointer', id: 'finger', actions }] });
  }

  private ask(method: string, path: string, body?: object) {
    return request(`${this.driver}/session/${this.session}${path}`, method, body);
  }

  private end(): void {
    for (const started of this.processes) started.kill();
  }
}

async function request(url: string, method: string, body?: object) {
  const answer = await fetch(url, { method, body: body && JSON.stringify(body) });
  const { value } = await answer.json();
  if (!answer.ok) throw new Error(`WebKit, ${method} ${new URL(url).pathname}: ${value.error} ${value.message}`);
  return value;
}

async function freePort(): Promise<number> {
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  server.close();
  return port;
}

function missing(error: Error): Error {
  return new Error(`no WebKit to play in: install webkit2gtk-driver and xvfb (${error.message})`);
}

/** Runs in the page. */
function prepare(): void {
  // There is no graphics card here. The program that draws instead compiles code for every new combination of textures,
  // which takes minutes with the 32 textures at once that it offers.
  for (const { prototype } of [WebGLRenderingContext, WebGL2RenderingContext]) {
    const { getParameter } = prototype;
    prototype.getParameter = function (name) {
      return name === this.MAX_TEXTURE_IMAGE_UNITS ? 4 : getParameter.call(this, name);
    };
  }
  const found: string[] = [];
  (window as Listening).complaints = found;
  const note = (error: unknown) => void found.push(error instanceof Error ? `${error}\n${error.stack}` : `${error}`);
  // The error of a file that failed to load reaches only listeners of the capture phase.
  addEventListener(
    'error',
    ({ error, message, target }) => note(error ?? message ?? (target as Element).outerHTML),
    true,
  );
  addEventListener('unhandledrejection', ({ reason }) => note(reason));
  const { error } = console;
  console.error = (...words: unknown[]) => {
    for (const word of words) note(word);
    error.apply(console, words);
  };
}
