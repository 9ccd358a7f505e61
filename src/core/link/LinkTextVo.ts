/** A link in a text. */
export class LinkTextVo {
  /** The number of the jump, a `HandlerType`. */
  handlerType = 0;
  /** The visible text, which may contain markup. */
  descript = '';
  /** The parameters of the jump. */
  params: string[] = [];
}
