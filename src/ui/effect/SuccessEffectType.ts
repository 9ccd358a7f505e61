/** What went well; each is the effect that shows the words for it. */
export const SuccessEffectType = {
  SHENG_JI: 5033,
  SHENG_XING: 5034,
  SHENG__XING_THROUGH: 5035,
  AWAKEN: 5036,
  FLYUP: 5037,
  QIANG_HUA: 5038,
} as const;

export type SuccessEffectType = (typeof SuccessEffectType)[keyof typeof SuccessEffectType];
