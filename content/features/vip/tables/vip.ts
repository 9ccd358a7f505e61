const TOP_LEVEL = 15;

export default Object.fromEntries(
  Array.from({ length: TOP_LEVEL + 1 }, (_, level) => [level, { buy_time: 2 + level }]),
);
