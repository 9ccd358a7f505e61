import { LayerManager } from '#core/app/LayerManager';
import type { BusEvent, Sent } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LumEvent } from '#core/bus/LumEvent';
import { oncePerFrame } from '#core/time/oncePerFrame';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { IEventDispatcher, Listener, ListenerOf } from '#engine/events/IEventDispatcher';
import { Subscriptions } from '#engine/events/Subscriptions';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { Component } from '#engine/ui/Component';

/**
 * The base of panels, pages and cells. Children are built once, in `configUI`; listeners are held only while the
 * view is on the stage. `configUI` runs inside this constructor, so give the fields of a view no initialisers.
 */
export class BaseContainer extends Component {
  /** `active` has run, and `deActive` not since. */
  protected gAlreadyShowed?: boolean;
  private heard?: Subscriptions;
  /** One runner for each method, however many events ask for it. */
  private perFrame?: Map<() => void, () => void>;

  constructor(skinName?: string) {
    super(skinName);
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, this.onAddedToStageHandler, this);
    this.configUI();
  }

  /** The place to build the view and to fill what never changes. */
  protected configUI(): void {}

  protected onAddedToStageHandler(): void {
    this.removeEventListener(EngineEvent.ADDED_TO_STAGE, this.onAddedToStageHandler, this);
    this.addEventListener(EngineEvent.REMOVED_FROM_STAGE, this.onRemovedFromStageHandler, this);
    this.onShow();
  }

  protected onRemovedFromStageHandler(): void {
    this.removeEventListener(EngineEvent.REMOVED_FROM_STAGE, this.onRemovedFromStageHandler, this);
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, this.onAddedToStageHandler, this);
    this.onHide();
  }

  onShow(): void {
    if (this.gAlreadyShowed) return;
    this.gAlreadyShowed = true;
    this.active();
  }

  /** Also runs `deActive` on a view that was never shown. */
  onHide(): void {
    if (this.gAlreadyShowed === false) return;
    this.gAlreadyShowed = false;
    this.deActive();
  }

  /** The view is on the stage: the place to refresh it. */
  active(): void {
    this.registerGlobalEventHandler();
    this.registerWidgetEventsHandler();
    if (!this.fitStage) return;
    this.listen(LayerManager.stage, EngineEvent.RESIZE, this.fitStage);
    this.fitStage();
  }

  /** The place to lay out what depends on the screen's size: the view comes onto the stage, or the page is turned. */
  fitStage?(): void;

  /** The view has left the stage. */
  deActive(): void {
    this.removeGlobalEventHandler();
    this.removeWidgetEventsHandler();
    this.heard?.end();
  }

  /**
   * Listens until the view leaves the stage, on the bus or on the source that is named. Called where the view becomes
   * active, it needs no counterpart.
   */
  protected listen<Name extends BusEvent>(type: Name, listener: ListenerOf<Name>): void;
  protected listen<Type extends string>(source: IEventDispatcher, type: Type, listener: ListenerOf<Type>): void;
  protected listen(...args: [string, Listener] | [IEventDispatcher, string, Listener]): void {
    const [source, type, listener] = args.length === 2 ? [GameDispatcher.getInstance(), ...args] : args;
    this.heard ??= new Subscriptions(this);
    this.heard.add(source, type, listener);
  }

  /** The same for a method that works much out, such as red dots: it runs at most once a frame. */
  protected listenPerFrame(type: BusEvent, method: () => void): void;
  protected listenPerFrame(source: IEventDispatcher, type: string, method: () => void): void;
  protected listenPerFrame(...args: [string, () => void] | [IEventDispatcher, string, () => void]): void {
    const [source, type, method] = args.length === 2 ? [GameDispatcher.getInstance(), ...args] : args;
    const whileShown = () => this.gAlreadyShowed && method.call(this);
    this.perFrame ??= new Map();
    const run = this.perFrame.get(method) ?? whileShown;
    this.perFrame.set(method, run);
    this.listen(source, type, () => oncePerFrame(run));
  }

  /** Has a method of the view follow the taps on one of its parts; called once, where the view is built. */
  protected onTap(part: DisplayObject, listener: Listener): void {
    part.addEventListener(EngineTouchEvent.TOUCH_TAP, listener, this);
  }

  /** The place to listen to the bus and to managers. */
  protected registerGlobalEventHandler(): void {}

  protected removeGlobalEventHandler(): void {}

  /** The place to listen to the view's own buttons and lists. */
  protected registerWidgetEventsHandler(): void {}

  protected removeWidgetEventsHandler(): void {}

  /** Dispatches a `LumEvent` on the bus. */
  appDispatcher<Name extends BusEvent>(type: Name, ...[data]: Sent<Name>): void {
    GameDispatcher.getInstance().dispatchEvent(new LumEvent(type, data));
  }

  appAddEventListener<Name extends BusEvent>(
    type: Name,
    listener: ListenerOf<Name>,
    owner?: unknown,
    useCapture?: boolean,
    priority?: number,
  ): void {
    GameDispatcher.getInstance().addEventListener(type, listener, owner, useCapture, priority);
  }

  appRemoveEventListener(type: BusEvent, listener: Listener, owner?: unknown, useCapture?: boolean): void {
    GameDispatcher.getInstance().removeEventListener(type, listener, owner, useCapture);
  }

  /** The view no longer follows the stage. */
  dispose(): void {
    // Who is taken apart while its window leaves the stage would never hear of that.
    if (this.gAlreadyShowed) this.onHide();
    this.removeEventListener(EngineEvent.ADDED_TO_STAGE, this.onAddedToStageHandler, this);
    this.removeEventListener(EngineEvent.REMOVED_FROM_STAGE, this.onRemovedFromStageHandler, this);
  }
}
