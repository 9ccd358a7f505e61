/** What has to be reached before a function opens, besides its main-city level. */
export const OpenConditionType = {
  /** A city of the campaign. */
  CITY_PASS: 1,
  /** Nothing more: the function belongs to an event, which has its own times. */
  WAR_ACTIVITY_OPEN: 2,
  /** A level of the main building. */
  MAINCITY_LV: 3,
  MAIN_TASK: 4,
} as const;
