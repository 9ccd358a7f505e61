/*
 * Turns a short list of trailers into rows. The place in the list gives a row its key, its card
 * image and the size of its awards, so moving an entry changes all three.
 */
import { SystemIconID as Id } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';

const TRAILERS: readonly (readonly [number, name: string, level: number, cityLevel: number, describe: string])[] = [
  [Id.SCIENCE, '书院', 3, 3, '研习百家之学，提升产量与军力。'],
  [Id.BEAUTYHOME, '红颜馆', 5, 9, '寻访绝代佳人，得红颜辅佐内政。'],
  [Id.PET_BUILDING, '灵兽园', 8, 12, '驯养山海灵兽，随军出阵助战。'],
  [Id.DRAGON_SOUL, '龙魂', 10, 14, '凝聚龙魂之力，唤醒武将潜能。'],
  [Id.GOD_EQUIP, '神装', 14, 20, '集齐上古神装，激活套装神威。'],
];

/**
 * The third entry gets key 3, card 3, 90 gold coins and 3 of each other item.
 */
export default Object.fromEntries(
  TRAILERS.map(([fun_id, name, level, cityLevel, describe], i) => [
    i + 1,
    {
      name,
      bg: `resource/assets/image/guide/trailerCard/${i + 1}.jpg`,
      clues: `官府${level}级、主城${cityLevel}级`,
      describe,
      conditions: [level, cityLevel],
      level,
      award: [
        { tid: MoneyId.GOLD_COIN, num: 30 * (i + 1) },
        { tid: 110032, num: i + 1 },
        { tid: 111102, num: i + 1 },
      ],
      fun_id,
      client_str: '',
    },
  ]),
);
