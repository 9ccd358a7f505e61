/** A hero's own line has this id plus his. */
export const MOTTO_TEXTS_FROM = 7110000;
