/**
 * Ids of texts that the campaign's views say.
 */
export const TEXT_ALL_TAKEN = 1000229;
/**
 * Said when a locked city is tapped.
 */
export const TEXT_LOCKED = 7210002;
