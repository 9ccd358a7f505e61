/**
 * Builds 12 stages, 5 floors apart. Even stages add a third award, so stage 4 also gives two of
 * 110401.
 */
const stageOf = (stage: number) => ({
  pass_num: 5 * stage,
  award: [
    { tid: 100002, num: 50 * stage },
    { tid: 110001, num: 10 * stage },
    ...(stage % 2 ? [] : [{ tid: 110401, num: stage / 2 }]),
  ],
});

export default Object.fromEntries(Array.from({ length: 12 }, (_, at) => [at + 1, stageOf(at + 1)]));
