/** What a pressed button does. */
export enum SimpleButtonTouchStyle {
  /** It gets a little smaller. */
  SCALE,
  /** It gets brighter. */
  LIGHT,
}
