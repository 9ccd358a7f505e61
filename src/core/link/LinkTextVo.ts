/** A link that stands in a text. */
export class LinkTextVo {
  /** Which jump a tap makes. */
  handlerType = 0;
  /** What the player reads; may hold markup. */
  descript = '';
  /** What the jump is told. */
  params: string[] = [];
}
