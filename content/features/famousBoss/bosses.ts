/*
 * Holds the bosses of each type of area and settles which one an area gets.
 */
import type { MapAreaRow } from '#warmap/store/configs';

type Boss = readonly [heroId: number, story: string, ...taunts: string[]];

/** By the type of area. */
export const BOSSES: readonly (readonly Boss[])[] = [
  [
    [4008, '河北名将，勇冠三军，白马津前连斩二将。', '河北颜良在此！', '鼠辈也敢来战？'],
    [4009, '西凉骁将，汜水关前令十八路诸侯失色。', '杀鸡焉用牛刀！', '还有谁来送死？'],
    [1007, '力能曳牛，裸衣斗马超，军中号为虎痴。', '谯郡许褚在此！', '再战三百回合！'],
  ],
  [
    [2005, '狮盔兽带，银甲白袍，杀得曹操割须弃袍。', '西凉马超在此！', '看我铁骑踏阵！'],
    [1002, '手提双戟八十斤，人称古之恶来。', '近我五步者死！', '休想过此门！'],
  ],
  [[4001, '人中吕布，马中赤兔，虎牢关前独战三英。', '谁敢与我一战！', '土鸡瓦狗，不堪一击！']],
];

/**
 * The choice is fixed by the area. Type 1 has three bosses, so id 5 with country 2 gives 7 % 3 =
 * 1, hero 4009. Types must run from 1 to 3.
 */
export function heroOfArea({ id, type, belong_country }: MapAreaRow): number {
  const heroes = BOSSES[type - 1];
  return heroes[(id + belong_country) % heroes.length][0];
}
