/** An attribute and its value. */
export class AttVo {
  /** A share, which adviser skills and group skills give instead of a value. */
  rate = 0;

  constructor(
    /** One of `AttType`. */
    public type = 0,
    public value = 0,
  ) {}
}

/** The part of an `AttVo` that most functions need. Tables have no more than this. */
export type Attribute = Readonly<Pick<AttVo, 'type' | 'value'>>;
