import { type Container as PixiContainer, WebGLRenderer } from 'pixi.js';
import { single } from './base/single';
import { asPixi } from './display/asDisplay';
import { arrangeAll } from './display/layoutPass';
import { Stage } from './display/Stage';
import { EngineEvent } from './events/EngineEvent';
import { Clock } from './time/Clock';

export const DESIGN_WIDTH = 640;
export const DESIGN_HEIGHT = 1136;
export const FRAME_TIME = 1000 / 30;

/** The stage, its clock and the loop that runs them. Without a canvas it does all but draw. */
export class Engine {
  readonly stage = new Stage(DESIGN_WIDTH, DESIGN_HEIGHT);
  readonly clock = new Clock();
  /** Device pixels in one design pixel; glyphs and baked pictures are made at this size. */
  resolution = 1;
  canvas: HTMLCanvasElement | null = null;
  private renderer: WebGLRenderer | null = null;
  private paused = false;
  private last = 0;

  static getInstance(): Engine {
    return single(Engine);
  }

  async start(canvas: HTMLCanvasElement): Promise<void> {
    const renderer = new WebGLRenderer();
    await renderer.init({ canvas, antialias: false, backgroundColor: 0, preference: 'webgl' } as never);
    this.canvas = canvas;
    this.renderer = renderer;
    this.fit();
    window.addEventListener('resize', () => this.fit());
    this.last = performance.now();
    requestAnimationFrame(this.loop);
  }

  pause(): void {
    this.paused = true;
  }

  resume(): void {
    this.paused = false;
    this.last = performance.now();
  }

  /** One turn of the loop: time, then layout, then the picture. */
  frame(elapsed: number): void {
    this.clock.advance(elapsed);
    this.stage.dispatchEventWith(EngineEvent.ENTER_FRAME);
    arrangeAll();
    this.renderer?.render(asPixi(this.stage) as PixiContainer);
  }

  /** Shows all of the stage; a page that is taller than the design gets a taller stage, never a wider one. */
  private fit(): void {
    const { renderer, canvas, stage } = this;
    if (!renderer || !canvas) return;
    const page = { width: window.innerWidth, height: window.innerHeight };
    const scale = Math.min(page.width / DESIGN_WIDTH, page.height / DESIGN_HEIGHT);
    stage.stageHeight = Math.max(DESIGN_HEIGHT, Math.floor(page.height / scale));
    this.resolution = scale * window.devicePixelRatio;
    renderer.resize(stage.stageWidth, stage.stageHeight, this.resolution);
    canvas.style.width = `${stage.stageWidth * scale}px`;
    canvas.style.height = `${stage.stageHeight * scale}px`;
    stage.dispatchEventWith(EngineEvent.RESIZE);
  }

  private readonly loop = (now: number): void => {
    requestAnimationFrame(this.loop);
    // A display that runs faster than the game would otherwise miss every other frame by a hair.
    if (this.paused || now - this.last < FRAME_TIME - 2) return;
    const elapsed = now - this.last;
    this.last = now;
    this.frame(elapsed);
  };
}
