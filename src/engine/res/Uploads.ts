import type { TextureSource, WebGLRenderer } from 'pixi.js';
import { reportFault } from '../base/fault';
import { single } from '../base/single';
import type { Stage } from '../display/Stage';
import { Clock } from '../time/Clock';
import { sendAside } from './aside';
import { makeRoom } from './makeRoom';
import { PackedSource } from './PackedSource';
import { unpack } from './unpack';

/**
 * The time in milliseconds that uploads can take in a frame. `COVERED_BUDGET` is used while a loading screen hides the
 * game, since slow frames can't be noticed then.
 */
const BUDGET = 2.5;
const COVERED_BUDGET = 25;
/**
 * The number of portions that can be on their way to the graphics card. With about 16 MB, the browser would stop until
 * the card has received them.
 */
const MOST_AHEAD = 12;
/** After this many milliseconds, a portion counts as received, even if the card hasn't confirmed it. */
const SILENCE = 250;
/**
 * If a picture can't be unpacked, this is tried again after this many milliseconds. The phone may have more memory
 * then.
 */
const PAUSE = 5000;
/** For this many milliseconds, pictures that were sent ahead stay on the graphics card without being shown. */
const AHEAD = 30_000;
/** The time in milliseconds between two checks of how much memory the pictures on the graphics card need. */
const TIDY_EVERY = 2000;

interface Upload {
  readonly source: PackedSource;
  readonly done: () => void;
}

/** The portions that were sent in a frame, and the object with which the card confirms them. */
interface Sending {
  readonly portions: number;
  readonly word: WebGLSync;
  readonly at: number;
}

/**
 * Sends pictures to the graphics card before they are shown, a few in each frame. Otherwise a new window would have to
 * send all its pictures in one frame, which would take long.
 */
export class Uploads {
  /** The objects that hide the game while it loads pictures. */
  readonly covers = new Set<object>();
  private readonly coming = new Map<PackedSource, Promise<void>>();
  /** The pictures that couldn't be unpacked at the last attempt. */
  private readonly failed = new Set<PackedSource>();
  private readonly waiting: Upload[] = [];
  private sendings: Sending[] = [];
  private renderer: WebGLRenderer | null = null;
  private stage: Stage | null = null;
  private tidied = 0;

  static getInstance(): Uploads {
    return single(Uploads);
  }

  /** Sets the stage. Pictures that are on it stay on the card. */
  attach(stage: Stage): void {
    this.stage = stage;
  }

  /**
   * Whether a picture is on the card. If not, its upload is started. Also true if the picture can't be unpacked, since
   * it isn't worth waiting for then.
   */
  has(source: TextureSource): boolean {
    const { renderer } = this;
    if (!renderer || !(source instanceof PackedSource) || source.isThere(renderer)) return true;
    void this.bring(source);
    return this.failed.has(source);
  }

  /** Resolves when the picture is on the card, or at once if there is no renderer. */
  async bring(source: PackedSource): Promise<void> {
    const { renderer, coming } = this;
    if (!renderer || source.isThere(renderer)) return;
    const under = coming.get(source) ?? this.start(source);
    coming.set(source, under);
    await under;
  }

  /** Brings a picture that will soon be shown. Until then, it stays on the card even if there is little room. */
  async bringAhead(source: PackedSource): Promise<void> {
    await this.bring(source);
    if (this.renderer) source._gcLastUsed = this.renderer.gc.now + AHEAD;
  }

  /** Resolves when all pictures have been sent to the card. */
  async settled(): Promise<void> {
    while (this.coming.size) await Promise.all(this.coming.values());
  }

  private async start(source: PackedSource): Promise<void> {
    try {
      source.pixels ??= await unpack(source.file);
      this.failed.delete(source);
      await new Promise<void>((done) => this.waiting.push({ source, done }));
    } catch (error) {
      reportFault(error, `unpacking of ${source.label}`);
      this.failed.add(source);
      await new Promise<void>((go) => Clock.getInstance().setTimeout(go, null, PAUSE));
    }
    this.coming.delete(source);
  }

  /** Sends the next portions. The engine calls this once a frame. */
  work(renderer: WebGLRenderer): void {
    this.renderer = renderer;
    sendAside();
    const now = performance.now();
    if (this.stage && now - this.tidied > TIDY_EVERY) {
      this.tidied = now;
      makeRoom(renderer, this.stage);
    }
    const end = now + (this.covers.size ? COVERED_BUDGET : BUDGET);
    const ahead = this.countAhead(renderer.gl, now);
    let portions = 0;
    while (this.waiting.length && ahead + portions < MOST_AHEAD && performance.now() < end) {
      portions++;
      if (!advance(this.waiting[0].source, renderer)) this.waiting.shift()?.done();
    }
    if (portions) this.askForWord(renderer.gl, portions, now);
  }

  /** The number of portions that the card hasn't confirmed yet. */
  private countAhead(gl: WebGL2RenderingContext, now: number): number {
    this.sendings = this.sendings.filter(
      ({ word, at }) => now - at < SILENCE && gl.getSyncParameter(word, gl.SYNC_STATUS) === gl.UNSIGNALED,
    );
    return this.sendings.reduce((sum, { portions }) => sum + portions, 0);
  }

  private askForWord(gl: WebGL2RenderingContext, portions: number, at: number): void {
    // Old phones don't have this function.
    const word = gl.fenceSync?.(gl.SYNC_GPU_COMMANDS_COMPLETE, 0);
    if (!word) return;
    this.sendings.push({ portions, word, at });
    gl.flush();
  }
}

/** Sends one portion of a picture. Returns whether there are more. */
function advance(source: PackedSource, renderer: WebGLRenderer): boolean {
  try {
    if (source._gpuData[renderer.uid]) source.update();
    else renderer.texture.initSource(source);
    return source.pixels !== null;
  } catch (error) {
    reportFault(error, `upload of ${source.label}`);
    return false;
  }
}
