// What stands for an event on its icon and its banner.
import * as things from '../../pictures/items/things';
import * as signs from '../../pictures/pictograms';
import { die } from '../monopoly/die';

const { all, put } = signs;
/**
 * The back sign is larger, at 0.86, and moves up and to the left; the front one shrinks to 0.56
 * and moves down and to the right. They tilt in opposite directions, and the front sign comes
 * second so that it overlaps the other.
 */
const both = (back: signs.Pictogram, front: signs.Pictogram) =>
  all(put(back, -6, 0.86, -8, -6), put(front, 8, 0.56, 24, 22));

/** The first whose words are in a name wins, so special words come before general ones. */
const MOTIFS: readonly (readonly [words: RegExp, motif: signs.Pictogram])[] = [
  [/中秋|月满|赏月/, signs.moon],
  [/七夕|乞巧|浪漫|鹊桥/, signs.heart],
  [/端午/, things.boat(signs.dumpling)],
  [/圣诞/, signs.fir],
  [/万圣/, signs.pumpkin],
  [/冬/, signs.snow],
  [/夏/, signs.lotus],
  [/元宵|灯会/, signs.lantern('宵')],
  [/许愿|心愿|祈/, things.skyLantern],
  [/七星|点灯|续命/, things.lamp],
  [/宴|膳|餐|粮|小年/, both(signs.bowl, things.wine('jade'))],
  [/新春折扣/, both(signs.lucky('福'), signs.purse('惠'))],
  [/新春自选/, both(signs.lucky('福'), signs.gift('jade'))],
  [/新春|新年|贺岁|阖家|其乐/, signs.lucky('福')],
  [/春暖|花/, signs.flower],
  [/国庆|同庆|庆典|周年|元旦/, signs.fireworks],
  [/龙/, signs.dragon],
  [/海|贝/, both(things.shell('pink'), things.conch('gold'))],
  [/占卜|卦|签运|天机/, things.lots],
  [/刮|彩票|翻牌|翻书/, both(things.ticket('奖', 'purple'), signs.star)],
  [/牌局/, all(put(things.playingCard('K'), -14, 0.84, -14), put(things.playingCard('A'), 12, 0.84, 14, 4))],
  [/富甲|骰/, both(signs.ingots, die)],
  [/转盘|轮盘|抽奖|夺宝|富翁/, both(things.jadeDisc('jade'), signs.ingot)],
  [/乐|曲|鼓/, signs.drum],
  [/神兵|兵器|军备/, signs.swords],
  [/神石/, things.heap(things.crystal('purple'))],
  [/礼包兑换|码/, both(signs.gift('red'), things.ticket('码', 'jade'))],
  [/兑换/, signs.swap(things.coin('兑'))],
  [/终身|至尊/, both(things.order('尊', 'purple'), signs.crown)],
  [/月卡/, both(things.order('月', 'blue'), signs.ingot)],
  [/周卡/, both(things.order('周', 'jade'), signs.ingot)],
  [/签到/, both(signs.calendar('签'), signs.gift('red'))],
  [/登录|七日|周末/, both(signs.calendar('礼'), signs.star)],
  [/排行|榜|竞/, both(signs.ranks, signs.cup)],
  [/筑城/, both(signs.gate, signs.ingot)],
  [/登塔/, both(signs.ranks, signs.ingot)],
  [/豪华月基金/, both(signs.calendar('月'), signs.crown)],
  [/月基金/, both(signs.calendar('月'), signs.ingots)],
  [/基金|投资|理财|致富/, both(signs.ingots, signs.rise)],
  [/返/, signs.swap(signs.ingot)],
  [/首充/, both(signs.gift('purple'), signs.ingot)],
  [/累|积/, both(things.coffer('red'), signs.ingot)],
  [/充|金|银/, signs.ingots],
  [/商|店|市|铺/, signs.shop],
  [/君主|霸主|王/, signs.crown],
  [/限时招募/, both(signs.star, signs.helmet)],
  [/招募|点将|召|贤/, both(things.placard('贤'), signs.helmet)],
  [/神将令/, both(signs.helmet, things.order('将'))],
  [/神将升星/, both(signs.helmet, signs.star)],
  [/神将豪礼/, both(signs.helmet, signs.gift('red'))],
  [/神将来访/, both(signs.helmet, signs.gate)],
  [/将|英雄/, signs.helmet],
  [/战力|战|征/, both(signs.shield('战'), signs.sword)],
  [/等级|成长|冲级|城|塔/, both(signs.gate, signs.rise)],
  [/预告|功能|公告/, both(signs.scroll('新'), signs.hourglass)],
  [/任务|悬赏|目标/, both(signs.list, signs.medal('赏'))],
  [/邀|友|群/, signs.friends],
  [/令/, things.order('令')],
  [/宝|藏/, things.coffer('purple')],
  [/限时|限购/, both(signs.gift('orange'), signs.hourglass)],
  [/每日|日/, both(signs.gift('jade'), signs.calendar('日'))],
  [/每周|周/, both(signs.gift('blue'), signs.calendar('周'))],
  [/每月|月/, both(signs.gift('purple'), signs.calendar('月'))],
  [/惠|折/, signs.purse('惠')],
];

/**
 * The fallback for names that fit none of the words above. Their order matters: a roll of 0 gives
 * red, which callers with a fixed roll rely on for a steady picture.
 */
const GIFTS = (['red', 'jade', 'blue', 'purple', 'orange'] as const).map(signs.gift);

/**
 * The roll has to be at least 0 and below 1, and the choices must not be empty, because the cast
 * hides the undefined that would come out otherwise. With five choices a roll of 0.5 gives index
 * 2, the third.
 */
export const pick = <T>(choices: readonly T[], roll: () => number): T =>
  choices[Math.floor(roll() * choices.length)] as T;

/**
 * The name 豪华月基金 also fits the entries for 月基金 and 基金, but its own stands above them, so it gets
 * the calendar with a crown. A new entry therefore belongs above the broader ones whose words it
 * contains. The roll is used up only when no words fit, so adding a word for an event also shifts
 * the random numbers its banner draws afterwards.
 */
export const motifOf = (name: string, roll: () => number): signs.Pictogram =>
  MOTIFS.find(([words]) => words.test(name))?.[1] ?? pick(GIFTS, roll);
