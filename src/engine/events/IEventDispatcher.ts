import type { EngineEvent } from './EngineEvent';

/** `never` lets a handler name the event class that it expects. */
export type Listener = (event: never) => void;

export interface IEventDispatcher {
  /**
   * One registration exists for each (type, listener, owner); `owner` becomes the listener's `this`.
   * A higher priority runs earlier; equal ones run in the order of registration.
   */
  addEventListener(type: string, listener: Listener, owner?: unknown, useCapture?: boolean, priority?: number): void;
  removeEventListener(type: string, listener: Listener, owner?: unknown, useCapture?: boolean): void;
  /** Registers for the next dispatch only. */
  once(type: string, listener: Listener, owner?: unknown, useCapture?: boolean, priority?: number): void;
  hasEventListener(type: string): boolean;
  /** Runs the listeners before it returns. */
  dispatchEvent(event: EngineEvent): void;
  dispatchEventWith(type: string, bubbles?: boolean, data?: unknown): void;
}
