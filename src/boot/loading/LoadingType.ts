/** What the player is waiting for. The loading screen looks different for each. */
export enum LoadingType {
  /** The pictures of the first screens. */
  PRELOAD,
  /** The player's role is being created. */
  CREATE,
  /** Everything that the game needs to start, from the login on. */
  MUST,
  CITY_MAP,
  WAR_MAP,
  FIGHT,
  DEFAULT,
}
