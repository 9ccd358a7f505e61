/** One entry of a drop-down list. */
export class ExtendBtnData<Value = number> {
  constructor(
    readonly label: string,
    readonly value: Value,
    readonly color = 0xf0f0f1,
  ) {}
}
