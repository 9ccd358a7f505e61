/**
 * Gives the slots 1 to 15 two prices that rise evenly, the second twice the first.
 */
export default Object.fromEntries(
  Array.from({ length: 15 }, (_, at) => [at + 1, { price1: 50 * (at + 1), price2: 100 * (at + 1) }]),
);
