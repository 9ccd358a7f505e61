/**
 * Language ids of texts about pets, kept together for sharing.
 */
export const TEXT_IN_OTHER_TEAM = 14345;
export const TEXT_FIGHT = 14364;
export const TEXT_NO_PETS = 7611002;
