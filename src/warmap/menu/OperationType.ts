/** What can be done with a tile. Each value is the number of the button in the menu's skin. */
export const OperationType = {
  MOVING_CITY: 1,
  SEIZE: 2,
  CHECK_INFO: 3,
  GOTO_PLACE: 4,
  MAIN_CITY_BUFF: 5,
  COUNTRY_CALL: 6,
  ENTER: 7,
  CO_DEFENSE: 8,
  INVESTIGATE: 9,
  ATTACK: 10,
  INTRODUCE: 11,
  COUNTRY_WAR_JOIN: 12,
  COUNTRY_WAR_LAUNCH: 13,
  RUN_FOR: 14,
  LEVY: 15,
  ATTACK_FAMOUS_BOSS: 16,
} as const;

export type OperationType = (typeof OperationType)[keyof typeof OperationType];
