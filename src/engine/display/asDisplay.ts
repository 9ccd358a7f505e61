import {
  BigPool,
  type CacheAsTextureOptions,
  type DestroyOptions,
  FilterEffect,
  MaskEffectManager,
  Container as PixiContainer,
  Sprite as PixiSprite,
} from 'pixi.js';
import { nextHashCode } from '../base/hashCode';
import { EngineEvent } from '../events/EngineEvent';
import type { Listener } from '../events/IEventDispatcher';
import { type ListenerEntry, ListenerTable } from '../events/ListenerTable';
import type { Anchors } from '../layout/Layout';
import { type Clip, isObject } from './Clip';
import { ClipMask } from './ClipMask';
import type { DisplayObject, Point, Size } from './DisplayObject';
import type { Filter } from './Filter';
import { filterFor } from './filterFor';
import { PictureMask } from './PictureMask';
import { type Box, EVERYWHERE, forgetReach, NOWHERE } from './reach';
import { refreshCache } from './refreshCache';
import type { Stage } from './Stage';

// biome-ignore lint/suspicious/noExplicitAny: TypeScript takes only this form as the base of a mixin.
type PixiClass = new (...args: any[]) => PixiContainer;

/** The constructor of a display object with the extra members `T`, called with `Args`. */
type DisplayClass<T, Args extends unknown[]> = new (...args: Args) => DisplayObject & T;

/**
 * PixiJS's bit for `visible`. It is read directly, since a call of PixiJS's getter is too slow for thousands of
 * objects.
 */
const SHOWN = 2;

/** PixiJS's own setter. To call it in this way is twenty times as fast as with `super` or `Reflect`. */
const setVisible = Object.getOwnPropertyDescriptor(PixiContainer.prototype, 'visible')?.set as (value: boolean) => void;

const NOTHING: Size = { width: 0, height: 0 };

/** Internal members of display objects. Only this file uses them. */
interface Inner extends DisplayObject {
  children: Inner[];
  _stage: Stage | null;
  /** The stage that the object has just left, while its listeners to `REMOVED_FROM_STAGE` run. */
  _left: Stage | null;
  _announced: boolean;
  /** Whether the object has left the stage and its listeners still have to be told. */
  _leaving: boolean;
  _capture: ListenerTable | null;
  _bubble: ListenerTable | null;
  _setW: number;
  _setH: number;
  _wishW: number;
  _wishH: number;
  _content: Size;
  _contentRead: number;
  /** Runs when a child was shown, hidden, scaled or moved to another index. Only layouts need this. */
  lineupChanged?(): void;
}

/**
 * Adds the members of `DisplayObject` to a PixiJS class. This is a mixin and not a base class, since sprites, shapes
 * and containers must extend the PixiJS classes that the renderer knows.
 */
