import type { EngineEvent } from './EngineEvent';

/** `never` lets a handler name the event class that it expects. */
export type Listener = (event: never) => void;

/** What events carry, by their type. Open: the program above the engine adds its own. */
// biome-ignore lint/suspicious/noEmptyInterface: it is filled from outside
export interface EventData {}

interface EventWith<Data> extends EngineEvent {
  data: Data;
}

/** For a declared type of event, a listener that takes its data; any listener for the others. */
export type ListenerOf<Type> = [Type] extends [keyof EventData]
  ? (event: EventWith<EventData[Type]>) => void
  : Listener;

/** What follows the type in `dispatchEventWith`. */
export type DataOf<Type> = [Type] extends [keyof EventData]
  ? undefined extends EventData[Type]
    ? [bubbles?: boolean, data?: EventData[Type]]
    : [bubbles: boolean, data: EventData[Type]]
  : [bubbles?: boolean, data?: unknown];

export interface IEventDispatcher {
  /**
   * One registration exists for each (type, listener, owner); `owner` becomes the listener's `this`.
   * A higher priority runs earlier; equal ones run in the order of registration.
   */
  addEventListener<Type extends string>(
    type: Type,
    listener: ListenerOf<Type>,
    owner?: unknown,
    useCapture?: boolean,
    priority?: number,
  ): void;
  removeEventListener(type: string, listener: Listener, owner?: unknown, useCapture?: boolean): void;
  /** Registers for the next dispatch only. */
  once<Type extends string>(
    type: Type,
    listener: ListenerOf<Type>,
    owner?: unknown,
    useCapture?: boolean,
    priority?: number,
  ): void;
  hasEventListener(type: string): boolean;
  /** Runs the listeners before it returns. */
  dispatchEvent(event: EngineEvent): void;
  dispatchEventWith<Type extends string>(type: Type, ...rest: DataOf<Type>): void;
}
