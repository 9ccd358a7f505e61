/** What the player has answered. */
export enum AlertType {
  NO,
  YES,
}
