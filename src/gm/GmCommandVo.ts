/** A command that the server runs for game masters. */
export interface GmCommandVo {
  readonly desc: string;
  /** How it is written. */
  readonly cmd: string;
  /** One that can be sent after a small change. */
  readonly example: string;
}
