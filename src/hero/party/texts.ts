/**
 * Keeps a text's id where more than one module can import it.
 */
export const TEXT_NONE_FREE = 50109;
