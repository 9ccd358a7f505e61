/**
 * Text numbers that the tips can import from one place.
 */
export const TEXT_COMPOSE = 30010;
export const TEXT_NOTHING_LEFT = 994460;
