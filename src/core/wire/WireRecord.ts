/**
 * What travels between client and server. A record says each field once, with a default value: the order of
 * the fields is their order on the wire, and the kind of its value is the form of a field.
 */
export class WireRecord {
  /** The names of the fields in wire order, for a record that wants another order than that of its fields. */
  gPropertyList?: readonly string[];

  /** The place to set `gPropertyList`; called before each encoding and decoding. */
  initList(): void {}
}
