import type { EngineEvent } from './EngineEvent';

/** With `never`, a listener can declare any event class as its parameter. */
export type Listener = (event: never) => void;

/** The data of events, by their type. The client adds its own events to this interface. */
// biome-ignore lint/suspicious/noEmptyInterface: it is filled from outside
export interface EventData {}

interface EventWith<Data> extends EngineEvent {
  data: Data;
}

/** The type of a listener. If the event is declared in `EventData`, the listener gets its data. */
export type ListenerOf<Type> = [Type] extends [keyof EventData]
  ? (event: EventWith<EventData[Type]>) => void
  : Listener;

/** The arguments after the type in `dispatchEventWith`. */
export type DataOf<Type> = [Type] extends [keyof EventData]
  ? undefined extends EventData[Type]
    ? [bubbles?: boolean, data?: EventData[Type]]
    : [bubbles: boolean, data: EventData[Type]]
  : [bubbles?: boolean, data?: unknown];

export interface IEventDispatcher {
  /**
   * Adds a listener. `owner` is its `this`. To add the same listener with the same owner again has no effect. Listeners
   * with a higher priority run earlier. With the same priority, they run in the order in which they were added.
   */
  addEventListener<Type extends string>(
    type: Type,
    listener: ListenerOf<Type>,
    owner?: unknown,
    useCapture?: boolean,
    priority?: number,
  ): void;
  removeEventListener(type: string, listener: Listener, owner?: unknown, useCapture?: boolean): void;
  /** Adds a listener that runs only once. */
  once<Type extends string>(
    type: Type,
    listener: ListenerOf<Type>,
    owner?: unknown,
    useCapture?: boolean,
    priority?: number,
  ): void;
  hasEventListener(type: string): boolean;
  /** Calls all listeners before it returns. */
  dispatchEvent(event: EngineEvent): void;
  dispatchEventWith<Type extends string>(type: Type, ...rest: DataOf<Type>): void;
}
