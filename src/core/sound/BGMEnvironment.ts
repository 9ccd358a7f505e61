/** The places with music of their own; each is the number of that music. */
export enum BGMEnvironment {
  MAIN_CITY = 1001,
  WARFARE_MAP = 1002,
  FIGHT_MAP = 1003,
  /** The campaign's cities. */
  BATTLE_MAP = 1025,
  /** The season contest. */
  ZHENGBA_MAP = 1027,
  /** The guide's opening scene. */
  PRELUDE = 1028,
}
