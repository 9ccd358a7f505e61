/*
 * Builds the table of achievements by spreading each series of goals into numbered rows. An entry
 * in `SERIES` names a series and lists its errands from easiest to hardest. The export pairs each
 * errand with its grade, icon and reward. A row's id comes from positions alone, so moving a
 * series or an errand renumbers rows.
 */
import { MainCityMapId } from '#core/const/MainCityMapId';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import { ERRANDS as Do, type Errand } from '../../task/goals';

/**
 * One numeral for each errand of the longest series, which has four. A fifth errand would need a
 * fifth numeral, or its title would end in "undefined".
 */
const GRADES = ['壹', '贰', '叁', '肆'];

/** The icons are those of the daily tasks. */
const SERIES: readonly (readonly [name: string, icon: number, errands: readonly Errand[], needs?: number])[] = [
  ['雄城初起', 12, [10, 20, 35, 50].map(Do.cityLevel)],
  ['广厦千间', 5, [6, 10, 15].map((level) => Do.raise(MainCityMapId.MAINCITY, level))],
  ['攻城略地', 2, [5, 10, 16].map(Do.takeCities)],
  ['求贤若渴', 3, [10, 50, 200].map(Do.summon)],
  ['千锤百炼', 9, [20, 100, 300].map(Do.strengthen)],
  ['保境安民', 10, [10, 50, 200].map(Do.beatMonsters), SystemIconID.MAIN_WAR_WORLD],
  ['兵强马壮', 6, [1000, 10000, 50000].map(Do.recruit)],
];

/**
 * The third errand of the second series gets the id 1000 * 2 + 2 + 1 = 2003, the title 广厦千间·叁 and
 * 150 gold.
 */
export default Object.fromEntries(
  SERIES.flatMap(([name, icon, errands, funID = 0], series) =>
    errands.map(({ des, goal, jump, params, mark }, i) => [
      1000 * (series + 1) + i + 1,
      {
        tab: 1,
        type: series + 1,
        sub_id: i + 1,
        des,
        goal,
        icon,
        funID,
        jumpID: params ? `${jump},${params}` : `${jump}`,
        award_des: `${name}·${GRADES[i]}`,
        award: [{ tid: MoneyId.GOLD_COIN, num: 50 * (i + 1) }],
        weak_guide: mark,
      },
    ]),
  ),
);
