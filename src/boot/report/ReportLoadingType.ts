/** What a reported loading time measures. */
export const ReportLoadingType = {
  /** From the moment when the login is passed to the client until the login is shown. The page measures this time. */
  LOGIN: 1,
  CREATE_ROLE: 2,
  MUST: 3,
} as const;
