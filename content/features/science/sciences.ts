// The sample's sciences: what the table says of them, and what the stand-in does with them.

import { ScienceId } from '#city/science/ScienceId';
import { ScienceType } from '#city/science/ScienceType';
import { AttType } from '#core/const/AttType';
import { MoneyId } from '#core/money/MoneyId';

/**
 * One science as the sample knows it. A science with neither raises nor yields has an effect that
 * these fields can't express, so code has to know it by its id.
 */
interface Science {
  readonly type: number;
  readonly name: string;
  /**
   * Used twice in the table: after 提升 in the description, and alone as the short label.
   */
  readonly bonus: string;
  /** The academy's level that unlocks it. */
  readonly from: number;
  /** What each level adds. */
  readonly step: number;
  /**
   * Written to the table as percent 2; without it the row gets 1.
   */
  readonly inPercent?: boolean;
  /** The attributes of all heroes that it raises. */
  readonly raises?: readonly number[];
  /** The resource of which it makes the fields yield more. */
  readonly yields?: number;
}

/**
 * One limit for all sciences: every row of the table takes it as max_lvl.
 */
export const TOP_SCIENCE_LEVEL = 10;
export const FASTER_RESEARCH = 103;

/**
 * What the sciences of a category share. These are spread first, so a field written in the entry
 * itself would win. The hero sciences share no step, since each sets its own.
 */
const economy = { type: ScienceType.ECONOMY, step: 250, inPercent: true };
const hero = { type: ScienceType.HERO };
const army = { type: ScienceType.ARMY, step: 50, inPercent: true };

/**
 * Keys that are whole numbers are listed in ascending order, however they are written here, and
 * the table numbers its rows by that order. The levy's entry doesn't spread army, because its step
 * is a plain count of 50 and not a percentage. 206 raises two attributes with its one step.
 */
export const SCIENCES: Readonly<Record<number, Science>> = {
  101: { ...economy, name: '精耕细作', bonus: '粮食产量', from: 1, yields: MoneyId.FOOD },
  102: { ...economy, name: '斧斤以时', bonus: '木材产量', from: 1, yields: MoneyId.WOOD },
  [FASTER_RESEARCH]: { ...economy, name: '博闻强识', bonus: '研究速度', from: 2 },
  104: { ...economy, name: '开山采石', bonus: '石料产量', from: 3, yields: MoneyId.STONES },
  105: { ...economy, name: '五铢铸币', bonus: '铜钱产量', from: 4, yields: MoneyId.COPPER_COIN },
  201: { ...hero, name: '百炼成钢', bonus: '武将攻击', from: 1, step: 20, raises: [AttType.GONG_JI] },
  202: { ...hero, name: '兵甲精良', bonus: '武将防御', from: 1, step: 12, raises: [AttType.FANG_YU] },
  203: { ...hero, name: '多多益善', bonus: '武将兵力', from: 2, step: 100, raises: [AttType.DAI_BING_SHU] },
  204: { ...hero, name: '良驹驰骋', bonus: '武将闪避', from: 4, step: 10, raises: [AttType.SHAN_BI] },
  205: { ...hero, name: '一击制敌', bonus: '武将暴击', from: 7, step: 10, raises: [AttType.BAO_JI] },
  206: { ...hero, name: '文武兼备', bonus: '武将攻防', from: 12, step: 30, raises: [AttType.GONG_JI, AttType.FANG_YU] },
  [ScienceId.CAMP_ITEM_MAX_SOILD]: { type: ScienceType.ARMY, name: '广募乡勇', bonus: '单次募兵数', from: 1, step: 50 },
  302: { ...army, name: '擂鼓进军', bonus: '全军攻击', from: 2, raises: [AttType.GONG_JI_JIA_CHENG] },
  303: { ...army, name: '深沟高垒', bonus: '全军防御', from: 3, raises: [AttType.FANG_YU_JIA_CHENG] },
  304: { ...army, name: '八阵图法', bonus: '全军兵力', from: 6, raises: [AttType.BING_LI_JIA_CHENG] },
  305: { ...army, name: '太公兵法', bonus: '全军伤害', from: 16, raises: [AttType.SHANG_HAI_ZENG_JIA] },
};
