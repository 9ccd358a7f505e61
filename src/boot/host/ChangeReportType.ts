/** Why the platform is told about the player's role. */
export const ChangeReportType = {
  ENTER_SERVER: 1,
  CREATE_ROEL: 2,
  LEVEL_UP: 3,
  CHANGE_NAME: 4,
  EXIT_SERVER: 5,
} as const;
