/**
 * What a host asks of the client. Much of the client asks its host for something, so the way back leads through
 * here: whoever can answer says so in a `register.ts`. Until then nothing happens.
 */
interface ClientSide {
  /** Begins to load what the login needs; the login begins with it. */
  start(): void;
  /** The mini game's second package is there. */
  subPackageLoaded(): void;
  /** Logs in with the account that the page has. */
  login(): void;
  /** Goes back to the login. */
  logout(): void;
  /** The same on a page that has to stay, since it would lose the account. */
  loginAnew(): void;
  playMiniGame(): void;
  stopSound(): void;
  startSound(): void;
  /** The phone's back key was pressed. */
  goBack(): void;
  /** A request could not even be sent. */
  showBrokenRequest(): void;
}

export const clientSide: Partial<ClientSide> = {};
