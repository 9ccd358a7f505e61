/**
 * Language ids for the road; dialogs.ts defines another TEXT_PERFECT for itself.
 */
export const TEXT_PERFECT = 994823;
export const TEXT_CHAPTER_LOCKED = 994825;
export const TEXT_CHAPTER = 1000835;
