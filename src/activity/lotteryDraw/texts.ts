/**
 * Holds ids of texts that more than one module can import.
 */
export const TEXT_NO_REFRESH = 994255;
export const TEXT_LOCKED = 994263;
