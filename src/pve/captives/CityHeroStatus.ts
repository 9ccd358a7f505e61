/** What has become of a captive. The three final states are also sent as the player's decision. */
export enum CityHeroStatus {
  HERO_NORMAL,
  HERO_CAPTURE,
  /** The captive has joined the player. */
  HERO_CAPITALATE,
  HERO_RELEASE,
  /** The captive has gone to the prison. */
  HERO_KILL,
  HERO_CAPITALATE_FAIL,
  SECOND_FAIL,
}

const { HERO_CAPITALATE, HERO_RELEASE, HERO_KILL, HERO_CAPITALATE_FAIL, SECOND_FAIL } = CityHeroStatus;

export const isSettled = (status: CityHeroStatus): boolean =>
  [HERO_CAPITALATE, HERO_RELEASE, HERO_KILL].includes(status);

export const hasRefused = (status: CityHeroStatus): boolean => [HERO_CAPITALATE_FAIL, SECOND_FAIL].includes(status);
