/** How much of an attribute something gives. */
export class AttVo {
  /** A share, which the skills of advisers and groups give in place of a value. */
  rate = 0;

  constructor(
    /** One of `AttType`. */
    public type = 0,
    public value = 0,
  ) {}
}

/** What most readers need of it; rows of tables have no more. */
export type Attribute = Readonly<Pick<AttVo, 'type' | 'value'>>;
