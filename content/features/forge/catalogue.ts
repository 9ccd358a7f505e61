// The treasures and their materials, from which the forge's tables follow.

export const SUITS = [
  { name: '卧龙遗珍', things: ['续命灯', '木牛匣', '八阵图', '出师简', '武侯印', '隆中璧'] },
  { name: '虎贲军器', things: ['聚将鼓', '镇军旗', '六韬书', '虎啸符', '骠骑玺', '虎纹玉'] },
];
const RANKS = ['凡品', '良品', '珍品', '极品', '绝品'];

/** The grades of each kind of material, the lowest first. */
export const MATERIALS = [
  ['粗铜锭', '白银锭', '赤金锭', '紫金锭'],
  ['璞玉', '青玉', '翠玉', '紫玉'],
];
/** How many of a material make one of the next grade. */
export const RATE = 3;

export const materialId = (kind: number, grade: number): number => 118101 + 10 * kind + grade;

/** Suit and sub-type are counted from 1, the rank from 0. */
export const TREASURES = SUITS.flatMap(({ name, things }, s) =>
  things.flatMap((thing, t) =>
    RANKS.map((rankName, rank) => ({
      tid: 117111 + 100 * s + 10 * t + rank,
      name: `${thing}·${rankName}`,
      suit: s + 1,
      suitName: name,
      subtype: t + 1,
      rank,
    })),
  ),
);
