import type { Renderer, TextureSource } from 'pixi.js';
import { reportFault } from '../base/fault';
import { asPixi } from '../display/asDisplay';
import type { Stage } from '../display/Stage';
import { sendAside } from './aside';

/** Milliseconds of a frame that may go into uploads, and where nobody sees it being late. */
const BUDGET = 5;
const COVERED_BUDGET = 25;

/**
 * Brings new pictures to the graphics card, a few a frame, before anybody shows them: a window full of
 * pictures would otherwise upload them all in the frame in which it opens.
 */
export class Uploads {
  /** What hides the game, and waits for its pictures. */
  readonly covers = new Set<object>();
  private readonly waiting: { source: TextureSource; done: () => void }[] = [];
  private drawing = false;

  /** Works whenever this stage is drawn. */
  attach(stage: Stage): void {
    asPixi(stage).onRender = (renderer) => this.work(renderer as Renderer);
  }

  /** Comes back once the picture is there, or at once while nothing is drawn at all. */
  async add(source: TextureSource): Promise<void> {
    if (this.drawing) await new Promise<void>((done) => this.waiting.push({ source, done }));
  }

  private work(renderer: Renderer): void {
    this.drawing = true;
    sendAside();
    const end = performance.now() + (this.covers.size ? COVERED_BUDGET : BUDGET);
    while (this.waiting.length && performance.now() < end) {
      const { source, done } = this.waiting.shift()!;
      try {
        renderer.texture.initSource(source);
      } catch (error) {
        reportFault(error, `upload of ${source.label}`);
      }
      done();
    }
  }
}
