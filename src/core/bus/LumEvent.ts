import { EngineEvent } from '#engine/events/EngineEvent';

/** An event with data; what a listener expects, `LumEvent<number>`, must fit what `BusData` declares. */
export class LumEvent<Data = unknown> extends EngineEvent {
  declare data: Data;

  /** The last two values are accepted because senders may pass them; nobody reads them. */
  constructor(type: string, data?: Data, _more1?: unknown, _more2?: unknown) {
    super(type, false, data);
  }
}
