/**
 * Numbers of language texts, such as the season label's.
 */
export const TEXT_TOO_SOON = 14455;
export const TEXT_LIKED_ALREADY = 14460;
export const TEXT_SEASON = 14461;
export const TEXT_NO_CHALLENGES = 7624107;
