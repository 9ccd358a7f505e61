/** A command for game masters, which the server runs. */
export interface GmCommandVo {
  readonly desc: string;
  /** The command's name and the form of its parameters. */
  readonly cmd: string;
  /** An example that the player can change and send. */
  readonly example: string;
}
