/** The pages of the window in which heroes are improved. */
export const HeroUpgradeQualityPanelTab = { QUALITY: 0, REBIRTH: 1, DISPLACE: 2 } as const;
