/** What has given the player a hero, as `M_HERO_ADD` says it. */
export const HeroSource = {
  REWARD: 1,
  RECRUIT: 2,
  CARD: 3,
  SUMMON: 30,
  GM: 81,
  CAPTIVE: 92,
  DISPLACE: 158,
  /** Shown only when he is new to the player. */
  SHOWN_IF_NEW: 515,
} as const;

/** These have a window of their own for what they give, or none at all. */
export const UNSHOWN_SOURCES: readonly number[] = [
  HeroSource.SUMMON,
  HeroSource.GM,
  HeroSource.CAPTIVE,
  HeroSource.DISPLACE,
  256,
];
