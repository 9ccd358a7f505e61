export const WORLDGOAL_TYPE = { MONSTER: 1, CITY: 2, WORLD_BOSS: 3, OPEN_DAY: 4, PREPARE_FOR_WAR_SWASON: 5 } as const;

/** The kinds of city goals. */
export const WORLDGOAL_FUN = {
  CITY_LEVEL1: 1,
  CITY_LEVEL5: 2,
  CITY_LEVEL9: 3,
  CITY_LEVEL11: 4,
  CITY_LEVEL15: 5,
  CITY_LEVEL19: 6,
  IMPERIAL_OUT_CITY: 7,
  IMPERIAL_IN_CITY: 8,
  KUSHAN_EMPIRE_OUT_CITY: 9,
  KUSHAN_EMPIRE_IN_CITY: 10,
  KUSHAN_EMPIRE_CAPITAL: 11,
  PARTHIAN_EMPIRE_OUT_CITY: 12,
  PARTHIAN_EMPIRE_IN_CITY: 13,
  PARTHIAN_EMPIRE_CAPITAL: 14,
  ROMAN_EMPIRE_OUT_CITY: 15,
  ROMAN_EMPIRE_IN_CITY: 16,
  ROMAN_EMPIRE_CAPITAL: 17,
} as const;

export const WorldGoalState = { BEGUN: 0, PURSUED: 1, CLAIMABLE: 2 } as const;

/** Sent as `propId` in place of an item, for a move into an area that a goal has opened. */
export const MOVE_BY_GOAL = 3;
/** The item that the player needs to move his city into the capital's area. */
export const AREA_MOVE_ITEM = 110202;

export class WorldGoalRow {
  id = 0;
  type = 0;
  /** For a goal about cities one of `WORLDGOAL_FUN`; for a goal about a day or a season, the id of a jump. */
  fun_id = 0;
  /** For a goal about cities, the first value is the city's level. */
  para: readonly number[] = [];
  /** The jump's parameters, with commas between them. */
  client_str = '';
  des = '';
  tips = '';
  award: readonly { tid: number; num: number }[] = [];
  /** 1: the nation that completes it gets twice as much. */
  double_prize = 0;
  big_image = '';
  big_des = '';
  mini_image = '';
  mini_des = '';
  pop_des = '';
}
