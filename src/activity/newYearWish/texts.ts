/**
 * Id of a language text, in a module without imports of its own.
 */
export const TEXT_PICK_FIRST = 996161;
