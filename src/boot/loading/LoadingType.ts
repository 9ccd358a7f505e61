/** What the player waits for, which decides how the loading screen looks. */
export enum LoadingType {
  /** The pictures of the first screens. */
  PRELOAD,
  /** The role that is being created. */
  CREATE,
  /** What the game can't start without, from the login on. */
  MUST,
  CITY_MAP,
  WAR_MAP,
  FIGHT,
  DEFAULT,
}
