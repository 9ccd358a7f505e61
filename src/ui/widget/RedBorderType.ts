/** The warnings for which the red border is shown. */
export enum RedBorderType {
  WARFARE_WARNING,
  NANBAN_INVASION_WARNING,
}
