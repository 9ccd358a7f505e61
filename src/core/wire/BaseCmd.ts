import { fieldNames, writeFields, writeValue } from './fields';
import { WireBytes } from './WireBytes';
import { WireRecord } from './WireRecord';

/** A class of commands. `CMD` is its id in the protocol. */
export interface CommandClass<Command extends BaseCmd = BaseCmd> {
  new (): Command;
  readonly CMD: number;
}

/** The base of every command to the server, and of the records inside commands. */
export class BaseCmd extends WireRecord {
  /** Writes the command's body to the end of `bytes`. */
  decodeData(bytes = new WireBytes()): WireBytes {
    this.decodeProperty(fieldNames(this), bytes);
    return bytes;
  }

  /** Writes the named fields, in that order. */
  decodeProperty(names: readonly string[], bytes: WireBytes): void {
    writeFields(this, names, bytes);
  }

  /** Writes one value. Its type decides the format. */
  writeByteArray(value: unknown, bytes: WireBytes): void {
    writeValue(value, bytes);
  }
}
