/**
 * The base of all records that client and server exchange. Each field needs a default value. Fields are sent in the
 * order of their declaration, and the type of the default value decides the format.
 */
export class WireRecord {
  /** The names of the fields in the order in which they are sent, if it isn't that of their declaration. */
  gPropertyList?: readonly string[];

  /** Called before each reading and writing. Set `gPropertyList` here. */
  initList(): void {}
}
