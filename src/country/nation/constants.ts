export const CountryType = { WEI: 1, WU: 2, SHU: 3 } as const;

/** The pages of the nation's window that can have a red dot. */
export const CountryPanelType = {
  COUNTRY_WAR: 1,
  COUNTRY_CITY: 2,
  COUNTRY_TASK: 3,
  COUNTRY_BUILD: 4,
  COUNTRY_HONOUR: 5,
  COUNTRY_GIFT: 6,
  COUNTRY_HELP: 7,
} as const;

export interface CountryRedIconVo {
  readonly type: number;
  redNumber: number;
}

export const CountryCityType = {
  SELF_AREA_CITY: 1,
  OTHER_AREA_CITY: 2,
  SELF_CITY: 3,
  KUSHAN_EMPIRE_AREA_CITY: 4,
  PARTHIAN_EMPIRE_AREA_CITY: 5,
  ROMAN_EMPIRE_AREA_CITY: 6,
} as const;

/** What members can help each other with. */
export const HelpType = { BUILD: 1, RESEARCH: 2 } as const;

/** The states of tasks, of steps of honour and of war targets. */
export const CountryAwardState = { RUNNING: 1, CLAIMABLE: 2, CLAIMED: 3 } as const;

export const HonourType = { BUILD: 1, COUNTRY_WAR: 3, PRESTIGE: 4 } as const;

/** The kinds of placeholders in a line of the log. */
export const LogAttrType = { TEXT: 1, BLANK: 4, ITEM: 6, PLACE: 7 } as const;
export const LOG_SEPARATOR = '#&';

export const KING = 1;
/** The type of offices whose holders the king can dismiss. */
export const APPOINTED = 5;

export const OrderState = {
  DONE: 0,
  NO_RIGHT: 1,
  UNKNOWN: 2,
  FOREIGN: 3,
  IN_OFFICE: 4,
  TAKEN: 5,
  LOW_RANK: 6,
} as const;
export const VoteResult = { DONE: 0, NO_VOTES: 1, TWICE: 2, LOW_LEVEL: 3, UNKNOWN: 4, CLOSED: 5 } as const;

/** The two kinds of contributions in the table of prices. */
export const DonatePrice = { BUILD: 0, RESOURCE: 1 } as const;

/** Used in place of an item id, when a player moves his city to answer a call. */
export const MOVE_BY_CALL = 2;

export const CountryParam = {
  WARS_ON_NATIONS: 43,
  WARS_ON_NEUTRALS: 44,
  FIRST_VOTE_DAY: 48,
  VOTE_PAUSE_DAYS: 50,
  LOG_LENGTH: 210,
  VOTE_LEVEL: 215,
  CALL_GOLD: 219,
  CALL_ANSWER_ITEMS: 220,
  CALL_LEVEL_MIN: 223,
  CALL_LEVEL_MAX: 224,
  CHANGE_DAYS: 1163,
  CHANGE_DAYS_MERGED: 1164,
  CHANGE_LEVEL: 1165,
  CHANGE_PRICE: 1166,
  RENAME_GOLD: 7604001,
} as const;
