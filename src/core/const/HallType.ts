/** The halls: windows with many activities. */
export const HallType = {
  CAMPAIGN: 1,
  WELFARE: 2,
  OPEN_SERVER_ACTIVITY: 3,
  KINGDOM_CELEBRATION: 4,
  SEASON_ACTIVITY: 5,
  FUND_ACTIVITY: 6,
  LIMITED_TIME_REWARD: 7,
  LIMITED_TIME_RANK: 8,
  HERO_EXCHANGE_1: 9,
  HERO_EXCHANGE_2: 10,
} as const;
