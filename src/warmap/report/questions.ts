export const reportQuestions = {
  /** Whether no more awards of field bosses can be kept for the player. @awaits bosses */
  isBossAwardFull: (): boolean => false,
};
