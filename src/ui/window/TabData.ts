/** One tab of a `TabBar`. A greater height makes it easier to tap, but its background keeps the usual height. */
export class TabData {
  constructor(
    readonly width: number,
    readonly label: string,
    readonly labelSize?: number | null,
    readonly height?: number | null,
  ) {}
}