export function asDisplay<T, Args extends unknown[]>(Base: PixiClass): DisplayClass<T, Args> {
  // In PixiJS, some of these names have another meaning. So TypeScript is told that the base class doesn't have them.
  const Plain = Base as unknown as new (
    ...args: unknown[]
  ) => Omit<PixiContainer, keyof DisplayObject | '_onUpdate'> & {
    scale: { x: number; y: number };
    destroyed: boolean;
  };
  const pixi = Base.prototype as PixiContainer;

  class Display extends Plain {
    readonly hashCode = nextHashCode();
    touchEnabled = false;
    touchChildren = true;
    _touchArea = false;
    _stage: Stage | null = null;
    _left: Stage | null = null;
    _announced = false;
    _leaving = false;
    _capture: ListenerTable | null = null;
    _bubble: ListenerTable | null = null;
    _setW = Number.NaN;
    _setH = Number.NaN;
    _wishW = Number.NaN;
    _wishH = Number.NaN;
    _filters: readonly Filter[] | null = null;
    _anchors: Anchors | null = null;
    _content: Size = NOTHING;
    _contentRead = 0;
    _reach: Box | null = null;
    declare children: Inner[];
    declare parent: Inner | null;

    get stage(): Stage | null {
      return this._stage ?? this._left;
    }

    get numChildren(): number {
      return this.children.length;
    }

    get scaleX(): number {
      return this.scale.x;
    }

    set scaleX(value: number) {
      this.scale.x = value;
    }

    get scaleY(): number {
      return this.scale.y;
    }

    set scaleY(value: number) {
      this.scale.y = value;
    }

    get visible(): boolean {
      return (this.localDisplayStatus & SHOWN) !== 0;
    }

    set visible(value: boolean) {
      if (value === this.visible) return;
      setVisible.call(this, value);
      this.parent?.lineupChanged?.();
    }

    get mask(): DisplayObject | Clip | null {
      return (this._maskEffect?.mask as DisplayObject | Clip | undefined) ?? null;
    }

    // This doesn't use PixiJS's setters for masks and filters. They call methods whose names our views use for other
    // things.
    set mask(value: DisplayObject | Clip | null) {
      if (value === this.mask) return;
      let effect: object | null = value;
      if (value && !isObject(value)) effect = BigPool.get(ClipMask, { mask: value, owner: this });
      else if (effect instanceof PixiSprite) effect = BigPool.get(PictureMask, effect);
      const before = this._maskEffect;
      if (before) {
        pixi.removeEffect.call(this, before);
        MaskEffectManager.returnMaskEffect(before);
      }
      this._maskEffect = effect ? (MaskEffectManager.getMaskEffect(effect) as typeof before) : undefined;
      if (this._maskEffect) pixi.addEffect.call(this, this._maskEffect);
      // This tells PixiJS that the view has changed, so that it measures the bounds again.
      this._didViewChangeTick++;
    }

    get filters(): readonly Filter[] | null {
      return this._filters;
    }

    set filters(value: readonly Filter[] | null) {
      this._filters = value;
      const effect = this._filterEffect ?? new FilterEffect();
      effect.filters = value?.map(filterFor) ?? [];
      this._filterEffect = effect;
      (value?.length ? pixi.addEffect : pixi.removeEffect).call(this, effect);
    }

    get anchors(): Anchors | null {
      return this._anchors;
    }

    set anchors(value: Anchors | null) {
      const before = this._anchors;
      this._anchors = value;
      // Views set their anchors at each update. If the values are the same, no new layout is needed.
      if (value && before ? !areSame(value, before) : value !== before) this.parent?.childSizeChanged();
    }

    get horizontalCenter(): number {
      return this._anchors?.horizontalCenter ?? Number.NaN;
    }

    set horizontalCenter(value: number) {
      this.anchors = { ...this._anchors, horizontalCenter: Number.isNaN(value) ? undefined : value };
    }

    get verticalCenter(): number {
      return this._anchors?.verticalCenter ?? Number.NaN;
    }

    set verticalCenter(value: number) {
      this.anchors = { ...this._anchors, verticalCenter: Number.isNaN(value) ? undefined : value };
    }

    get width(): number {
      return Number.isNaN(this._setW) ? readContent(inner(this)).width : this._setW;
    }

    set width(value: number) {
      this._wishW = value;
      if (Object.is(this._setW, value)) return;
      this._setW = value;
      forgetReach(inner(this));
      this.sizeChanged();
    }

    get height(): number {
      return Number.isNaN(this._setH) ? readContent(inner(this)).height : this._setH;
    }

    set height(value: number) {
      this._wishH = value;
      if (Object.is(this._setH, value)) return;
      this._setH = value;
      forgetReach(inner(this));
      this.sizeChanged();
    }

    get contentSize(): Size {
      return childrenSize(inner(this));
    }

    sizeChanged(): void {
      this.parent?.childSizeChanged();
    }

    /** PixiJS calls this when the object was moved, scaled or turned. */
    _onUpdate(point?: object): void {
      pixi._onUpdate.call(this, point as never);
      forgetReach(inner(this));
      if (!point || (point !== this._scale && point !== this._pivot)) return;
      // With another scale, the object needs more or less space, so its parent may need a new layout.
      if (this._anchors) this.parent?.childSizeChanged();
      else this.parent?.lineupChanged?.();
    }

    childSizeChanged(): void {
      forgetReach(inner(this));
      // The parent is told if the object's size depends on its content. That is also so if the parent's layout has set
      // the size.
      if (Number.isNaN(this._wishW) || Number.isNaN(this._wishH)) this.parent?.childSizeChanged();
    }

    addChild(child: Inner): Inner {
      return this.addChildAt(child, this.children.length);
    }

    addChildAt(child: Inner, index: number): Inner {
      const self = inner(this);
      if (child.contains(self)) throw new Error('a display object cannot hold itself');
      const before = child.parent;
      const others = this.children.length - (before === self ? 1 : 0);
      const at = Math.min(Math.max(index, 0), others);
      if (before === self) {
        pixi.addChildAt.call(this, asPixi(child), at);
        self.lineupChanged?.();
        return child;
      }
      // Listeners may move objects too. So they are called only after the child is at its new place.
      if (before) pixi.removeChild.call(before, asPixi(child));
      pixi.addChildAt.call(this, asPixi(child), at);
      // This tells PixiJS that its saved bounds are no longer valid.
      this._didViewChangeTick++;
      forgetReach(self);
      if (child._stage) leaveStage(child);
      if (this._stage && child.parent === self) enterStage(child, this._stage);
      before?.childSizeChanged();
      this.childSizeChanged();
      return child;
    }

    removeChild(child: Inner): Inner {
      if (child.parent !== inner(this)) return child;
      pixi.removeChild.call(this, asPixi(child));
      if (child._stage) leaveStage(child);
      this.childSizeChanged();
      return child;
    }

    removeChildAt(index: number): Inner | null {
      const child = this.getChildAt(index);
      return child && this.removeChild(child);
    }

    removeChildren(): Inner[] {
      const removed = [...this.children];
      for (let i = removed.length - 1; i >= 0; i--) this.removeChild(removed[i]);
      return removed;
    }

    removeFromParent(): void {
      this.parent?.removeChild(inner(this));
    }

    getChildAt(index: number): Inner | null {
      return this.children[index] ?? null;
    }

    getChildIndex(child: Inner): number {
      return this.children.indexOf(child);
    }

    setChildIndex(child: Inner, index: number): void {
      if (child.parent === inner(this)) this.addChildAt(child, index);
    }

    contains(other: Inner | null): boolean {
      let at = other;
      while (at && at !== inner(this)) at = at.parent as Inner | null;
      return at !== null;
    }

    cacheAsTexture(value: boolean | CacheAsTextureOptions): void {
      pixi.cacheAsTexture.call(this, value);
      if (this.renderGroup) refreshCache(this.renderGroup);
    }

    get touchThrough(): boolean {
      return false;
    }

    get touchArea(): boolean {
      return this._touchArea;
    }

    set touchArea(value: boolean) {
      this._touchArea = value;
      forgetReach(inner(this));
    }

    get coverage(): Box {
      // If a class has its own `covers`, its area isn't known.
      if (this.covers !== Display.prototype.covers) return EVERYWHERE;
      const { bounds } = this as unknown as { bounds?: Box };
      if (bounds) return bounds;
      return this._touchArea ? { minX: 0, minY: 0, maxX: this.width, maxY: this.height } : NOWHERE;
    }

    covers(x: number, y: number): boolean {
      const view = this as unknown as { containsPoint?(point: Point): boolean };
      if (view.containsPoint) return view.containsPoint({ x, y });
      return this._touchArea && x >= 0 && y >= 0 && x < this.width && y < this.height;
    }

    destroy(options?: DestroyOptions): void {
      if (this.destroyed) return;
      // The object is removed first, so that listeners find it complete. Then its mask is released and becomes a normal
      // object again.
      this.removeFromParent();
      this.mask = null;
      pixi.destroy.call(this, options);
    }

    addEventListener(type: string, listener: Listener, owner?: unknown, useCapture = false, priority = 0): void {
      this.tableFor(useCapture).add(type, listener, owner, priority, false);
    }

    once(type: string, listener: Listener, owner?: unknown, useCapture = false, priority = 0): void {
      this.tableFor(useCapture).add(type, listener, owner, priority, true);
    }

    removeEventListener(type: string, listener: Listener, owner?: unknown, useCapture = false): void {
      (useCapture ? this._capture : this._bubble)?.remove(type, listener, owner);
    }

    hasEventListener(type: string): boolean {
      return !!this._bubble?.has(type) || !!this._capture?.has(type);
    }

    dispatchEvent(event: EngineEvent): void {
      const self = inner(this);
      event.target = self;
      if (!event.bubbles) {
        this._bubble?.deliver(event, self);
        return;
      }
      // The listeners are collected before the first one runs. For example, a tap may open a menu that closes at the
      // next tap on the stage. The menu's new listener must not get the first tap.
      const steps: Step[] = [];
      for (let at: Inner | null = self; at; at = at.parent as Inner | null) {
        addStep(steps, at, at._bubble, event.type, false);
        addStep(steps, at, at._capture, event.type, true);
      }
      for (const { on, table, list } of steps) {
        if (event.propagationStopped) return;
        table.deliver(event, on, list);
      }
    }

    dispatchEventWith(type: string, bubbles = false, data?: unknown): void {
      if (bubbles || this.hasEventListener(type)) this.dispatchEvent(new EngineEvent(type, bubbles, data));
    }

    private tableFor(useCapture: boolean): ListenerTable {
      if (useCapture) {
        this._capture ??= new ListenerTable();
        return this._capture;
      }
      this._bubble ??= new ListenerTable();
      return this._bubble;
    }
  }
  // In PixiJS, `name` is deprecated and prints a warning. Here it is a normal member, which views can use.
  Object.defineProperty(Display.prototype, 'name', { value: '', writable: true });
  // If a picture is a mask, only its alpha counts, and not its colours.
  Object.assign(Display.prototype, { _maskOptions: { inverse: false, channel: 'alpha' } });
  return Display as unknown as DisplayClass<T, Args>;
}

