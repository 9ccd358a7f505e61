/*
 * Holds the five chapters with their titles, unlocking terms, verses and rewards, two helpers
 * filling in the regular parts. Where type is 3, para is a day and the seconds since midnight: [5,
 * 36000] stands beside a text that says day 5 at 10 o'clock.
 */
import { MoneyId } from '#core/money/MoneyId';

/**
 * award(2, [110053, 3], [113006, 5]) gives 200 gold coins first, then 3 and 5 of the two items.
 */
const award = (times: number, ...items: [tid: number, num: number][]) => [
  { tid: MoneyId.GOLD_COIN, num: 100 * times },
  ...items.map(([tid, num]) => ({ tid, num })),
];
/**
 * The id has to equal the row's key, since the picture names are built from it.
 */
const chapter = (id: number, title: string) => ({ title, banner: `manual_${id}`, background: `chapter_${id}` });

/** Chapters that the goals of the world map unlock, and later ones that time unlocks. */
export default {
  1: {
    ...chapter(1, '黄巾之乱'),
    type: 1,
    para: [],
    unlock_des: '完成天下大势“剿灭流寇”后解锁',
    des: '苍天已死，黄天当立。\n黄巾乱起，烽烟四野，\n诸侯起兵，共讨流寇。',
    award: award(1, [110052, 3], [113003, 5]),
    world_goal_id: 1,
  },
  2: {
    ...chapter(2, '群雄逐鹿'),
    type: 1,
    para: [],
    unlock_des: '完成天下大势“攻占城池”后解锁',
    des: '州郡割据，各拥其兵。\n旌旗所指，城池易主，\n霸业自此而始。',
    award: award(2, [110053, 3], [113006, 5]),
    world_goal_id: 2,
  },
  3: {
    ...chapter(3, '会盟讨董'),
    type: 1,
    para: [],
    unlock_des: '完成天下大势“讨伐董卓”后解锁',
    des: '董卓乱政，焚都迁驾。\n十八路诸侯会盟酸枣，\n誓清君侧，还政汉室。',
    award: award(3, [110054, 3], [110511, 5]),
    world_goal_id: 3,
  },
  4: {
    ...chapter(4, '挟令诸侯'),
    type: 3,
    para: [5, 36000],
    unlock_des: '开服第5天10点解锁',
    des: '天子蒙尘，群臣无依。\n奉天子以令不臣，\n修耕植以蓄军资。',
    award: award(4, [110055, 2], [110401, 2]),
    world_goal_id: 2,
  },
  5: {
    ...chapter(5, '天下归一'),
    type: 3,
    para: [10, 72000],
    unlock_des: '开服第10天20点解锁',
    des: '分久必合，合久必分。\n登高望远，四海臣服，\n谁为天下之主？',
    award: award(5, [110057, 1], [110402, 2]),
    world_goal_id: 3,
  },
};
