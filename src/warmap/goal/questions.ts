export const goalQuestions = {
  /** @awaits overlord manual */
  checkOverlordManualBubble: (): boolean => false,
};
