/*
 * Lists the twenty ranks, each with its name and four tasks whose goals and rewards are computed
 * from the rank's number. Row keys count from 1.
 */
import { HandlerType } from '#core/const/HandlerType';
import { MoneyId } from '#core/money/MoneyId';
import { RankTask } from '../RankTask';

/**
 * The order is the order of the ranks, so a name put in between would shift all later ones.
 */
const NAMES =
  '公士 上造 簪袅 不更 大夫 官大夫 公大夫 公乘 五大夫 左庶长 右庶长 左更 中更 右更 少上造 大上造 驷车庶长 大庶长 关内侯 彻侯'.split(
    ' ',
  );
const BUILDING_ORDER = 111101;
const SUMMONS = 110401;

/** The tutorial claims the first task of the first rank. For the second task it leads the player to the fourth city. */
function tasks(rank: number) {
  // The goals rise in step with the rank: level 5 and 4 cities for the first, level 62 and 42
  // cities for the twentieth.
  const level = 2 + 3 * rank;
  const cities = 2 + 2 * rank;
  // This is 0 for the first rank, whose fourth task is therefore to join a nation. The power
  // formula would also give 0 there, hence its fixed 5000.
  const summons = 5 * (rank - 1);
  return {
    1: {
      des: `主城达到${level}级`,
      type: RankTask.CITY_LEVEL,
      value: level,
      award_id: MoneyId.COPPER_COIN,
      award_num: 2000 * rank,
      fun_id: HandlerType.OPEN_CITY_MAP_VIEW,
    },
    2: {
      des: `攻克${cities}座城池`,
      type: RankTask.CITIES,
      value: cities,
      award_id: MoneyId.GOLD_COIN,
      award_num: 20 * rank,
      fun_id: HandlerType.OPEN_CITY_MAP_AND_SELECT,
    },
    3: {
      des: '提升总战力',
      type: RankTask.POWER,
      value: rank === 1 ? 5000 : 10000 * Math.floor(rank ** 2 / 3),
      award_id: BUILDING_ORDER,
      award_num: rank,
      fun_id: HandlerType.OPEN_STRONGER_PANEL,
    },
    4: {
      ...(rank === 1
        ? { des: '加入一个国家', type: RankTask.NATION, value: 1, fun_id: HandlerType.OPEN_BIGMAP }
        : { des: `招募武将${summons}次`, type: RankTask.SUMMONS, value: summons, fun_id: HandlerType.OPEN_HERO_PARTY }),
      award_id: SUMMONS,
      award_num: Math.ceil(rank / 4),
    },
  };
}

export default Object.fromEntries(NAMES.map((name, i) => [i + 1, { name, military_task: tasks(i + 1) }]));
