/** The kinds of hosts in which the client runs. */
export const GAME_APP_TYPE = {
  WEB_PAGE: 1,
  APP: 2,
} as const;
