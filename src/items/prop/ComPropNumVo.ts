/** So many items of a template, where nothing else is known of them. */
export class ComPropNumVo {
  constructor(
    public tid = 0,
    public count = 0,
  ) {}
}
