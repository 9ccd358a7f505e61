/** The direction in which a drop-down list opens. */
export enum ExtendBtnType {
  UP,
  DOWN,
}
