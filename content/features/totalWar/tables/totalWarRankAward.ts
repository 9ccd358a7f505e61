/** The last rank of each band. Players who leave the knockout in the same round are in one band. */
const ENDS = [1, 2, 4, 8, 16, 32, 64];

export default Object.fromEntries(
  ENDS.map((end, at) => {
    const start = (ENDS[at - 1] ?? 0) + 1;
    const share = ENDS.length - at;
    const award = `100042,${300 * share}|100002,${200 * share}|110019,${share}`;
    return [at + 1, { rank: start === end ? `${end}` : `第${start}-${end}名`, max_rank: start, min_rank: end, award }];
  }),
);
