/** One of those who hold a city: his position, and his row in the heroes' table. */
export interface CityEnemy {
  readonly pos: number;
  readonly tid: number;
}

/**
 * What the team that attacks a city has to know of it.
 * @awaits campaign
 */
export const campaignOfTeams = {
  currentCityEnemyList: (): readonly CityEnemy[] => [],
  sweepPowerCost: (): number => 0,
  /** At 0 the power can only be bought in its own window. */
  sweepPowerPrice: (): number => 0,
  isSweepPowerEnough: (): boolean => true,
  /** The main-city level that the newest open city asks for. */
  newestCityLevelLimit: (): number => 0,
};
