/** The sciences that the client asks about by name. */
export const ScienceId = {
  /** Adds to the soldiers of one order. */
  CAMP_ITEM_MAX_SOILD: 301,
} as const;
