/**
 * Builds five capital levels. The guards grow from two at level 1 to four at level 3, where GUARDS
 * runs out.
 */
const GUARDS = [9001, 9002, 9003, 9001];

/**
 * Spreading the array inside braces makes imperial_guards an object keyed 0, 1, 2, not an array.
 */
const rowAt = (level: number) => ({
  level,
  need_progress: 30 * level,
  per_progress: 10,
  imperial_guards: {
    ...GUARDS.slice(0, level + 1).map((heroId) => ({
      heroId,
      quality: Math.min(5, level + 2),
      star: level,
      level: 70 + 5 * level,
    })),
  },
});

export default Object.fromEntries([1, 2, 3, 4, 5].map((level) => [level, rowAt(level)]));
