/**
 * Names the numeric id of a text for other modules to import.
 */
export const TEXT_NO_ROOM = 57025;
