/** The kinds of success. Each value is the id of the effect with its words. */
export const SuccessEffectType = {
  SHENG_JI: 5033,
  SHENG_XING: 5034,
  SHENG__XING_THROUGH: 5035,
  AWAKEN: 5036,
  FLYUP: 5037,
  QIANG_HUA: 5038,
} as const;

export type SuccessEffectType = (typeof SuccessEffectType)[keyof typeof SuccessEffectType];
