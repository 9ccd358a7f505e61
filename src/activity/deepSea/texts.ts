/**
 * The id of the text that turns down a ten-draw.
 */
export const TEXT_TOO_FEW_LEFT = 996459;
