/**
 * Names the ids of two texts about treasures.
 */
export const TEXT_ALIKE = 14406;
export const TEXT_NOT_ACTIVE = 7615201;
