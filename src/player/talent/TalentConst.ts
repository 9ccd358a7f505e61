export const TalentConst = {
  TALENT_TYPE_BATTLE: 1,
  TALENT_TYPE_DEVELOP: 2,
  TALENT_TYPE_ASSIST: 3,
  TALENT_UPGRADE_TYPE_ONCE: 1,
  /** As many levels as there are points for. */
  TALENT_UPGRADE_TYPE_MAX: 2,
  RESET_TALENT_ITEM: 110044,
  /** The groups are numbered from 1. */
  GROUPS: 3,
} as const;
