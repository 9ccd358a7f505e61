/**
 * Functions of the client that a host can call. The host's code can't import the client, since much of the client
 * imports the host's code. So the client registers these functions here, in a `register.ts`. Until then, the calls do
 * nothing.
 */
interface ClientSide {
  /** Loads what the login needs, and then begins the login. */
  start(): void;
  /** The second package of a mini game has been loaded. */
  subPackageLoaded(): void;
  /** Logs in with the account that the page has. */
  login(): void;
  /** Goes back to the login. */
  logout(): void;
  /** Goes back to the login without reloading the page, which would lose the account. */
  loginAnew(): void;
  playMiniGame(): void;
  stopSound(): void;
  startSound(): void;
  /** The phone's back key was pressed. */
  goBack(): void;
  /** Tells the player that a request couldn't even be sent. */
  showBrokenRequest(): void;
}

export const clientSide: Partial<ClientSide> = {};
