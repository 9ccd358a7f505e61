const LEVELS = 120;
/** Up to this level strengthening never fails. */
const SAFE = 10;

const rowOf = (level: number) => ({
  copper: 100 + 30 * level,
  stone: 1 + Math.floor(level / 4),
  rate: Math.max(6000, 10_000 - 50 * Math.max(0, level - SAFE)),
});

export default Object.fromEntries(Array.from({ length: LEVELS }, (_, level) => [level, rowOf(level)]));
