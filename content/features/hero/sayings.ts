/** The id of a hero's own line is this number plus the hero's id. */
export const MOTTO_TEXTS_FROM = 7110000;
