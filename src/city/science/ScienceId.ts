/** The sciences that the client's code refers to. */
export const ScienceId = {
  /** Raises the maximum size of a recruitment. */
  CAMP_ITEM_MAX_SOILD: 301,
} as const;
