// What a hero's window asks of features that build on it.

export const heroWindowQuestions = {
  /** Whether a prayer for god equipment is waiting. @awaits god-themed events */
  isGodEquipShowBubble: (): boolean => false,
};
