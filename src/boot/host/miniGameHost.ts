/**
 * The functions that a package for QQ or WeChat has to define on the page as `miniGameHost`, before the client's
 * scripts run. All are optional. Without a function for loading, that part counts as loaded. Once the player has an
 * account, the package calls the page's `nativeSdkLoginSuccess`, as an app does.
 */
interface MiniGameHost {
  /** Loads the skins' script. */
  loadTheme?(loaded: () => void): void;
  /** Loads the second package of the program. */
  loadSubPackage?(loaded: () => void): void;
  /**
   * Offers to send the message to friends. `picture` is the number of one of the package's pictures; otherwise it is at
   * `address`.
   */
  share?(text: string, picture: number, address: string): void;
  /** Records the screen, if the platform can do that. */
  recorder?: { start(): void; stop(): void; share(): void };
  /** Opens a chat with the customer service. */
  contact?(): void;
  /** Frees memory. */
  collectGarbage?(): void;
}

declare global {
  var miniGameHost: MiniGameHost | undefined;
}
