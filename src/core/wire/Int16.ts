/** A number that takes 16 bits on the wire. */
export class Int16 {
  /** Keeps the integers apart for the type check: they differ in nothing else. */
  declare protected readonly bits: 16;

  constructor(public value = 0) {}
}
