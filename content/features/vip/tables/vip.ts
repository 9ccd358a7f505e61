/**
 * Builds the rows for levels 0 to 15 from the experience list, whose index is the level. The
 * numbers from grants go both into the row and into the texts of privileges, so the two agree.
 */
const EXP = [0, 60, 300, 1000, 2000, 5000, 10000, 20000, 30000, 50000, 80000, 120000, 200000, 300000, 500000, 800000];

const bright = (value: number) => `<font color='#ffd75a'>${value}</font>`;
const grants = (level: number) => ({
  buy_time: 2 + level,
  dup_buy_time: 1 + (level >> 1),
  build_speed_time: 60 * level,
  extra_times: Math.floor(level / 4),
});

/**
 * The last line appears only from level 4, where extra_times reaches 1.
 */
function privileges(level: number): string[] {
  const { buy_time, dup_buy_time, build_speed_time, extra_times } = grants(level);
  return [
    `可购买贵族${bright(level)}专属礼包`,
    `建筑免费加速延长${bright(build_speed_time / 60)}分钟`,
    `每城每日可购买扫荡${bright(buy_time)}次`,
    `每种日常副本每日可购买${bright(dup_buy_time)}次`,
    '头像显示贵族徽记',
    ...(extra_times ? [`可多留${bright(extra_times)}位佳人`] : []),
  ];
}

/**
 * new_line numbers, from 1, the lines that differ from the level before. Level 3 gives 1,2,3,
 * because its dup_buy_time is 2 just as at level 2; level 1 has nothing before it, so all its
 * lines are new.
 */
function offer(level: number) {
  const lines = privileges(level);
  const before = level > 1 ? privileges(level - 1) : [];
  return {
    des: lines.join('\n'),
    new_line: lines.flatMap((line, i) => (before.includes(line) ? [] : [i + 1])).join(),
    gift: [
      { tid: 110401, count: level },
      { tid: 111103, count: 2 * level },
      { tid: 113009, count: level },
      ...(level >= 3 ? [{ tid: 110054, count: level - 2 }] : []),
      ...(level >= 8 ? [110057, 110055].map((tid) => ({ tid, count: level - 7 })) : []),
    ],
    old_price: 600 * level,
    new_price: (level < 8 ? 120 : 180) * level,
    discount: level < 8 ? '2折' : '3折',
  };
}

/**
 * Level 0 gets no offer: level && offer(level) is then 0, and spreading 0 adds nothing.
 */
export default Object.fromEntries(
  EXP.map((exp, level) => [level, { exp, ...grants(level), ...(level && offer(level)) }]),
);
