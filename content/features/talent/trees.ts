/*
 * Defines the three talent trees and what their talents do. `TREES` names the talents layer by
 * layer and gives each a kind; `KINDS` says what a kind improves and by how much. Several talents
 * share one kind, so a changed step touches all of them: the battle tree alone has six for attack.
 * `tables/talent.ts` turns the trees into rows.
 */
import { AttType } from '#core/const/AttType';
import { TalentConst } from '#player/talent/TalentConst';

/** The effect that counts free recalls of marches. */
export const RECALLS = 40;

/**
 * An entry of `KINDS` has either an `attribute` or an `effect`, never both.
 */
interface Kind {
  readonly content: string;
  /** What a level adds, to an attribute of all heroes or to an effect. */
  readonly step: number;
  readonly attribute?: number;
  readonly effect?: number;
  /**
   * If left out, the talent table writes 0.
   */
  readonly percent?: number;
  /** The talent lowers a rate instead of raising it. */
  readonly lowers?: boolean;
}

/**
 * `satisfies` checks the entries but keeps their exact names, from which `KindName` is made. The
 * effect numbers differ from kind to kind, so no two kinds raise the same effect.
 */
export const KINDS = {
  attack: { content: '全体武将的攻击提升', attribute: AttType.GONG_JI, step: 20, percent: 1 },
  defence: { content: '全体武将的防御提升', attribute: AttType.FANG_YU, step: 12, percent: 1 },
  troops: { content: '全体武将的带兵数提升', attribute: AttType.DAI_BING_SHU, step: 100, percent: 1 },
  food: { content: '农田可存放的粮食提升', effect: 21, step: 250 },
  wood: { content: '林场可存放的木材提升', effect: 22, step: 250 },
  copper: { content: '铜矿可存放的铜钱提升', effect: 23, step: 250 },
  stone: { content: '矿场可存放的石料提升', effect: 24, step: 250 },
  nanban: { content: '攻打南蛮时的损兵降低', effect: 31, step: 20, lowers: true },
  tribute: { content: '村庄的纳贡提升', effect: 32, step: 100 },
  boss: { content: '攻打名阵时的损兵降低', effect: 33, step: 20, lowers: true },
  bandit: { content: '攻打流寇时的损兵降低', effect: 34, step: 20, lowers: true },
  recall: { content: '每日免费撤军的次数增加', effect: RECALLS, step: 1, percent: 1 },
} satisfies Record<string, Kind>;

/**
 * A misspelt kind in `TREES` therefore fails to compile.
 */
export type KindName = keyof typeof KINDS;
/**
 * Takes any string, but the cast checks nothing: the name has to be a key of `KINDS`. The result
 * is widened to `Kind`, so that optional fields such as `percent` can be read from each kind.
 */
export const kindOf = (name: string): Kind => KINDS[name as KindName];

/** One line for each layer, with its talents and their kinds. */
export const TREES: Readonly<Record<number, readonly Readonly<Record<string, KindName>>[]>> = {
  [TalentConst.TALENT_TYPE_BATTLE]: [
    { 厉兵秣马: 'attack' },
    { 锋芒毕露: 'attack', 广募义勇: 'troops', 披坚执盾: 'defence' },
    { 势如破竹: 'attack', 兵强马壮: 'troops', 固若金汤: 'defence' },
    { 三军用命: 'troops' },
    { 侵掠如火: 'attack', 不动如山: 'defence' },
    { 摧城拔寨: 'attack', 铜墙铁壁: 'defence' },
    { 投鞭断流: 'troops' },
    { 所向披靡: 'attack', 多多益善: 'troops', 万夫莫开: 'defence' },
  ],
  [TalentConst.TALENT_TYPE_DEVELOP]: [
    { 劝课农桑: 'food' },
    { 植木成林: 'wood', 开山采石: 'stone' },
    { 栋梁之材: 'wood', 积石成山: 'stone' },
    { 藏富于民: 'copper' },
    { 五谷丰登: 'food', 市井繁荣: 'copper', 林海苍茫: 'wood' },
    { 国库充盈: 'copper' },
  ],
  [TalentConst.TALENT_TYPE_ASSIST]: [
    { 保境安民: 'bandit' },
    { 鸣金收兵: 'recall' },
    { 深入不毛: 'nanban', 恩威并施: 'tribute', 洞察阵眼: 'boss' },
    { 七擒七纵: 'nanban', 四方来贡: 'tribute', 破阵先锋: 'boss' },
    { 荡寇靖边: 'bandit' },
  ],
};
