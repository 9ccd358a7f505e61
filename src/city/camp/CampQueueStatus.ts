export const CampQueueStatus = {
  /** The main-city level is too low to unlock it. */
  LOCK: 0,
  /** Idle. */
  UNLOCK: 1,
  CANLOCK: 2,
  RECRUITING: 3,
  /** Its order waits for its turn. */
  READY: 4,
} as const;
