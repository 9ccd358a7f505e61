/** Every event with the type of its data, or `undefined` for none. Features add theirs in their `events.ts`. */
export interface BusData {
  /** The game starts. This is sent again after each reconnection. */
  GAME_START: undefined;
}

declare module '#engine/events/IEventDispatcher' {
  interface EventData extends BusData {}
}

export type BusEvent = keyof BusData;

/** An event that can be sent without data. */
export type Signal = { [Name in BusEvent]: undefined extends BusData[Name] ? Name : never }[BusEvent];

/** The arguments after an event's name when it is sent. */
export type Sent<Name extends BusEvent> = undefined extends BusData[Name]
  ? [data?: BusData[Name]]
  : [data: BusData[Name]];

/**
 * The names of all events. Each value is the name itself. A proxy makes them, since the declarations above don't exist
 * in the built program.
 */
export const EventName = new Proxy({}, { get: (_, name) => name }) as { readonly [Name in BusEvent]: Name };
