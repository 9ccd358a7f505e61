import { type Container as PixiContainer, Rectangle as PixiRectangle, type WebGLRenderer } from 'pixi.js';
import { single } from './base/single';
import { asPixi } from './display/asDisplay';
import type { DisplayObject } from './display/DisplayObject';
import { DrawingTurns, MANY } from './display/DrawingTurns';
import { arrangeFrame } from './display/layoutPass';
import { makeRenderer } from './display/makeRenderer';
import type { Rectangle } from './display/Rectangle';
import { Stage } from './display/Stage';
import { safeArea } from './display/safeArea';
import { EngineEvent } from './events/EngineEvent';
import { ResourceManager } from './res/ResourceManager';
import type { Texture } from './res/Texture';
import { Uploads } from './res/Uploads';
import { WholeFrames } from './res/WholeFrames';
import { AppLife } from './time/AppLife';
import { betweenFrames, endFrame, workBetweenFrames } from './time/betweenFrames';
import { Clock } from './time/Clock';
import { listenToCanvas } from './touch/listenToCanvas';
import { TouchHandler } from './touch/TouchHandler';

export const DESIGN_WIDTH = 640;
export const DESIGN_HEIGHT = 1136;
export const FRAME_TIME = 1000 / 30;
/** A browser that gave no frames for longer didn't run the game either, so nothing has to catch up. */
const LONGEST_FRAME = 250;

/** Beyond all that a scene holds. */
const OUTSIDE = 1e6;

/** The page keeps the canvas above a phone's home bar. */
const freeHeight = () => window.innerHeight - safeArea().bottom;

/** The stage, its clock and the loop that runs them. Without a canvas it does all but draw. */
export class Engine {
  readonly stage = new Stage(DESIGN_WIDTH, DESIGN_HEIGHT);
  readonly clock = Clock.getInstance();
  /** Every touch on the stage passes here; a test touches it by hand. */
  readonly touch = new TouchHandler(this.stage);
  /** Device pixels in one design pixel; glyphs and baked pictures are made at this size. */
  resolution = 1;
  canvas: HTMLCanvasElement | null = null;
  private renderer: WebGLRenderer | null = null;
  private readonly drawingTurns = new DrawingTurns();
  private readonly wholeFrames = new WholeFrames();
  /** A window's or a scene's worth of objects has come, among which no finger has been searched for yet. */
  private isUnsearched = false;
  private last = 0;
  /** The width for which the stage has its height, and the greatest height that the page has had with it. */
  private readonly page = { width: 0, height: 0 };

  static getInstance(): Engine {
    return single(Engine);
  }

  /** The design pixels at the top of the stage that lie under a notch or a status bar. */
  get topInset(): number {
    if (!this.canvas) return 0;
    const { top, width } = this.canvas.getBoundingClientRect();
    const covered = safeArea().top - top;
    return covered >= 1 ? Math.ceil((covered * this.stage.stageWidth) / width) : 0;
  }

  async start(canvas: HTMLCanvasElement): Promise<void> {
    this.renderer = await makeRenderer(canvas);
    this.canvas = canvas;
    ResourceManager.getInstance().attach(this.stage);
    listenToCanvas(canvas, this.stage, this.touch);
    canvas.addEventListener('webglcontextrestored', () => this.wholeFrames.expect());
    this.fit();
    window.addEventListener('resize', () => this.fit());
    document.addEventListener('focusout', () => this.fit());
    const life = AppLife.getInstance();
    life.watchPage();
    this.clock.follow(life.time);
    this.last = performance.now();
    requestAnimationFrame(this.loop);
  }

  /** Stops the frames and all that waits on the clock; `AppLife` says when the app should. */
  pause(): void {
    this.clock.pause();
  }

  resume(): void {
    this.clock.resume();
    this.last = performance.now();
  }

  /** One turn of the loop: time, then layout, then the picture. */
  frame(elapsed: number): void {
    const begin = performance.now();
    this.clock.advance(elapsed);
    if (this.clock.paused) return;
    workBetweenFrames();
    this.stage.dispatchEventWith(EngineEvent.ENTER_FRAME);
    arrangeFrame(this.stage.newcomers);
    // Those that lists have just brought are among them.
    const { newcomers } = this.stage;
    const isDue = this.drawingTurns.isDue(newcomers);
    this.stage.newcomers = 0;
    if (newcomers >= MANY) this.wholeFrames.expect();
    if (!isDue) this.isUnsearched = true;
    else if (this.isUnsearched && !newcomers) betweenFrames(this.searchAhead);
    if (isDue) this.draw();
    const isWorkDue = endFrame();
    // A timer comes after the picture. The other half of the frame is left for work that takes longer than it should.
    if (isWorkDue && this.renderer) setTimeout(() => workBetweenFrames(begin + FRAME_TIME / 2));
  }

  /** A picture of a part of the object as it looks now; null when nothing is drawn. Whoever takes it destroys it. */
  snapshot(object: DisplayObject, { x, y, width, height }: Rectangle): Texture | null {
    const frame = new PixiRectangle(x, y, width, height);
    const options = { target: asPixi(object), frame, resolution: 1 };
    return this.renderer?.textureGenerator.generateTexture(options) ?? null;
  }

  private draw(): void {
    const { renderer, stage } = this;
    // Of a program that is made while a phone has taken the graphics away, something would be missing ever after.
    if (!renderer || renderer.context.isLost) return;
    Uploads.getInstance().work(renderer);
    if (this.wholeFrames.isDue(stage)) renderer.render(asPixi(stage) as PixiContainer);
  }

  /**
   * The first search finds out how far everything reaches, for which the first finger would have to wait. Nothing is
   * at this point, so it ends nowhere.
   */
  private readonly searchAhead = () => {
    this.isUnsearched = false;
    this.touch.findTarget(-OUTSIDE, -OUTSIDE);
  };

  /** Shows all of the stage, as large as the page allows. */
  private fit(): void {
    const { renderer, canvas, stage } = this;
    // A phone's keyboard takes room from the page; the game stays as it is behind it.
    if (!renderer || !canvas || document.activeElement?.matches('input, textarea')) return;
    this.followPage();
    const scale = Math.min(window.innerWidth / stage.stageWidth, freeHeight() / stage.stageHeight);
    this.resolution = scale * window.devicePixelRatio;
    renderer.resize(stage.stageWidth, stage.stageHeight, this.resolution);
    canvas.style.width = `${stage.stageWidth * scale}px`;
    canvas.style.height = `${stage.stageHeight * scale}px`;
    stage.dispatchEventWith(EngineEvent.RESIZE);
  }

  /**
   * A page that is taller than the design gets a taller stage. What takes room from the page for a while, such as a
   * keyboard or a browser's bar, leaves its width, so only a page that is turned makes the stage lower again.
   */
  private followPage(): void {
    const { page, stage } = this;
    const { innerWidth } = window;
    if (innerWidth !== page.width) Object.assign(page, { width: innerWidth, height: 0 });
    page.height = Math.max(page.height, freeHeight());
    stage.stageHeight = Math.max(DESIGN_HEIGHT, Math.floor((DESIGN_WIDTH * page.height) / innerWidth));
  }

  private readonly loop = (now: number): void => {
    requestAnimationFrame(this.loop);
    // A display that runs faster than the game would otherwise miss every other frame by a hair.
    if (now - this.last < FRAME_TIME - 2) return;
    const elapsed = Math.min(now - this.last, LONGEST_FRAME);
    this.last = now;
    this.frame(elapsed);
  };
}
