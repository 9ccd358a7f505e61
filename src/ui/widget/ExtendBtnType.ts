/** Where a drop-down unfolds to. */
export enum ExtendBtnType {
  UP,
  DOWN,
}
