/** What the city's level asks of the activities. Until they put their answers here, there are no red packets. */
export const levelQuestions = {
  /** Brings up the red packets that are given at this level, if there are any. @awaits festivals */
  showRedPackets: (_level: number): void => {},
};
