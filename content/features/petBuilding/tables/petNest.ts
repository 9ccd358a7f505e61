/**
 * Nests 1 to 6 cost 0 to 500 gold, rising by 100.
 */
export default Object.fromEntries(
  [12, 12, 25, 40, 55, 70].map((level, at) => [
    at + 1,
    { level, condition2: `主城达到${level}级`, needGold: 100 * at },
  ]),
);
