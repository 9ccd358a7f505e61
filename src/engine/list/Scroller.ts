import { imposeSize } from '../display/asDisplay';
import type { DisplayObject, Size } from '../display/DisplayObject';
import { requestArrange } from '../display/layoutPass';
import type { Rectangle } from '../display/Rectangle';
import type { Stage } from '../display/Stage';
import { EngineEvent } from '../events/EngineEvent';
import { Group } from '../layout/Group';
import { Clock } from '../time/Clock';
import { EngineTouchEvent } from '../touch/EngineTouchEvent';
import { EngineWheelEvent } from '../touch/EngineWheelEvent';
import { ScrollAxis, type ScrollPolicy } from './ScrollAxis';

/** A finger must move this far before it scrolls. Until then, the touch can still become a tap. */
const THRESHOLD = 12;
/**
 * In pixels per millisecond. If the player touches content that moves faster than this, he only wants to stop it, so
 * the touch doesn't count as a tap.
 */
const CATCH_SPEED = 0.15;

/** A finger that came down on the scroller. */
interface Touch {
  readonly id: number;
  readonly target: DisplayObject;
  readonly stage: Stage;
  readonly x: number;
  readonly y: number;
  /** Whether the finger has moved far enough to scroll. */
  scrolls: boolean;
}

/**
 * Shows a part of a larger group, which the player can scroll. It sends `EngineEvent.CHANGE` at most once a frame when
 * the content has moved, also if code has moved it. It sends `CHANGE_END` when the content stops after a touch.
 */
export class Scroller extends Group {
  /** Sent when the length of the content has changed. The event bubbles. */
  static readonly LENGTH = 'contentLength';

  private content: Group | null = null;
  private length = Number.NaN;
  private toldLength = Number.NaN;
  private readonly across = new ScrollAxis();
  private readonly down = new ScrollAxis();
  private readonly window: Rectangle = { x: 0, y: 0, width: 0, height: 0 };
  private touch: Touch | null = null;
  /** The id of the last touch that has scrolled or stopped the content. It must not become a tap. */
  private taken = Number.NaN;
  private ticking = false;
  /** Whether the content was moved by a touch, and `CHANGE_END` hasn't been sent yet. */
  private roused = false;
  private toldH = 0;
  private toldV = 0;

