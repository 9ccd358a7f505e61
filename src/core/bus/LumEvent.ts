import { EngineEvent } from '#engine/events/EngineEvent';

/**
 * An event with data. The type that a listener expects, such as `LumEvent<number>`, must match the one in `BusData`.
 */
export class LumEvent<Data = unknown> extends EngineEvent {
  declare data: Data;

  /** The last two arguments have no effect. */
  constructor(type: string, data?: Data, _more1?: unknown, _more2?: unknown) {
    super(type, false, data);
  }
}
