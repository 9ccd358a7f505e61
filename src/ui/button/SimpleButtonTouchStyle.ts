/** How a button looks while it is pressed. */
export enum SimpleButtonTouchStyle {
  /** It gets a little smaller. */
  SCALE,
  /** It gets brighter. */
  LIGHT,
}
