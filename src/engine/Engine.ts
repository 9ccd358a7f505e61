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
/**
 * The longest time in milliseconds that a frame can count for. If the browser was stopped for longer, the game doesn't
 * make up for that time.
 */
const LONGEST_FRAME = 250;

/**
 * After this many milliseconds, a phone's keyboard has closed, and the page has its whole height again. If the game
 * were fitted sooner, it would become small for a moment.
 */
const KEYBOARD_CLOSING = 500;

/** A coordinate that is outside of every scene. */
const OUTSIDE = 1e6;

/** The height that the canvas can have. The page keeps it above the phone's home bar. */
const freeHeight = () => window.innerHeight - safeArea().bottom;

/**
 * Has the stage and the clock, and runs the loop that updates them. Without a canvas, everything works except drawing,
 * so tests can use it.
 */
export class Engine {
  readonly stage = new Stage(DESIGN_WIDTH, DESIGN_HEIGHT);
  readonly clock = Clock.getInstance();
  /** Handles all touches on the stage. Tests call it directly. */
  readonly touch = new TouchHandler(this.stage);
  /** The number of device pixels in one design pixel. Characters and cached pictures are drawn at this size. */
  resolution = 1;
  canvas: HTMLCanvasElement | null = null;
  private renderer: WebGLRenderer | null = null;
  private readonly drawingTurns = new DrawingTurns();
  private readonly wholeFrames = new WholeFrames();
  /** Whether the screen still shows an earlier frame, because pictures are missing. */
  private isBehind = false;
  /** Until this time on the clock, the player can't have noticed the last surprise. */
  private noticedAt = 0;
  /** Whether many objects have come onto the stage since the last search for the object under a finger. */
  private isUnsearched = false;
  private last = 0;
  /** The width of the page, and the greatest height that the page has had with this width. */
  private readonly page = { width: 0, height: 0 };

  static getInstance(): Engine {
    return single(Engine);
  }

  /** The height in design pixels that a notch or a status bar covers at the top of the stage. */
  get topInset(): number {
    if (!this.canvas) return 0;
    const { top, width } = this.canvas.getBoundingClientRect();
    const covered = safeArea().top - top;
    return covered >= 1 ? Math.ceil((covered * this.stage.stageWidth) / width) : 0;
  }

  /** Whether the player sees the stage as it is now. A new touch counts only then, since he can't see what he hits. */
  get isShown(): boolean {
    return !this.isBehind && !this.renderer?.context.isLost && this.clock.now >= this.noticedAt;
  }

  /**
   * Call this when something appears that the player can't expect. `time` is how many milliseconds he needs to notice
   * it. A touch that begins sooner is still meant for what lay there before.
   */
  surprise(time: number): void {
    this.noticedAt = this.clock.now + time;
  }

  async start(canvas: HTMLCanvasElement): Promise<void> {
    this.renderer = await makeRenderer(canvas);
    this.canvas = canvas;
    ResourceManager.getInstance().attach(this.stage);
    listenToCanvas(canvas, this.stage, this.touch, () => this.isShown);
    canvas.addEventListener('webglcontextrestored', () => this.wholeFrames.expect());
    this.fit();
    window.addEventListener('resize', () => this.fit());
    // This doesn't use `focusout`, which wouldn't reach the document: the text field is removed when it loses the focus.
    document.addEventListener('blur', () => this.clock.setTimeout(this.fit, this, KEYBOARD_CLOSING), true);
    const life = AppLife.getInstance();
    life.watchPage();
    this.clock.follow(life.time);
    this.last = performance.now();
    requestAnimationFrame(this.loop);
  }

  /** Stops the frames and the clock. `AppLife` tells when the app is in the background. */
  pause(): void {
    this.clock.pause();
  }

  resume(): void {
    this.clock.resume();
    this.last = performance.now();
  }

  /** Runs one frame: first the timers, then the layout, then the drawing. */
  frame(elapsed: number): void {
    const begin = performance.now();
    this.clock.advance(elapsed);
    if (this.clock.paused) return;
    workBetweenFrames();
    this.stage.dispatchEventWith(EngineEvent.ENTER_FRAME);
    arrangeFrame(this.stage.newcomers);
    // This number also includes the cells that lists have just created.
    const { newcomers } = this.stage;
    const isDue = this.drawingTurns.isDue(newcomers);
    this.stage.newcomers = 0;
    if (newcomers >= MANY) this.wholeFrames.expect();
    if (!isDue) this.isUnsearched = true;
    else if (this.isUnsearched && !newcomers) betweenFrames(this.searchAhead);
    if (isDue) this.draw();
    const isWorkDue = endFrame();
    // The timer runs after the browser has shown the frame. The work may take only half of the frame's time, since a
    // single piece of work can take longer than planned.
    if (isWorkDue && this.renderer) setTimeout(() => workBetweenFrames(begin + FRAME_TIME / 2));
  }

  /**
   * Draws a part of an object into a new texture. Null if there is no canvas. The caller has to destroy the texture.
   */
  snapshot(object: DisplayObject, { x, y, width, height }: Rectangle): Texture | null {
    const frame = new PixiRectangle(x, y, width, height);
    const options = { target: asPixi(object), frame, resolution: 1 };
    return this.renderer?.textureGenerator.generateTexture(options) ?? null;
  }

  private draw(): void {
    const { renderer, stage } = this;
    // While the phone has taken the graphics card away, nothing is drawn. Shader programs that are created at this time
    // would stay incomplete.
    if (!renderer || renderer.context.isLost) return;
    Uploads.getInstance().work(renderer);
    this.isBehind = !this.wholeFrames.isDue(stage);
    if (!this.isBehind) renderer.render(asPixi(stage) as PixiContainer);
  }

  /**
   * Searches for a touched object at a point where there is none. The first search after many new objects takes long,
   * since it measures all of them. After this, the player's next touch doesn't have to wait for it.
   */
  private readonly searchAhead = () => {
    this.isUnsearched = false;
    this.touch.findTarget(-OUTSIDE, -OUTSIDE);
  };

  /** Makes the canvas as large as the page allows, with the whole stage visible. */
  private fit(): void {
    const { renderer, canvas, stage } = this;
    // While the player types, the phone's keyboard makes the page smaller. The game keeps its size behind the keyboard.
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
   * Makes the stage higher if the page is taller than the design. A keyboard or the browser's bar makes the page lower
   * for a while, but doesn't change its width. So the stage gets lower only when the width changes, which means that
   * the phone was turned.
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
    // Two milliseconds are subtracted, since the browser's frames don't come at exact times. Otherwise a frame that
    // comes slightly early would be skipped.
    if (now - this.last < FRAME_TIME - 2) return;
    const elapsed = Math.min(now - this.last, LONGEST_FRAME);
    this.last = now;
    this.frame(elapsed);
  };
}
