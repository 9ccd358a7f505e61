/** Every event with the data that it carries, `undefined` for none. Features add theirs in their `events.ts`. */
export interface BusData {
  /** Comes again after each reconnection. */
  GAME_START: undefined;
}

declare module '#engine/events/IEventDispatcher' {
  interface EventData extends BusData {}
}

export type BusEvent = keyof BusData;

/** An event that can be sent without data. */
export type Signal = { [Name in BusEvent]: undefined extends BusData[Name] ? Name : never }[BusEvent];

/** What follows an event's name where it is sent. */
export type Sent<Name extends BusEvent> = undefined extends BusData[Name]
  ? [data?: BusData[Name]]
  : [data: BusData[Name]];

/** Each event's text is its name. Declarations leave nothing in the program, so there is no list to look it up in. */
export const EventName = new Proxy({}, { get: (_, name) => name }) as { readonly [Name in BusEvent]: Name };
