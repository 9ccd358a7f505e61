import { fieldNames, readerFor, readFields } from './fields';
import type { WireBytes } from './WireBytes';
import { WireRecord } from './WireRecord';

/** A class of messages. `MSG` is its id in the protocol. */
export interface MessageClass<Message extends BaseMsg = BaseMsg> {
  new (): Message;
  readonly MSG: number;
}

/** The base of every message from the server, and of the records inside messages. */
export class BaseMsg extends WireRecord {
  /** Fills the record from a message's body. Throws if that is too short. */
  parseData(bytes: WireBytes): this {
    this.decodePropertyList(fieldNames(this), bytes);
    return this;
  }

  /** Reads the named fields, in that order. */
  decodePropertyList(names: readonly string[], bytes: WireBytes): void {
    readFields(this, names, bytes);
  }

  /** Reads one value of the same type as `model`. */
  decodeProperty(model: unknown, bytes: WireBytes): unknown {
    return readerFor(model)(bytes);
  }
}
