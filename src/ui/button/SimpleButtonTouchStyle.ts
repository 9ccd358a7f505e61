/** How a button looks while it is pressed. */
export enum SimpleButtonTouchStyle {
  /** The button gets a little smaller. */
  SCALE,
  /** The button gets brighter. */
  LIGHT,
}
