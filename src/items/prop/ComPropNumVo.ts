/** An item of a price or a reward: a template and a count. */
export class ComPropNumVo {
  constructor(
    public tid = 0,
    public count = 0,
  ) {}
}
