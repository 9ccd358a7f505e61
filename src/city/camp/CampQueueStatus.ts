export const CampQueueStatus = {
  /** The level of the main city is too low to unlock the queue. */
  LOCK: 0,
  /** The queue is unlocked and idle. */
  UNLOCK: 1,
  CANLOCK: 2,
  RECRUITING: 3,
  /** The order waits until another queue has finished. */
  READY: 4,
} as const;
