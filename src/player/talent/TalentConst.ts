export const TalentConst = {
  TALENT_TYPE_BATTLE: 1,
  TALENT_TYPE_DEVELOP: 2,
  TALENT_TYPE_ASSIST: 3,
  TALENT_UPGRADE_TYPE_ONCE: 1,
  /** Raises the talent as far as the points allow. */
  TALENT_UPGRADE_TYPE_MAX: 2,
  RESET_TALENT_ITEM: 110044,
  /** The number of groups, which count from 1. */
  GROUPS: 3,
} as const;