function areSame(a: Anchors, b: Anchors): boolean {
  const names = Object.keys({ ...a, ...b }) as (keyof Anchors)[];
  return names.every((name) => a[name] === b[name]);
}

/** An object that a bubbling event reaches, with the listeners that it had when the event was sent. */
interface Step {
  on: Inner;
  table: ListenerTable;
  list: readonly ListenerEntry[];
}

function addStep(steps: Step[], on: Inner, table: ListenerTable | null, type: string, first: boolean): void {
  const list = table?.listFor(type);
  if (!table || !list) return;
  if (first) steps.unshift({ on, table, list });
  else steps.push({ on, table, list });
}

/** Returns the same object with its PixiJS type. Only the engine uses this. */
export function asPixi(object: DisplayObject): PixiContainer {
  return object as unknown as PixiContainer;
}

function inner(object: object): Inner {
  return object as Inner;
}

/**
 * Tells an object and its children that they are on the stage. First all of them get their `stage`, and then the
 * listeners run. Each object is told only once, even if listeners move objects in the meantime.
 */
export function enterStage(root: DisplayObject, stage: Stage): void {
  const objects = subtree(inner(root), stage);
  stage.newcomers += objects.length;
  for (const object of objects) {
    const { renderGroup } = asPixi(object);
    if (renderGroup) stage.idleGroups.delete(renderGroup);
    // A listener of another object may already have put this one back onto the stage, for example a cell from a pool.
    // Then `REMOVED_FROM_STAGE` hasn't been sent yet, and has to come first.
    if (object._leaving) tellLeft(object, stage);
    if (object._stage !== stage || object._announced) continue;
    object._announced = true;
    object.dispatchEventWith(EngineEvent.ADDED_TO_STAGE);
  }
}

