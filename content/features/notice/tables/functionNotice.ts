/*
 * Builds the table of feature notices from short rows of feature, kind of goal and goal value.
 * Number and awards come from a row's place, so inserting or moving one renumbers those after it
 * and changes what they give.
 */
import { SystemIconID as Id } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import { NoticeGoal } from '#guide/notice/messages';

const { CITY, CITY_LEVEL, MAIN_BUILDING } = NoticeGoal;

const NOTICES = [
  [Id.CITY_BATTLE, CITY, 101],
  [Id.SCIENCE, MAIN_BUILDING, 3],
  [Id.MAIN_CITY_FORGE, CITY_LEVEL, 4],
  [Id.MAIN_CITY_ALTER, CITY_LEVEL, 5],
  [Id.MAIN_WAR_WORLD, CITY_LEVEL, 5],
  [Id.AFFAIR, CITY_LEVEL, 6],
  [Id.EXPEDITION, CITY_LEVEL, 8],
  [Id.BEAUTYHOME, CITY_LEVEL, 9],
  [Id.GOD_WEAPON, CITY_LEVEL, 10],
  [Id.PET_BUILDING, CITY_LEVEL, 12],
  [Id.DRAGON_SOUL, CITY_LEVEL, 14],
  [Id.GOD_EQUIP, CITY_LEVEL, 20],
];

/**
 * The first notice gives 20 gold and 5000 copper coins, the twelfth 130 and 16000.
 */
export default Object.fromEntries(
  NOTICES.map(([funcId, type, typeValue], i) => [
    i + 1,
    {
      seq: i + 1,
      funcId,
      type,
      typeValue,
      awardList: [
        { propid: MoneyId.GOLD_COIN, propnum: 20 + 10 * i },
        { propid: MoneyId.COPPER_COIN, propnum: 5000 + 1000 * i },
        { propid: 111101, propnum: 2 },
      ],
    },
  ]),
);
