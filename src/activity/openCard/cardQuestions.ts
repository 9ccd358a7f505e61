/** What the sale of single items asks of a festival. */
export const cardQuestions = {
  /** How many Chinese knots the new year's wish has a use for, the held ones among them. @awaits festivals */
  knotGoal: (): number => Number.POSITIVE_INFINITY,
};
