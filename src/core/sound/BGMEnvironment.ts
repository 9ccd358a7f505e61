/** The places with their own music. The values are the numbers of the music. */
export enum BGMEnvironment {
  MAIN_CITY = 1001,
  WARFARE_MAP = 1002,
  FIGHT_MAP = 1003,
  /** The campaign's cities. */
  BATTLE_MAP = 1025,
  /** The season contest. */
  ZHENGBA_MAP = 1027,
  /** The tutorial's first scene. */
  PRELUDE = 1028,
}
