/** A number that is sent with 8 bits. */
export class Int8 {
  /** Only for the type check. Without this, the classes for integers would be interchangeable. */
  declare protected readonly bits: 8;

  constructor(public value = 0) {}
}
