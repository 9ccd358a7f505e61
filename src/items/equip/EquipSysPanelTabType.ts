/**
 * Numbers the tabs: 0 for strengthening, 1 for jewels.
 */
export const EquipSysPanelTabType = { EQUIP_STRENGTHEN: 0, EQUIP_JEWEL: 1 } as const;
