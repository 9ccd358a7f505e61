/** What the red border warns of. */
export enum RedBorderType {
  WARFARE_WARNING,
  NANBAN_INVASION_WARNING,
}
