import { BufferImageSource, type Renderer, type TextureSource } from 'pixi.js';
import { reportFault } from '../base/fault';
import { asPixi } from '../display/asDisplay';
import type { Stage } from '../display/Stage';
import { sendAside } from './aside';

/** Milliseconds of a frame that may go into uploads, and where nobody sees it being late. */
const BUDGET = 2.5;
const COVERED_BUDGET = 25;
/** Pixels that go at a time, a megabyte: all of a large sheet would hold a frame up. */
const PORTION = 1 << 18;

interface Upload {
  readonly label: string;
  /** Each step takes one portion there. */
  readonly steps: Iterator<void>;
  readonly done: () => void;
}

/**
 * Brings new pictures to the graphics card, a few a frame, before anybody shows them: a window full of
 * pictures would otherwise upload them all in the frame in which it opens.
 */
export class Uploads {
  /** What hides the game, and waits for its pictures. */
  readonly covers = new Set<object>();
  private readonly waiting: Upload[] = [];
  private renderer: Renderer | null = null;

  /** Works whenever this stage is drawn. */
  attach(stage: Stage): void {
    asPixi(stage).onRender = (renderer) => this.work(renderer as Renderer);
  }

  /** Comes back once the picture is there, or at once while nothing is drawn at all. */
  async add(source: TextureSource): Promise<void> {
    const { renderer } = this;
    if (!renderer) return;
    const steps = send(source, renderer);
    await new Promise<void>((done) => this.waiting.push({ label: source.label, steps, done }));
  }

  private work(renderer: Renderer): void {
    this.renderer = renderer;
    sendAside();
    const end = performance.now() + (this.covers.size ? COVERED_BUDGET : BUDGET);
    while (this.waiting.length && performance.now() < end) {
      if (!advance(this.waiting[0])) this.waiting.shift()?.done();
    }
  }
}

/** Whether there is more to do. */
function advance({ steps, label }: Upload): boolean {
  try {
    return !steps.next().done;
  } catch (error) {
    reportFault(error, `upload of ${label}`);
    return false;
  }
}

function* send(source: TextureSource, { texture }: Renderer): Iterator<void> {
  const pixels = source.width * source.height;
  if (!(source instanceof BufferImageSource) || pixels <= PORTION) return texture.initSource(source);
  const { resource } = source;
  // Makes room on the card, and sends nothing yet.
  source.resource = null as never;
  texture.initSource(source);
  source.resource = resource;
  // Whole rows go in one call.
  const portion = PORTION - (PORTION % source.width);
  for (let at = 0; at < pixels; at += portion) {
    yield;
    source.update(at, at + portion);
  }
}
