/** One tab of a bar. Pictures are as high as the bar's style has them; a height gives the finger more room. */
export class TabData {
  constructor(
    readonly width: number,
    readonly label: string,
    readonly labelSize?: number | null,
    readonly height?: number | null,
  ) {}
}
