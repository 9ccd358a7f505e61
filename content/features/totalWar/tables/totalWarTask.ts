/**
 * Builds five tasks keyed 1 to 5 whose second award is 200 times the first: 20 of 100042 come with
 * 4000 of 100004.
 */
const task = (des: string, kind: string, count: number, coins: number) => ({
  des,
  kind,
  count,
  award: [
    { tid: 100042, count: coins },
    { tid: 100004, count: 200 * coins },
  ],
});

export default {
  1: task('发起1次挑战', 'totalWarFight', 1, 20),
  2: task('发起5次挑战', 'totalWarFight', 5, 50),
  3: task('赢得3次挑战', 'totalWarWin', 3, 60),
  4: task('赢得8次挑战', 'totalWarWin', 8, 120),
  5: task('为巅峰赛选手点赞', 'totalWarLike', 1, 20),
};