  constructor(viewport?: Group) {
    super();
    this.touchEnabled = true;
    this.touchArea = true;
    this.mask = this.window;
    this.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.forgive, this, true);
    this.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.onBegin, this);
    this.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onTap, this, true);
    this.addEventListener(EngineWheelEvent.WHEEL, this.onWheel, this);
    this.addEventListener(EngineEvent.REMOVED_FROM_STAGE, this.stopAnimation, this);
    if (viewport) this.viewport = viewport;
  }

  /**
   * The group that is scrolled. Its size is set to that of the scroller. The size of its content decides how far it can
   * be scrolled.
   */
  get viewport(): Group | null {
    return this.content;
  }

  set viewport(value: Group | null) {
    if (value === this.content) return;
    this.stopAnimation();
    if (this.content) this.removeChild(this.content);
    this.content = value;
    if (!value) return;
    value.anchors = null;
    // As a render group, the content can be moved without being prepared for drawing again.
    value.isRenderGroup = true;
    this.addChildAt(value, 0);
  }

  /** The horizontal scroll position in pixels. */
  override get scrollH(): number {
    return this.content?.scrollH ?? 0;
  }

  override set scrollH(value: number) {
    if (this.content) this.content.scrollH = value;
  }

  override get scrollV(): number {
    return this.content?.scrollV ?? 0;
  }

  override set scrollV(value: number) {
    if (this.content) this.content.scrollV = value;
  }

  get scrollPolicyH(): ScrollPolicy {
    return this.across.policy;
  }

  set scrollPolicyH(value: ScrollPolicy) {
    this.across.policy = value;
    requestArrange(this);
  }

  get scrollPolicyV(): ScrollPolicy {
    return this.down.policy;
  }

  set scrollPolicyV(value: ScrollPolicy) {
    this.down.policy = value;
    requestArrange(this);
  }

  /** Whether the content can be pulled beyond its ends. It moves back when the finger is lifted. */
  get bounces(): boolean {
    return this.down.bounces;
  }

  set bounces(value: boolean) {
    this.across.bounces = value;
    this.down.bounces = value;
  }

  /** Stops the content at once. A finger that is scrolling has to be lifted before it can scroll again. */
  stopAnimation(): void {
    this.letGo();
    this.halt();
    this.across.stop();
    this.down.stop();
    requestArrange(this);
  }

  override get contentSize(): Size {
    const { content } = this;
    return { width: content?.contentWidth ?? 0, height: content?.contentHeight ?? 0 };
  }

  override arrange(): void {
    super.arrange();
    const { content, window, width, height } = this;
    window.width = width;
    window.height = height;
    if (!content) return;
    imposeSize(content, 'width', width);
    imposeSize(content, 'height', height);
    this.settle(content);
    if (this.length !== this.toldLength) {
      this.toldLength = this.length;
      this.dispatchEvent(new EngineEvent(Scroller.LENGTH, true));
    }
    const { scrollH, scrollV } = content;
    if (scrollH !== this.toldH || scrollV !== this.toldV) {
      this.toldH = scrollH;
      this.toldV = scrollV;
      this.dispatchEventWith(EngineEvent.CHANGE);
    }
    if (!this.roused || this.touch || this.ticking) return;
    this.roused = false;
    this.dispatchEventWith(EngineEvent.CHANGE_END);
  }

  /** Corrects the scroll position after the size of the content or of the scroller has changed. */
  protected settle(content: Group): void {
    const { across, down, width, height } = this;
    this.follow();
    across.room = width;
    across.end = excess(content.contentWidth, width);
    this.length = content.contentHeight;
    down.room = height;
    down.end = excess(this.length, height);
    if (!this.touch && !this.ticking) {
      across.clamp();
      down.clamp();
    }
    this.show();
  }

  /**
   * Moves the content without stopping it. This is needed when something before the visible part has become longer or
   * shorter.
   */
  protected shift(across: number, down: number): void {
    this.across.shift(across);
    this.down.shift(down);
    this.show();
  }

  /** Moves the content to a whole pixel, since texts are blurred at fractions. */
  private show(): void {
    const { content } = this;
    if (!content) return;
    content.x = 0 - Math.round(this.across.position);
    content.y = 0 - Math.round(this.down.position);
  }

  /** Takes the position from the content, in case other code has moved it. */
  private follow(): void {
    const { content } = this;
    if (!content) return;
    this.across.moveTo(content.scrollH);
    this.down.moveTo(content.scrollV);
  }

  /** Lets a new touch with the same id become a tap. This listener runs even if a cell stops the event. */
  private forgive(event: EngineTouchEvent): void {
    if (event.touchPointID === this.taken) this.taken = Number.NaN;
  }

  private onBegin(event: EngineTouchEvent): void {
    const { stage, content, across, down } = this;
    const { target, touchPointID: id } = event;
    if (!stage || !content || (this.touch && this.touch.id !== id)) return;
    this.letGo();
    const { x, y } = this.toLocal({ x: event.stageX, y: event.stageY });
    this.touch = { id, target, stage, x, y, scrolls: false };
    if (this.ticking && Math.max(Math.abs(across.speed), Math.abs(down.speed)) > CATCH_SPEED) this.taken = id;
    this.halt();
    // There is no event when code has moved rows, so the length is checked here.
    this.settle(content);
    const { now } = Clock.getInstance();
    across.grab(x, now);
    down.grab(y, now);
    // The stage is used, since the finger can leave the scroller. The listeners run in the capture phase, since cells
    // may stop the events.
    stage.addEventListener(EngineTouchEvent.TOUCH_MOVE, this.onMove, this, true);
    stage.addEventListener(EngineTouchEvent.TOUCH_END, this.onEnd, this, true);
    stage.addEventListener(EngineTouchEvent.TOUCH_CANCEL, this.onEnd, this, true);
  }

  private onMove(event: EngineTouchEvent): void {
    const { touch, across, down } = this;
    if (!touch || event.touchPointID !== touch.id) return;
    const { x, y } = this.toLocal({ x: event.stageX, y: event.stageY });
    this.follow();
    if (!touch.scrolls) {
      if (!this.wants(Math.abs(x - touch.x), Math.abs(y - touch.y))) return;
      this.take(touch, event);
      across.hang(x);
      down.hang(y);
    }
    this.roused = true;
    const { now } = Clock.getInstance();
    across.drag(x, now);
    down.drag(y, now);
    this.show();
    requestArrange(this);
  }

  private onEnd(event: EngineTouchEvent): void {
    if (event.touchPointID !== this.touch?.id) return;
    const { now } = Clock.getInstance();
    this.letGo();
    this.across.release(now);
    this.down.release(now);
    this.run();
    requestArrange(this);
  }

  private onTap(event: EngineTouchEvent): void {
    if (event.touchPointID === this.taken) event.stopImmediatePropagation();
  }

  private onWheel(event: EngineWheelEvent): void {
    if (this.content) this.settle(this.content);
    // If this scroller only moves sideways and is in a page that scrolls down, the mouse wheel scrolls the page.
    if (!this.down.free && this.liesInColumn) return;
    const axis = this.down.free ? this.down : this.across;
    const left = event.delta > 0 ? axis.end - axis.position : axis.position;
    // At the end of this scroller, the wheel scrolls the one around it.
    if (!axis.free || left <= 0) return;
    event.stopPropagation();
    axis.push(event.delta);
    this.run();
  }

  private get liesInColumn(): boolean {
    for (let at = this.parent; at; at = at.parent) if (at instanceof Scroller && at.down.free) return true;
    return false;
  }

  /**
   * Whether a move of the finger scrolls this scroller. Its main direction decides, so that a horizontal scroller can
   * be within a vertical one.
   */
  private wants(across: number, down: number): boolean {
    return (this.across.free && leads(across, down)) || (this.down.free && leads(down, across));
  }

  /** From now on, this touch scrolls. All other objects that follow the touch are told that it was cancelled. */
  private take(touch: Touch, { stageX, stageY }: EngineTouchEvent): void {
    touch.scrolls = true;
    this.taken = touch.id;
    const from = touch.target.stage ? touch.target : this;
    this.touch = null;
    from.dispatchEvent(new EngineTouchEvent(EngineTouchEvent.TOUCH_CANCEL, stageX, stageY, touch.id));
    this.touch = touch;
  }

  private letGo(): void {
    const { touch } = this;
    if (!touch) return;
    this.touch = null;
    touch.stage.removeEventListener(EngineTouchEvent.TOUCH_MOVE, this.onMove, this, true);
    touch.stage.removeEventListener(EngineTouchEvent.TOUCH_END, this.onEnd, this, true);
    touch.stage.removeEventListener(EngineTouchEvent.TOUCH_CANCEL, this.onEnd, this, true);
  }

  private run(): void {
    if (this.ticking || !(this.across.running || this.down.running)) return;
    this.ticking = true;
    this.roused = true;
    Clock.getInstance().addFrame(this.tick, this, this.halt);
  }

  private halt(): void {
    if (!this.ticking) return;
    this.ticking = false;
    Clock.getInstance().removeFrame(this.tick, this);
  }

  private tick(elapsed: number): void {
    this.follow();
    this.across.step(elapsed);
    this.down.step(elapsed);
    this.show();
    requestArrange(this);
    if (!this.across.running && !this.down.running) this.halt();
  }
}

/** How much longer the content is than the visible area. Fractions of a pixel, as texts have them, are ignored. */
function excess(content: number, window: number): number {
  return Math.max(0, Math.floor(content - window + 0.01));
}

/**
 * Whether a finger moves in this direction. `aside` is its way in the other direction. A diagonal way counts only if it
 * is long.
 */
function leads(way: number, aside: number): boolean {
  return way > THRESHOLD && way >= (way > 3 * THRESHOLD ? aside / 2 : aside);
}
