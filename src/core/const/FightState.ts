/** What an army on the world map is doing. */
export const FightState = {
  LEISURE: 0,
  GO_ATTACK: 1,
  GO_BACK: 2,
  COLLECTING: 3,
  DEFENDING: 4,
  ROYAL_BATTLE: 6,
  CO_DEFENSE_GO: 7,
  CO_DEFENSING_BACK: 8,
  CO_DEFENSING_DONE: 9,
  COUNTRY_WAR: 10,
  FIELD_BOSS: 11,
  CITY_WAR_DONE: 12,
  SEIZE_GO: 13,
} as const;
