/**
 * Holds one numeric constant that other modules can import by name.
 */
export const TEXT_NOBODY = 68309;
