/**
 * What a package for QQ or WeChat puts on the page as `miniGameHost` before our scripts run. Leave out what the
 * platform has no use for: what can't be loaded later counts as loaded. Once the player has an account, the package
 * calls the page's `nativeSdkLoginSuccess`, as an app does.
 */
interface MiniGameHost {
  /** Loads the skins' script. */
  loadTheme?(loaded: () => void): void;
  /** Loads the second package of the program. */
  loadSubPackage?(loaded: () => void): void;
  /** Offers to send the message to friends; the picture is one of the package's own or lies at the address. */
  share?(text: string, picture: number, address: string): void;
  /** Films the screen, where the platform can. */
  recorder?: { start(): void; stop(): void; share(): void };
  /** Opens a talk with those who look after the players. */
  contact?(): void;
  /** Frees memory. */
  collectGarbage?(): void;
}

declare global {
  var miniGameHost: MiniGameHost | undefined;
}
