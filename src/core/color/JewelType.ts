/** The kinds of jewels, and of the slots for them. */
export const JewelType = { JEWEL_RED: 1, JEWEL_YELLOW: 2, JEWEL_BLUE: 3 } as const;
