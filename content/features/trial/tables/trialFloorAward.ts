/**
 * Builds 24 awards, one for every five floors up to 120.
 */
const awardOf = (id: number) => ({
  floor: 5 * id,
  award: [
    { tid: 100002, num: 20 + 10 * id },
    { tid: 100006, num: 100 * id },
    { tid: 110001, num: 2 * id },
  ],
});

export default Object.fromEntries(Array.from({ length: 24 }, (_, at) => [at + 1, awardOf(at + 1)]));
