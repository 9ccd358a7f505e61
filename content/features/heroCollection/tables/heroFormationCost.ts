/**
 * Lists the cost at levels 1 to 9, from 20 to 180; the top level has no entry.
 */
const TOP_LEVEL = 10;

export default Object.fromEntries(Array.from({ length: TOP_LEVEL - 1 }, (_, at) => [at + 1, { cost: 20 * (at + 1) }]));
