/**
 * Makes five levels that differ only in level and need_progress.
 */
export default Object.fromEntries(
  [1, 2, 3, 4, 5].map((level) => [
    level,
    { level, type: 1, need_progress: 30 * level, per_progress: 10, price_begin: 50, price_add: 10 },
  ]),
);
