/** What the tasks of the sample's ranks count. */
export const RankTask = { CITY_LEVEL: 1, CITIES: 2, POWER: 3, NATION: 4, SUMMONS: 5 } as const;
