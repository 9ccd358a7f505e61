/*
 * Defines the goals of the world map as rows keyed by id. Each row adds to its own condition and
 * texts the award that awards scales for it and the picture names that picturesOf builds from the
 * same id.
 */
import { MoneyId } from '#core/money/MoneyId';
import { AREA_MOVE_ITEM, WORLDGOAL_FUN, WORLDGOAL_TYPE } from '#warmap/goal/constants';

/**
 * The id passed here has to equal the row's key, or the goal would show another one's pictures.
 */
const picturesOf = (id: number) => ({
  big_image: `worldGoal_banner_${id}`,
  big_des: `worldGoal_title_${id}`,
  pop_des: `worldGoal_title_${id}`,
  mini_image: `worldGoal_miniBanner_${id}`,
  mini_des: `worldGoal_miniTitle_${id}`,
});
/**
 * Only the resources grow with times: 4 gives 200 gold, 80000 food and 80000 wood, but still a
 * single item.
 */
const awards = (times: number, item: number) => [
  { tid: MoneyId.GOLD_COIN, num: 50 * times },
  { tid: MoneyId.FOOD, num: 20000 * times },
  { tid: MoneyId.WOOD, num: 20000 * times },
  { tid: item, num: 1 },
];

export default {
  1: {
    type: WORLDGOAL_TYPE.MONSTER,
    para: [3],
    des: '黄巾四起，流寇横行。\n剿灭3支流寇，\n还百姓太平。',
    tips: '击败世界地图上任意等级的流寇即可。',
    award: awards(1, 111005),
    ...picturesOf(1),
  },
  2: {
    type: WORLDGOAL_TYPE.CITY,
    fun_id: WORLDGOAL_FUN.CITY_LEVEL1,
    para: [51],
    des: '群雄并起，各据一方。\n发动国战，\n为本国夺下一座城池。',
    tips: '率先达成的国家可得<font color="#ffd76a">双倍奖励</font>，达成后可迁往州城。',
    award: awards(2, 111006),
    double_prize: 1,
    ...picturesOf(2),
  },
  3: {
    type: WORLDGOAL_TYPE.WORLD_BOSS,
    para: [4004],
    des: '董卓乱政，祸乱京师。\n会盟天下诸侯，\n共讨国贼。',
    tips: '每次挑战都有奖励，击败董卓后开放<font color="#ffd76a">皇城区域</font>。',
    award: awards(4, AREA_MOVE_ITEM),
    ...picturesOf(3),
  },
};
