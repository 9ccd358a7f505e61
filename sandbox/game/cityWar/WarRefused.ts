/** The reasons to refuse a command that only wars have, as ids of texts. */
export const WarRefused = {
  OWN_CAMP: 7500901,
  TRUCE: 7500902,
  NO_TOKENS: 7500903,
  AT_WAR_ALREADY: 7500904,
  OVER: 7500905,
  TOO_LATE: 7500906,
  NO_MORE_CALLS: 32917,
} as const;
