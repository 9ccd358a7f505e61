/*
 * Gives a class its own table of listeners and sends events straight to them, without passing them
 * on to a parent. The methods hand the work to the table, which keeps the order, drops `once`
 * listeners and reports errors. The capture arguments are accepted but have no effect.
 */
import { nextHashCode } from '../base/hashCode';
import { EngineEvent } from './EngineEvent';
import type { DataOf, IEventDispatcher, Listener, ListenerOf } from './IEventDispatcher';
import { ListenerTable } from './ListenerTable';

/** The base of classes that send events and aren't display objects, such as managers and records. */
export class EventDispatcher implements IEventDispatcher {
  readonly hashCode = nextHashCode();
  private readonly listeners = new ListenerTable();

  addEventListener<Type extends string>(
    type: Type,
    listener: ListenerOf<Type>,
    owner?: unknown,
    _useCapture = false,
    priority = 0,
  ): void {
    this.listeners.add(type, listener, owner, priority, false);
  }

  /**
   * The owner is compared with `===`, so a listener added without an owner isn't found with
   * `null`.
   */
  removeEventListener(type: string, listener: Listener, owner?: unknown, _useCapture = false): void {
    this.listeners.remove(type, listener, owner);
  }

  once<Type extends string>(
    type: Type,
    listener: ListenerOf<Type>,
    owner?: unknown,
    _useCapture = false,
    priority = 0,
  ): void {
    this.listeners.add(type, listener, owner, priority, true);
  }

  hasEventListener(type: string): boolean {
    return this.listeners.has(type);
  }

  dispatchEvent(event: EngineEvent): void {
    event.target = this;
    this.listeners.deliver(event, this);
  }

  dispatchEventWith<Type extends string>(type: Type, ...rest: DataOf<Type>): void;
  dispatchEventWith(type: string, bubbles = false, data?: unknown): void {
    // Without a listener, no event object is created.
    if (this.listeners.has(type)) this.dispatchEvent(new EngineEvent(type, bubbles, data));
  }
}
