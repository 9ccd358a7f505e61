/** How the player has got a hero, as in `M_HERO_ADD`. */
export const HeroSource = {
  REWARD: 1,
  RECRUIT: 2,
  CARD: 3,
  SUMMON: 30,
  GM: 81,
  CAPTIVE: 92,
  DISPLACE: 158,
  /** The hero is presented only if the player didn't have him. */
  SHOWN_IF_NEW: 515,
} as const;

/** Heroes from these sources aren't presented: their features do it themselves, or show nothing. */
export const UNSHOWN_SOURCES: readonly number[] = [
  HeroSource.SUMMON,
  HeroSource.GM,
  HeroSource.CAPTIVE,
  HeroSource.DISPLACE,
  256,
];
