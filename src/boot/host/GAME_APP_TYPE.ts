/** What the client runs in. */
export const GAME_APP_TYPE = {
  WEB_PAGE: 1,
  APP: 2,
} as const;
