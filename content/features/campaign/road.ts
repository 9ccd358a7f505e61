// The campaign from its first city to its last, written by hand. The tables follow from here.
import type { TalkLine } from '#pve/campaign/data/rows';

/**
 * Plain soldiers, named by ids that stand beside the heroes' ids in the guards and may also hold a
 * city or speak.
 */
const [FOOT, HORSE, BOW] = [9001, 9002, 9003];
/**
 * The player's id as a speaker. Among the guards the same 0 means an empty place.
 */
const PLAYER = 0;

type Talk = readonly (readonly [heroId: number, text: string])[];

export interface Stop {
  /**
   * The hundreds give the region and the rest the place within it: 207 is the seventh stop of the
   * second region.
   */
  readonly id: number;
  readonly name: string;
  readonly cityLevel: number;
  /** The hero who holds the city. */
  readonly hero: number;
  /** The guards by their place; 0 leaves a place empty. */
  readonly guards: readonly number[];
  readonly level: number;
  readonly strength: number;
  /**
   * The three talks are optional; a stop without one lacks the field altogether.
   */
  readonly begin?: Talk;
  readonly win?: Talk;
  readonly defeat?: Talk;
}

type Story = Pick<Stop, 'begin' | 'win' | 'defeat'>;
/**
 * The order must match the destructuring in `ROAD`, since a swap of two numbers would still pass
 * the type check. Each row names six guards, and the hero who holds the city is one of them.
 */
type Line = [
  id: number,
  name: string,
  cityLevel: number,
  hero: number,
  guards: number[],
  level: number,
  strength: number,
  story?: Story,
];

// biome-ignore format: a table
const LINES: readonly Line[] = [
  [101, '涿郡', 1, FOOT, [0, FOOT, 0, 0, BOW, 0], 1, 1.6, {
    begin: [[FOOT, '苍天已死，黄天当立！此城已归我黄巾，识相的快快退去！'], [PLAYER, '劫掠乡里，也敢妄称天命？众将士，随我破敌！']],
    win: [[PLAYER, '首战告捷！开仓安民，整军再进。']],
  }],
  [102, '青州', 1, HORSE, [FOOT, HORSE, 0, 0, BOW, 0], 2, 2.35],
  [103, '长社', 2, 2013, [FOOT, 2013, FOOT, 0, BOW, 0], 3, 2, {
    begin: [[2013, '俺周仓有千斤之力，哪个敢来试刀？'], [PLAYER, '好一条汉子，何苦从贼？']],
  }],
  [104, '广宗', 2, 4015, [FOOT, HORSE, FOOT, 0, 4015, BOW], 5, 1.7, {
    begin: [[4015, '地公将军在此！且看我飞沙走石！'], [PLAYER, '妖术惑众，今日便叫你现出原形。']],
    win: [[4015, '大哥……黄天，终究没有立起来……'], [PLAYER, '黄巾已平。听闻董卓入京，天下又要多事了。']],
  }],
  [201, '酸枣', 3, 4013, [FOOT, 4013, HORSE, 0, BOW, 0], 7, 1.85, {
    begin: [[4013, '想入盟讨董？先问过我手中这柄大斧！']],
  }],
  [202, '阳人', 3, 1014, [HORSE, 1014, HORSE, BOW, 0, BOW], 9, 1.6],
  [203, '荥阳', 4, 4014, [FOOT, 4014, FOOT, BOW, BOW, 0], 11, 1.55],
  [204, '汜水关', 4, 4009, [HORSE, 4009, HORSE, BOW, 0, BOW], 13, 1.45, {
    begin: [[4009, '已连斩你们数员大将，还有谁来送死？'], [PLAYER, '酒且斟下，去去便来。']],
    win: [[PLAYER, '其酒尚温。传令，进兵虎牢！']],
  }],
  [205, '孟津', 5, 4012, [HORSE, 4012, HORSE, BOW, HORSE, BOW], 15, 1.8],
  [206, '洛阳', 5, 4004, [FOOT, 4004, FOOT, BOW, 4006, BOW], 17, 1.4, {
    begin: [[4004, '这洛阳，咱家便是烧了，也不留给你们！'], [PLAYER, '国贼休走！']],
  }],
  [207, '虎牢关', 6, 4001, [HORSE, 4001, 4009, BOW, 1011, BOW], 19, 1.4, {
    begin: [[4001, '关外诸侯，我视之如草芥。一起上吧！'], [PLAYER, '今日便要会一会这天下无双。']],
    win: [[4001, '赤兔，走！来日再与你们分个高下。']],
    defeat: [[4001, '不堪一击。回去再练十年吧！']],
  }],
  [301, '白马', 8, 4008, [HORSE, 4008, HORSE, BOW, 1015, BOW], 23, 1.65, {
    begin: [[4008, '河北上将颜良在此，南军谁敢渡河？']],
  }],
  [302, '延津', 10, 1009, [FOOT, 1009, 1013, BOW, 1015, BOW], 27, 1.55],
  [303, '乌巢', 11, 1007, [1012, 1007, 1013, 1011, 1010, 1015], 40, 2.4, {
    begin: [[1007, '粮草重地，有我把守，一只鸟也休想飞过！']],
    defeat: [[PLAYER, '敌军势大。先回去操练武将，再来不迟。']],
  }],
  [304, '官渡', 12, 4005, [4014, 4008, 4009, 4012, 4005, 1010], 46, 2.2, {
    begin: [[4005, '我有带甲七十万，你拿什么与我争？'], [PLAYER, '兵在精，不在多。']],
    win: [[4005, '悔不听田丰之言……']],
  }],
  [305, '邺城', 15, 1001, [1002, 1004, 1007, 1006, 1001, 1008], 55, 2.2, {
    begin: [[1001, '天下英雄，唯使君与操耳。请！']],
    win: [[PLAYER, '河北已定。大业，才刚刚开始。']],
  }],
];

/**
 * Gives the rows their field names and lays the talks beside them. Spreading an undefined story
 * adds nothing, so a row without one is fine.
 */
export const ROAD: readonly Stop[] = LINES.map(([id, name, cityLevel, hero, guards, level, strength, story]) => {
  return { id, name, cityLevel, hero, guards, level, strength, ...story };
});

/**
 * Regions count from 0: 101 gives 0, 207 gives 1 and 305 gives 2.
 */
export const regionOf = (cityId: number): number => Math.floor(cityId / 100) - 1;

/**
 * A missing talk becomes 0, not an empty list. An empty talk would stay an empty list, since `??`
 * replaces only null and undefined.
 */
export const linesOf = (talk?: Talk): readonly TalkLine[] | 0 => talk?.map(([heroId, text]) => ({ heroId, text })) ?? 0;
