/** What the city's level asks of the activities. Until they put their answers here, there are no red packets. */
export const levelQuestions = {
  /** When the server was opened, in its seconds. */
  openServerTime: (): number => 0,
  /** Brings up the red packets that are given at this level, if there are any. */
  showRedPackets: (_level: number): void => {},
};
