/** A number that takes 8 bits on the wire. */
export class Int8 {
  /** Keeps the integers apart for the type check: they differ in nothing else. */
  declare protected readonly bits: 8;

  constructor(public value = 0) {}
}
