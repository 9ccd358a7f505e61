/** One tab of a bar. Its plate is no higher than usual; a greater height gives the finger more room. */
export class TabData {
  constructor(
    readonly width: number,
    readonly label: string,
    readonly labelSize?: number | null,
    readonly height?: number | null,
  ) {}
}
