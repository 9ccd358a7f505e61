import type { TextureSource, WebGLRenderer } from 'pixi.js';
import { reportFault } from '../base/fault';
import { single } from '../base/single';
import type { Stage } from '../display/Stage';
import { Clock } from '../time/Clock';
import { sendAside } from './aside';
import { makeRoom } from './makeRoom';
import { PackedSource } from './PackedSource';
import { unpack } from './unpack';

/** Milliseconds of a frame that may go into uploads, and where nobody sees it being late. */
const BUDGET = 2.5;
const COVERED_BUDGET = 25;
/**
 * Portions that may be on their way to the card at a time. With some 16 MB before it, the browser stands still until it
 * has caught up.
 */
const MOST_AHEAD = 12;
/** Milliseconds after which nobody waits for the card's word any more. */
const SILENCE = 250;
/** Milliseconds after which a picture is unpacked once more: a phone that is short of memory may manage later. */
const PAUSE = 5000;
/** Milliseconds between two looks at how full the card is. */
const TIDY_EVERY = 2000;

interface Upload {
  readonly source: PackedSource;
  readonly done: () => void;
}

/** What a frame has sent, and the card's word that it has it. */
interface Sending {
  readonly portions: number;
  readonly word: WebGLSync;
  readonly at: number;
}

/**
 * Brings pictures to the graphics card, a few a frame, before anybody shows them: a window full of pictures would
 * otherwise upload them all in the frame in which it opens.
 */
export class Uploads {
  /** What hides the game, and waits for its pictures. */
  readonly covers = new Set<object>();
  private readonly coming = new Map<PackedSource, Promise<void>>();
  /** What couldn't be unpacked the last time. */
  private readonly failed = new Set<PackedSource>();
  private readonly waiting: Upload[] = [];
  private sendings: Sending[] = [];
  private renderer: WebGLRenderer | null = null;
  private stage: Stage | null = null;
  private tidied = 0;

  static getInstance(): Uploads {
    return single(Uploads);
  }

  /** What this stage shows stays on the card. */
  attach(stage: Stage): void {
    this.stage = stage;
  }

  /** Whether the card has all of a picture, or hardly ever will. One that it lacks is brought. */
  has(source: TextureSource): boolean {
    const { renderer } = this;
    if (!renderer || !(source instanceof PackedSource) || source.isThere(renderer)) return true;
    void this.bring(source);
    return this.failed.has(source);
  }

  /** Comes back once the card has the picture, or at once while nothing is drawn at all. */
  async bring(source: PackedSource): Promise<void> {
    const { renderer, coming } = this;
    if (!renderer || source.isThere(renderer)) return;
    const under = coming.get(source) ?? this.start(source);
    coming.set(source, under);
    await under;
  }

  /** Comes back when nothing is on its way to the card. */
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

  /** To be called once a frame. */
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

  /** How many portions the card hasn't got yet. */
  private countAhead(gl: WebGL2RenderingContext, now: number): number {
    this.sendings = this.sendings.filter(
      ({ word, at }) => now - at < SILENCE && gl.getSyncParameter(word, gl.SYNC_STATUS) === gl.UNSIGNALED,
    );
    return this.sendings.reduce((sum, { portions }) => sum + portions, 0);
  }

  private askForWord(gl: WebGL2RenderingContext, portions: number, at: number): void {
    // Old phones' cards can't give it.
    const word = gl.fenceSync?.(gl.SYNC_GPU_COMMANDS_COMPLETE, 0);
    if (!word) return;
    this.sendings.push({ portions, word, at });
    gl.flush();
  }
}

/** Sends a portion; whether there is more to do. */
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
