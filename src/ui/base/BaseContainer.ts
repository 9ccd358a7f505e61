import { LayerManager } from '#core/app/LayerManager';
import type { BusEvent, Sent } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LumEvent } from '#core/bus/LumEvent';
import { GameManager } from '#core/state/GameManager';
import { oncePerFrame } from '#core/time/oncePerFrame';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { IEventDispatcher, Listener, ListenerOf } from '#engine/events/IEventDispatcher';
import { Subscriptions } from '#engine/events/Subscriptions';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { Component } from '#engine/ui/Component';
import { rewardQuestions } from '../reward/rewardQuestions';

/**
 * The base of panels, pages and cells. A view creates its children once, in `configUI`, and listens to events only
 * while it is on the stage. Don't give the fields of a view initial values. They are assigned after this constructor,
 * which has already called `configUI`, so they would overwrite what `configUI` has set.
 */
export class BaseContainer extends Component {
  /** True between `active` and `deActive`, which is while the view is on the stage. */
  protected gAlreadyShowed?: boolean;
  private heard?: Subscriptions;
  /**
   * The function that `listenPerFrame` runs for each method. Several events can lead to the same method, which then
   * still runs only once a frame.
   */
  private perFrame?: Map<() => void, () => void>;
  private heldNews?: (() => void) | null;

  constructor(skinName?: string) {
    super(skinName);
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, this.onAddedToStageHandler, this);
    this.configUI();
  }

  /** Override this to create the children, and to set what never changes. */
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

  /** This also calls `deActive` if the view was never shown. */
  onHide(): void {
    if (this.gAlreadyShowed === false) return;
    this.gAlreadyShowed = false;
    this.deActive();
    const { heldNews } = this;
    this.heldNews = null;
    // After a logout there is nobody to tell.
    if (heldNews && GameManager.getInstance().isGameStart) rewardQuestions.afterClosing(heldNews);
  }

  /**
   * Keeps back what the player has just won, until an animation or a talk is over. Call `tellNews` then. If the view
   * leaves the stage before that, for example because the player turns to another page, he is told then.
   */
  protected holdNews(tell: () => void): void {
    // Earlier news that is still held back would be lost.
    this.tellNews();
    this.heldNews = tell;
  }

  protected tellNews(): void {
    const { heldNews } = this;
    this.heldNews = null;
    heldNews?.();
  }

  /** Runs when the view comes onto the stage. Override this to show the current data. */
  active(): void {
    this.registerGlobalEventHandler();
    this.registerWidgetEventsHandler();
    if (!this.fitStage) return;
    this.listen(LayerManager.stage, EngineEvent.RESIZE, this.fitStage);
    this.fitStage();
  }

  /**
   * Runs when the view comes onto the stage, and when the size of the screen changes. Define this if the layout depends
   * on that size.
   */
  fitStage?(): void;

  /** Runs when the view has left the stage. */
  deActive(): void {
    this.removeGlobalEventHandler();
    this.removeWidgetEventsHandler();
    this.heard?.end();
  }

  /**
   * Listens to the given source, or to the event bus, until the view leaves the stage. The listener is removed by
   * itself, so call this whenever the view becomes active.
   */
  protected listen<Name extends BusEvent>(type: Name, listener: ListenerOf<Name>): void;
  protected listen<Type extends string>(source: IEventDispatcher, type: Type, listener: ListenerOf<Type>): void;
  protected listen(...args: [string, Listener] | [IEventDispatcher, string, Listener]): void {
    const [source, type, listener] = args.length === 2 ? [GameDispatcher.getInstance(), ...args] : args;
    this.heard ??= new Subscriptions(this);
    this.heard.add(source, type, listener);
  }

  /**
   * Like `listen`, but the method runs at most once a frame, however many events come. Use this for expensive methods,
   * such as those that update red dots.
   */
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

  /** Calls a method of the view when one of its parts is tapped. Call this once, in `configUI`. */
  protected onTap(part: DisplayObject, listener: Listener): void {
    part.addEventListener(EngineTouchEvent.TOUCH_TAP, listener, this);
  }

  /** Override this to listen to the event bus and to managers. */
  protected registerGlobalEventHandler(): void {}

  protected removeGlobalEventHandler(): void {}

  /** Override this to listen to the view's own buttons and lists. */
  protected registerWidgetEventsHandler(): void {}

  protected removeWidgetEventsHandler(): void {}

  /** Sends an event on the bus. */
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

  /** Call this when the view is thrown away. Afterwards it ignores the stage. */
  dispose(): void {
    // The window may be leaving the stage at this moment. The event that says so would come too late for this view.
    if (this.gAlreadyShowed) this.onHide();
    this.removeEventListener(EngineEvent.ADDED_TO_STAGE, this.onAddedToStageHandler, this);
    this.removeEventListener(EngineEvent.REMOVED_FROM_STAGE, this.onRemovedFromStageHandler, this);
  }
}
