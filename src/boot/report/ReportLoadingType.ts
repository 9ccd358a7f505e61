/** What a reported loading time is the time of. */
export const ReportLoadingType = {
  /** From the hand-over to the client until the login shows; the page measures it. */
  LOGIN: 1,
  CREATE_ROLE: 2,
  MUST: 3,
} as const;
