export const roadQuestions = {
  /** Whether the prayer for god equipment needs the player. @awaits god-themed events */
  prayerWaits: (): boolean => false,
};
