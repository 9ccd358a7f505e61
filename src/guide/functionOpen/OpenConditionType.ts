/** The conditions for opening a function, apart from the level of the main city. */
export const OpenConditionType = {
  /** A city of the campaign has to be conquered. */
  CITY_PASS: 1,
  /** No further condition. The function belongs to an event, which has its own times. */
  WAR_ACTIVITY_OPEN: 2,
  /** The main building needs a certain level. */
  MAINCITY_LV: 3,
  MAIN_TASK: 4,
} as const;
