import { fieldNames, writeFields, writeValue } from './fields';
import { WireBytes } from './WireBytes';
import { WireRecord } from './WireRecord';

/** A command class: its id on the wire is `CMD`. */
export interface CommandClass<Command extends BaseCmd = BaseCmd> {
  new (): Command;
  readonly CMD: number;
}

/** The base of every command to the server, and of the records inside commands. */
export class BaseCmd extends WireRecord {
  /** Writes the command's body, at the end of the given bytes or into new ones. */
  decodeData(bytes = new WireBytes()): WireBytes {
    this.decodeProperty(fieldNames(this), bytes);
    return bytes;
  }

  /** Writes the named fields, in that order. */
  decodeProperty(names: readonly string[], bytes: WireBytes): void {
    writeFields(this, names, bytes);
  }

  /** Writes one value in the form of its kind. */
  writeByteArray(value: unknown, bytes: WireBytes): void {
    writeValue(value, bytes);
  }
}
