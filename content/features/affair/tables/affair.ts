/*
 * Holds the affairs brought before the player and turns them into rows for the game. Each affair
 * is written as a short tuple of title, story and options, and the helpers named after a resource
 * fill in what an option yields. `rowOf` then numbers the options, and the export numbers the
 * affairs, both from 1 and by position.
 */
import type { AffairRow } from '#city/affair/AffairConfigVo';
import { MoneyId } from '#core/money/MoneyId';

type Option = readonly [des: string, tid: number, num: number];

/**
 * The amount is fixed for each resource, so options of one kind differ only in their words. Each
 * affair offers three different resources.
 */
const food = (des: string): Option => [des, MoneyId.FOOD, 3000];
const wood = (des: string): Option => [des, MoneyId.WOOD, 2500];
const stone = (des: string): Option => [des, MoneyId.STONES, 1800];
const copper = (des: string): Option => [des, MoneyId.COPPER_COIN, 2000];
const training = (des: string): Option => [des, MoneyId.GENERALS_EXP, 1500];

const AFFAIRS: readonly (readonly [title: string, des: string, ...options: Option[]])[] = [
  [
    '流民来投',
    '主公，邻郡遭了兵祸，数百流民扶老携幼来到城下，恳请收留。该如何安置？',
    food('分给荒地，令其屯田'),
    wood('编入林场，伐木为生'),
    training('挑选精壮，随军操练'),
  ],
  [
    '河堤告急',
    '连日大雨，城南河水暴涨，旧堤已见裂痕。百姓人心惶惶，请主公早作决断。',
    food('开渠分洪，引水灌田'),
    stone('开山取石，加固堤防'),
    copper('晓谕富户，捐资助修'),
  ],
  [
    '商队求见',
    '一支西域商队途经本城，愿献上薄礼，只求在城中开市三日。',
    copper('准其开市，照例抽税'),
    wood('以绢帛换取良材'),
    training('请其讲解塞外骑术'),
  ],
  [
    '山贼扰民',
    '北山有贼人啸聚，屡屡劫掠过往行旅。乡老联名上书，请主公为民除害。',
    training('点将出兵，一举荡平'),
    stone('招安入伍，罚作石工'),
    copper('查抄山寨，赃款入库'),
  ],
  [
    '两村争水',
    '东西两村为一道水渠争执不下，眼看误了农时，特来请主公明断。',
    food('立约轮灌，各得其利'),
    stone('另凿新井，余石归公'),
    wood('督造水车，余木入仓'),
  ],
  [
    '名士来访',
    '有位名士游学至此，自称胸怀富国强兵之策。主公想向他请教何事？',
    training('问以行军布阵之法'),
    food('问以劝课农桑之道'),
    copper('问以盐铁通商之利'),
  ],
];

/**
 * The inner `des` is the option's text and hides the affair's own. In 河堤告急 the second option
 * becomes optionId 2 with 1800 stones.
 */
const rowOf = ([title, des, ...options]: (typeof AFFAIRS)[number]): AffairRow => ({
  title,
  des,
  options: options.map(([des, tid, num], i) => ({ optionId: i + 1, des, tid, num })),
});

/**
 * New affairs belong at the end, since one put in between would shift the ids of those after it.
 */
export default Object.fromEntries(AFFAIRS.map((affair, i) => [i + 1, rowOf(affair)]));
