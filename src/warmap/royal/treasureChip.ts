/** The item that stands for the player's `treasureChip`, which never lies in the bag. */
export const TREASURE_CHIP = 114001;
