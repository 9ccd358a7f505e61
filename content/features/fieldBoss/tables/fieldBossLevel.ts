/**
 * For levels 1 to 5, need_prop climbs from 500 to 900 and max_team from 4 to 8.
 */
export default Object.fromEntries(
  [1, 2, 3, 4, 5].map((level) => [level, { need_prop: 400 + 100 * level, max_team: 3 + level }]),
);
