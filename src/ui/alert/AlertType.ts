/** The player's answer. */
export enum AlertType {
  NO,
  YES,
}