function leaveStage(root: Inner): void {
  const left = root._stage;
  const objects = subtree(root, null);
  for (const object of objects) {
    const { renderGroup } = asPixi(object);
    if (renderGroup) left?.idleGroups.add(renderGroup);
  }
  for (const object of objects) if (object._leaving) tellLeft(object, left);
}

function tellLeft(object: Inner, left: Stage | null): void {
  object._leaving = false;
  object._announced = false;
  object._left = left;
  object.dispatchEventWith(EngineEvent.REMOVED_FROM_STAGE);
  object._left = null;
}

function subtree(root: Inner, stage: Stage | null, found: Inner[] = []): Inner[] {
  root._stage = stage;
  if (!stage) root._leaving = root._announced;
  found.push(root);
  for (const child of root.children) subtree(child, stage, found);
  return found;
}

/**
 * Sets the size that a layout wants. It replaces the size that was set by other code, until the layout sets it to NaN.
 */
export function imposeSize(object: DisplayObject, side: 'width' | 'height', value: number): void {
  const wish = side === 'width' ? '_wishW' : '_wishH';
  const wished = inner(object)[wish];
  object[side] = Number.isNaN(value) ? wished : value;
  inner(object)[wish] = wished;
}

/** The size that the object would have without a layout. */
export function wishedSize(object: DisplayObject): Size {
  const { _wishW: width, _wishH: height } = inner(object);
  if (!Number.isNaN(width) && !Number.isNaN(height)) return { width, height };
  const content = readContent(inner(object));
  return {
    width: Number.isNaN(width) ? content.width : width,
    height: Number.isNaN(height) ? content.height : height,
  };
}

/** The size that was set by a layout or by other code. NaN if the size follows the content. */
export function sizeSet(object: DisplayObject): Size {
  const { _setW: width, _setH: height } = inner(object);
  return { width, height };
}

let reads = 0;
let reading = false;

/**
 * Returns the size of the content. While one size is being read, the sizes of all children are kept, so that each is
 * calculated once. Otherwise the time would double with each level of children, since width and height both need them.
 */
function readContent(object: Inner): Size {
  if (object.destroyed) return NOTHING;
  if (!object.children.length) return object.contentSize;
  if (reading) {
    if (object._contentRead !== reads) {
      object._content = object.contentSize;
      object._contentRead = reads;
    }
    return object._content;
  }
  reading = true;
  reads++;
  try {
    return object.contentSize;
  } finally {
    reading = false;
  }
}

/** How far the children reach to the right and down from the object's origin. */
function childrenSize(object: Inner): Size {
  let width = 0;
  let height = 0;
  for (const child of object.children) {
    const pixi = asPixi(child);
    pixi.updateLocalTransform();
    const { a, b, c, d, tx, ty } = pixi.localTransform;
    const w = child.width;
    const h = child.height;
    width = Math.max(width, tx + Math.max(0, a * w) + Math.max(0, c * h));
    height = Math.max(height, ty + Math.max(0, b * w) + Math.max(0, d * h));
  }
  return { width, height };
}
