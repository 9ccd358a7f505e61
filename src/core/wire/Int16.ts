/** A number that is sent with 16 bits. */
export class Int16 {
  /** Only for the type check. Without this, the classes for integers would be interchangeable. */
  declare protected readonly bits: 16;

  constructor(public value = 0) {}
}
